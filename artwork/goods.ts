/*
 * Builds pictures of shop goods as strings of SVG markup, put together once when the module loads.
 * Helpers from the shapes module return pieces that are joined with +, and SVG paints in that
 * order, so what comes first lies behind what comes later. Repeated parts come from small tables
 * of positions run through map, and their join('') matters: an array added to a string would put
 * commas into the markup. Tables mixing numbers with colours, as for the pens, give elements typed
 * string or number, so + and String() settle the type for the helpers. The objects module spreads
 * the finished record into its own.
 */
import {
  at,
  berry,
  box,
  circle,
  coral,
  dark,
  ink,
  leaf,
  line,
  oval,
  shape,
  sky,
  sunny,
  teal,
  violet,
  white,
} from './shapes';

/**
 * Drawn around its own 0 0, so the turn tilts the egg in place before it stands at x, y. The shell
 * runs from -20 at the tip to 23 at the bottom, where a half circle of radius 17 around 0 6 closes
 * it, and the scale of 1 is passed only to reach the turn behind it. In the eggs picture the order
 * counts: the darker middle egg comes first, the two tilted ones overlap its sides, and the bowl
 * is last. An egg at y 44 reaches 44 + 23 = 67, and the bowl starts at 54, so it hides the lower
 * end.
 */
const egg = (x: number, y: number, turn: number, shell = '#fbe7cf') =>
  at(
    x,
    y,
    shape('M0-20C13-20 17 0 17 6A17 17 0 0 1-17 6C-17 0-13-20 0-20Z', shell) +
      line('M-9 6Q-8 14 0 16', '#e8c9a2', 2.5),
    1,
    turn,
  );

/** What shops sell, each thing drawn in a square of 100 by 100. */
export const goods = {
  rice:
    shape('M22 26Q14 60 20 84Q22 92 30 92H70Q78 92 80 84 86 60 78 26Q50 34 22 26Z', '#f3e3c3') +
    shape('M26 10Q50 16 74 10L78 27Q50 36 22 27Z', '#e2c998') +
    line('M24 27Q50 36 76 27', coral, 5) +
    circle(50, 62, 17, white) +
    [
      [44, 56],
      [54, 55],
      [49, 63],
      [57, 65],
      [43, 67],
    ]
      .map(([x, y]) => at(x, y, oval(0, 0, 2.2, 4.6, sunny), 1, 35))
      .join(''),
  oil:
    box(40, 4, 20, 13, 4, dark(leaf)) +
    shape('M42 16H58V26Q74 34 74 48V84Q74 92 66 92H34Q26 92 26 84V48Q26 34 42 26Z', sunny) +
    box(26, 50, 48, 26, 0, white) +
    circle(50, 63, 9, dark(sunny)) +
    circle(50, 63, 4, ink) +
    line('M35 42Q36 36 42 33', '#ffffff99', 4),
  spices:
    box(22, 22, 56, 70, 9, '#dff0f2') +
    box(27, 46, 46, 41, 6, coral) +
    box(18, 10, 64, 16, 6, dark(berry)) +
    box(32, 56, 36, 20, 4, white) +
    line('M39 63H61M39 70H54', coral, 3.5),
  tea:
    box(20, 14, 60, 78, 6, dark(leaf)) +
    box(20, 14, 60, 14, 5, leaf) +
    circle(50, 58, 20, white) +
    shape('M38 68Q36 48 62 46 62 68 38 68Z', leaf) +
    line('M40 66L54 54', dark(leaf), 2.5),
  tomatoes:
    circle(34, 60, 24, berry) +
    circle(68, 66, 22, '#e2606a') +
    at(34, 40, shape('M0 4L-12-1-4-4 0-12 4-4 12-1Z', dark(leaf))) +
    at(68, 48, shape('M0 4L-12-1-4-4 0-12 4-4 12-1Z', dark(leaf))) +
    oval(25, 52, 4, 7, '#ffffff44'),
  carrots: [
    [34, 16],
    [62, -6],
  ]
    .map(([x, turn]) =>
      at(
        x,
        56,
        shape('M-12-20Q0-28 12-20L4 32Q0 37-4 32Z', coral) +
          line('M-8-8H-2M8 2H3M-4 12H0', dark(coral), 2.5) +
          line('M0-25V-42M-3-25L-11-38M3-25L11-38', leaf, 5),
        1.1,
        turn,
      ),
    )
    .join(''),
  bananas:
    shape('M22 16Q16 70 70 84 86 86 90 78 56 70 36 14Z', sunny) +
    shape('M36 14Q44 62 90 78 94 70 90 66 60 54 46 14Z', '#f9cd66') +
    shape('M20 8H46L46 17Q34 22 21 18Z', '#8a6a2c') +
    shape('M84 84L92 80 92 70 88 72Z', '#8a6a2c'),
  apples:
    shape('M50 32Q68 18 82 32 94 52 78 78 66 94 50 86 34 94 22 78 6 52 18 32 32 18 50 32Z', berry) +
    line('M50 32Q50 18 56 10', '#7a4b2a', 5) +
    shape('M56 18Q66 4 80 12 72 26 56 18Z', leaf) +
    line('M24 44Q20 54 26 66', '#ffffff66', 5),
  dosa:
    oval(50, 64, 46, 22, white) +
    oval(50, 62, 38, 16, '#e6eff1') +
    shape('M14 56Q40 22 86 44 92 54 84 62 46 50 20 70 10 66 14 56Z', '#d99a4e') +
    line('M24 60Q48 38 84 52', '#b87a34', 3) +
    circle(58, 68, 8, leaf) +
    circle(76, 66, 7, coral),
  coffee:
    line('M40 24Q34 17 40 10M56 24Q50 17 56 10', '#9fb6bc', 4) +
    shape('M28 32H72L66 80Q65 84 60 84H40Q35 84 34 80Z', '#c3cfd3') +
    box(24, 30, 52, 9, 4.5, '#e4ecee') +
    oval(50, 33, 20, 4, '#7a4b2a') +
    shape('M14 74H86L80 88Q78 92 74 92H26Q22 92 20 88Z', '#aebec3'),
  bread:
    shape('M12 44Q6 20 30 20H70Q94 20 88 44L84 82Q84 88 78 88H22Q16 88 16 82Z', '#c98642') +
    shape('M20 44Q15 27 32 27H68Q85 27 80 44L77 80H23Z', '#f7dfb4') +
    line('M36 42L46 52M54 42L64 52', '#e2bd83', 4),
  biscuits: [
    [36, 38, 26],
    [64, 62, 28],
  ]
    .map(
      ([x, y, r]) =>
        circle(x, y, r, '#d99a4e') +
        circle(x, y, r - 4, '#e5b06a') +
        [
          [-9, -8],
          [8, -10],
          [0, 3],
          [-11, 9],
          [11, 8],
        ]
          .map(([a, b]) => circle(x + a, y + b, 3.2, '#6b3f22'))
          .join(''),
    )
    .join(''),
  thermometer: at(
    50,
    50,
    box(-9, -44, 18, 74, 9, white) +
      circle(0, 32, 15, white) +
      circle(0, 32, 10, berry) +
      line('M0 30V-16', berry, 6) +
      line('M13-30H20M13-18H20M13-6H20', '#8fa6ad', 3.5),
    1,
    24,
  ),
  bandage: at(
    50,
    50,
    box(-42, -16, 84, 32, 16, '#e9b98d') +
      box(-16, -16, 32, 32, 2, '#f6d9bd') +
      [
        [-7, -6],
        [7, -6],
        [-7, 6],
        [7, 6],
      ]
        .map(([x, y]) => circle(x, y, 2.6, '#d39a66'))
        .join(''),
    1,
    -32,
  ),
  pens: [
    [30, teal, -10],
    [50, berry, 0],
    [70, ink, 10],
  ]
    .map(([x, colour, turn]) =>
      at(
        +x,
        52,
        box(-6, -38, 12, 62, 5, String(colour)) +
          shape('M-5 24H5L0 40Z', '#8fa6ad') +
          box(4, -34, 4, 26, 2, '#ffffff88'),
        1,
        +turn,
      ),
    )
    .join(''),
  scissors:
    line('M32 12L62 66M68 12L38 66', '#9fb3b9', 9) +
    circle(50, 44, 4, ink) +
    `<g fill="none" stroke="${coral}" stroke-width="8"><circle cx="31" cy="76" r="12"/><circle cx="69" cy="76" r="12"/></g>`,
  trousers:
    shape('M26 10H74L82 90H58L50 40 42 90H18Z', '#3f6f9f') +
    box(25, 8, 50, 10, 3, '#2f567d') +
    line('M50 18V36', '#2f567d', 3) +
    line('M20 82H41M59 82H80', '#6f9cc7', 3),
  saree:
    box(14, 62, 72, 22, 6, berry) +
    box(14, 40, 72, 22, 6, violet) +
    box(14, 18, 72, 22, 6, leaf) +
    [25, 47, 69].map((y) => box(62, y - 4, 24, 14, 0, sunny)).join('') +
    line('M68 22V80M78 22V80', '#ffffff99', 2.5),
  curd:
    shape('M14 40H86Q88 66 70 86H30Q12 66 14 40Z', '#c26a3d') +
    oval(50, 40, 36, 11, '#a4532b') +
    oval(50, 40, 31, 8, white) +
    line('M26 58Q50 66 74 58', '#e79a6b', 4),
  paneer:
    shape('M8 46L40 26 92 40 62 62Z', '#fffaf0') +
    shape('M8 46L62 62V86L8 70Z', '#f1e4cb') +
    shape('M62 62L92 40V64L62 86Z', '#e3d2b2') +
    shape('M60 24Q66 10 80 14 78 28 60 24Z', leaf),
  chicken: at(
    50,
    50,
    line('M0 16V38', '#fbf1e0', 10) +
      circle(-6, 40, 7, '#fbf1e0') +
      circle(6, 40, 7, '#fbf1e0') +
      shape('M0-44C26-44 30-14 20 2 14 14 6 20 0 20S-14 14-20 2C-30-14-26-44 0-44Z', '#c9743a') +
      line('M-14-16Q-14-30-2-34', '#e6a06c', 5),
    1,
    38,
  ),
  eggs:
    egg(50, 38, 0, '#eacba0') +
    egg(30, 44, -8) +
    egg(70, 44, 8) +
    shape('M8 54H92L84 80Q83 84 78 84H22Q17 84 16 80Z', '#9fb3b9') +
    line('M36 60V76M64 60V76', '#c9d6da', 4),
  garland:
    `<path d="M20 12Q14 84 50 84T80 12" fill="none" stroke="${sunny}" stroke-width="15" stroke-dasharray="0.1 12.5" stroke-linecap="round"/>` +
    `<path d="M20 12Q14 84 50 84T80 12" fill="none" stroke="${coral}" stroke-width="7" stroke-dasharray="0.1 12.5" stroke-linecap="round"/>` +
    circle(50, 86, 9, berry),
  plant:
    line('M50 62V30', dark(leaf), 5) +
    shape('M50 48Q20 50 16 22 46 18 50 48Z', leaf) +
    shape('M50 40Q54 10 84 12 84 42 50 40Z', '#7cc893') +
    shape('M26 60H74L68 88Q67 92 62 92H38Q33 92 32 88Z', coral) +
    box(22, 56, 56, 11, 4, dark(coral)),
  guitar: at(
    50,
    50,
    box(-5, -46, 10, 50, 2, '#6b3f22') +
      box(-8, -50, 16, 14, 4, ink) +
      shape('M0-12C14-16 20-4 16 6 30 16 24 42 0 42S-30 16-16 6C-20-4-14-16 0-12Z', '#d98a3d') +
      circle(0, 12, 8, '#6b3f22') +
      line('M-8 30H8', ink, 4) +
      line('M-2-44V30M2-44V30', '#f4e6cd', 1.2),
    1,
    32,
  ),
  lotus:
    shape('M50 20Q70 46 50 76 30 46 50 20Z', '#f39bb0') +
    shape('M50 76Q22 70 22 36 46 44 50 76ZM50 76Q78 70 78 36 54 44 50 76Z', '#ec7f9a') +
    shape('M50 76Q14 84 4 54 32 52 50 76ZM50 76Q86 84 96 54 68 52 50 76Z', '#f7b7c6') +
    line('M26 86H74', sky, 5),
  pot:
    shape('M34 30Q8 46 18 70 26 90 50 90T82 70Q92 46 66 30Z', '#c26a3d') +
    box(28, 18, 44, 13, 6, '#a4532b') +
    line('M20 52Q50 62 80 52', '#f2c29d', 4) +
    line('M22 64L30 58 38 66 46 60 54 66 62 60 70 66 78 60', '#f2c29d', 3),
  chess:
    shape('M30 84H70L64 66 62 44Q72 34 62 20L44 12 46 20Q28 30 28 44L36 48 46 42 42 66Z', ink) +
    circle(48, 29, 3, white) +
    box(24, 82, 52, 10, 4, ink),
};
