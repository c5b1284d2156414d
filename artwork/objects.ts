/*
 * Gathers drawings of things, places and vehicles into one record of SVG markup, together with the
 * shop goods spread in at its start. A key added below with the name of a good would replace that
 * good, as later properties win. Each entry is a finished string built at load time, back to
 * front. Grids are computed from a running number: in the calendar, day 5 falls in column 5 % 4 =
 * 1 and row 1, so its box stands at 37 68 and is the coral one. Other modules look a drawing up by
 * name, or let the helper at the end place and resize it.
 */
import { goods } from './goods';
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
  pale,
  shape,
  sunny,
  teal,
  violet,
  white,
} from './shapes';

/** Things, each drawn in a square of 100 by 100. */
export const objects = {
  ...goods,
  groceries:
    at(34, 30, box(-8, -26, 16, 52, 8, sunny) + line('M-3-14L4-10M-3-2L4 2', dark(sunny), 3), 1, -18) +
    circle(58, 34, 13, leaf) +
    circle(70, 36, 11, dark(leaf)) +
    box(44, 18, 13, 34, 3, white) +
    box(44, 30, 13, 9, 0, berry) +
    shape('M12 48H88L80 84Q79 90 73 90H27Q21 90 20 84Z', teal) +
    box(8, 43, 84, 11, 5.5, dark(teal)) +
    line('M36 64V78M50 64V78M64 64V78', white, 5),
  vegetables:
    at(
      38,
      52,
      shape('M-15-22Q0-32 15-22L5 36Q0 42-5 36Z', coral) +
        line('M-10-8H-2M10 4H3M-5 16H0', dark(coral), 3) +
        line('M0-27V-42M-3-27L-13-38M3-27L13-38', leaf, 6),
      1,
      18,
    ) +
    circle(68, 62, 23, berry) +
    oval(60, 54, 5, 7, '#ffffff40') +
    shape('M68 47L56 42 64 40 68 32 72 40 81 42Z', dark(leaf)),
  restaurant:
    line('M36 26Q30 19 36 12M50 24Q44 16 50 8M64 26Q58 19 64 12', '#9fb6bc', 4) +
    shape('M20 50Q24 30 50 30T80 50Z', white) +
    [
      [34, 43],
      [44, 37],
      [55, 42],
      [66, 41],
      [50, 46],
    ]
      .map(([x, y]) => circle(x, y, 2.5, sunny))
      .join('') +
    shape('M42 35Q50 26 58 34 50 40 42 35Z', leaf) +
    shape('M10 48H90Q88 78 64 84H36Q12 78 10 48Z', coral) +
    box(34, 83, 32, 7, 3.5, dark(coral)) +
    line('M20 60Q24 70 34 74', '#ffffff66', 4),
  bakery:
    shape('M24 54H76L69 86Q68 90 64 90H36Q32 90 31 86Z', sunny) +
    line('M38 58L41 86M50 58V86M62 58L59 86', dark(sunny), 3.5) +
    shape(
      'M22 58A13 13 0 0 1 24 34 13 13 0 0 1 38 22 15 15 0 0 1 63 22 13 13 0 0 1 76 34 13 13 0 0 1 78 58Z',
      '#f7a9a0',
    ) +
    line('M33 44Q40 50 48 44M56 34Q62 38 67 34', white, 4) +
    circle(50, 14, 8, berry) +
    line('M51 7Q54 2 60 3', dark(leaf), 3),
  medicine:
    box(22, 26, 44, 64, 9, teal) +
    box(18, 10, 52, 18, 6, dark(teal)) +
    box(22, 42, 44, 34, 0, white) +
    line('M44 49V69M34 59H54', berry, 7) +
    at(
      74,
      76,
      box(-9, -20, 18, 20, 0, coral) +
        box(-9, -22, 18, 22, 9, coral) +
        box(-9, 0, 18, 20, 9, white) +
        box(-9, -6, 18, 8, 0, coral) +
        line('M-4-14V-7', '#ffffff88', 3),
      0.9,
      32,
    ),
  stationery:
    box(16, 14, 52, 74, 7, berry) +
    box(16, 14, 12, 74, 5, dark(berry)) +
    box(36, 28, 24, 16, 3, white) +
    at(
      74,
      50,
      shape('M-7-36H7V24L0 38-7 24Z', sunny) +
        box(-7, -40, 14, 10, 4, coral) +
        shape('M-7 24H7L0 38Z', '#f5dcb8') +
        shape('M-2.5 33H2.5L0 38Z', ink) +
        line('M0-26V20', dark(sunny), 2.5),
      1,
      10,
    ),
  electronics:
    line('M20 56V48A30 30 0 0 1 80 48V56', ink, 7) +
    box(36, 34, 28, 52, 6, ink) +
    box(39, 39, 22, 38, 2, '#8fd3dc') +
    circle(50, 81.5, 2, white) +
    line('M46 62V52L55 50V60', white, 2.5) +
    circle(44.5, 62, 2.5, white) +
    circle(53.5, 60, 2.5, white) +
    box(12, 50, 16, 28, 8, coral) +
    box(72, 50, 16, 28, 8, coral),
  clothing:
    shape(
      'M36 14L14 26Q10 29 12 34L18 48 28 44V84Q28 88 32 88H68Q72 88 72 84V44L82 48 88 34Q90 29 86 26L64 14Q50 26 36 14Z',
      violet,
    ) +
    line('M50 22V46', dark(violet), 3) +
    shape('M36 14Q50 34 64 14L60 12Q50 20 40 12Z', dark(violet)) +
    [30, 38].map((y) => circle(50, y, 2.5, white)).join('') +
    line('M29 76H71M29 81H71', sunny, 3),
  hardware:
    at(
      50,
      52,
      box(-5, -26, 10, 66, 4, sunny) +
        shape('M-22-42H12Q24-42 26-26H10V-22H-22Z', '#6d858c') +
        box(-26, -43, 7, 22, 3, ink),
      1,
      40,
    ) +
    at(
      48,
      54,
      box(-6, 4, 12, 34, 6, berry) + box(-2.5, -34, 5, 40, 0, '#9fb3b9') + box(-4, -40, 8, 8, 2, '#6d858c'),
      1,
      -42,
    ),
  milk:
    shape('M26 10H46V24Q54 32 54 44V82Q54 90 46 90H26Q18 90 18 82V44Q18 32 26 24Z', '#e6f1f4') +
    shape('M18 48H54V82Q54 90 46 90H26Q18 90 18 82Z', white) +
    box(24, 6, 24, 10, 4, teal) +
    box(18, 54, 36, 20, 0, teal) +
    circle(36, 64, 6, white) +
    shape('M60 44H86L82 84Q81 90 76 90H70Q65 90 64 84Z', '#cfe6ea') +
    shape('M61.5 56H84.5L82 84Q81 90 76 90H70Q65 90 64 84Z', white),
  fish:
    shape('M8 50Q30 20 62 34 72 40 78 48L94 32Q90 50 94 70L78 54Q72 62 62 68 30 82 8 50Z', teal) +
    shape('M8 50Q30 82 62 68 72 62 78 54 40 62 8 50Z', '#7cc6cf') +
    shape('M36 29Q48 14 60 22L56 32Z', dark(teal)) +
    circle(25, 46, 5, white) +
    circle(24, 46, 2.5, ink) +
    line('M38 38Q44 50 38 60M52 42Q55 48 52 54M62 44Q65 49 62 54', white, 3),
  flowers:
    line('M50 92Q48 70 32 42M50 92V36M50 92Q52 70 68 44', dark(leaf), 4) +
    [
      [30, 36, coral],
      [70, 38, violet],
      [50, 24, sunny],
    ]
      .map(([x, y, colour]) =>
        at(
          +x,
          +y,
          [0, 72, 144, 216, 288]
            .map((turn) => at(0, 0, oval(0, -10, 7, 9, String(colour)), 1, turn))
            .join('') + circle(0, 0, 6, colour === sunny ? coral : white),
        ),
      )
      .join('') +
    shape('M28 58L50 92 72 58Q50 70 28 58Z', '#f7c9bf') +
    shape('M40 82H60L54 92H46Z', berry),
  bulb:
    line('M50 4V10M18 18L22 22M82 18L78 22M8 46H14M86 46H92', dark(sunny), 5) +
    shape('M50 16A28 28 0 0 0 34 67Q38 71 38 76H62Q62 71 66 67A28 28 0 0 0 50 16Z', sunny) +
    shape('M54 26L38 49H49L46 64 62 41H51Z', white) +
    box(37, 74, 26, 9, 4, '#6d858c') +
    box(41, 83, 18, 9, 4.5, ink),
  tap:
    box(8, 34, 12, 34, 4, ink) +
    shape('M18 40H54Q80 40 80 66V70H60V66Q60 62 54 62H18Z', '#8fa9b0') +
    box(57, 68, 26, 8, 4, '#6d858c') +
    box(37, 24, 10, 18, 0, '#6d858c') +
    box(22, 14, 40, 12, 6, berry) +
    shape('M70 80Q78 90 70 95 62 90 70 80Z', '#3fb0d8'),
  saw:
    box(8, 66, 84, 18, 4, '#d9a066') +
    line('M16 75H40M50 78H82M56 71H70', '#b77f45', 2.5) +
    at(
      48,
      40,
      shape('M-34-10L30-16V14L26 8 20 14 14 8 8 14 2 8-4 14-10 8-16 14-22 8-28 12-34 4Z', '#b7c8cd') +
        shape('M28-20H44Q52-20 52-10V10Q52 18 44 18H28Z', coral) +
        box(35, -10, 9, 18, 4.5, pale(coral)),
      0.9,
      -14,
    ),
  roller:
    box(14, 12, 62, 24, 7, coral) +
    box(14, 12, 62, 9, 4.5, '#f59a77') +
    line('M76 24H88V46H50V58', '#6d858c', 5) +
    box(43, 56, 14, 36, 6, ink) +
    shape('M18 36H34V52A4 4 0 0 1 26 52V44A4 4 0 0 1 18 44Z', coral),
  beauty:
    circle(38, 36, 28, sunny) +
    circle(38, 36, 21, '#d3eef2') +
    line('M28 38L42 24M36 44L48 32', white, 4) +
    line('M38 66V90', dark(sunny), 10) +
    box(68, 58, 20, 32, 4, ink) +
    box(70, 44, 16, 16, 0, sunny) +
    shape('M72 45V28L84 20V45Z', berry),
  board:
    line('M26 92L34 70M74 92L66 70', '#b77f45', 6) +
    box(8, 12, 84, 60, 6, '#b77f45') +
    box(14, 18, 72, 48, 3, '#2c6b52') +
    line('M24 54L32 30 40 54M27 46H37M50 30V54M50 30H56Q62 36 56 41H50M56 41Q64 48 56 54H50', white, 4) +
    line('M70 42H80M75 37V47', sunny, 3.5) +
    box(60, 66, 16, 5, 2, white),
  cooler:
    box(6, 18, 88, 36, 9, '#e9f3f5') +
    box(6, 18, 88, 10, 5, white) +
    box(16, 42, 68, 6, 3, '#9fb6bc') +
    circle(82, 33, 3, leaf) +
    [26, 50, 74].map((x) => line(`M${x} 62Q${x - 7} 70 ${x} 78T${x} 92`, '#4fb3d3', 5)).join(''),
  cleaning:
    at(
      66,
      0,
      line('M0 12L-8 56', '#b77f45', 6) +
        shape('M-20 54H6L14 90H-32Z', sunny) +
        line('M-14 66L-18 88M-6 66V88M2 66L6 88', dark(sunny), 3) +
        box(-21, 50, 28, 9, 4, coral),
    ) +
    shape('M8 52H46L41 86Q40 90 36 90H18Q14 90 13 86Z', teal) +
    line('M10 52Q27 20 44 52', '#6d858c', 3.5) +
    [
      [15, 50, 7],
      [26, 46, 9],
      [38, 50, 7],
      [30, 34, 4],
      [19, 30, 5],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#c9ecf3'))
      .join(''),
  car:
    shape('M24 46L32 26Q34 20 41 20H60Q66 20 70 25L82 46Z', '#8fd3dc') +
    line('M52 22V46', coral, 5) +
    shape('M26 46L34 26Q35 22 41 22H60Q65 22 68 26L80 46', 'none') +
    line('M24 46L32 26Q34 20 41 20H60Q66 20 70 25L82 46', coral, 5) +
    shape('M6 56Q6 46 16 46H80Q94 48 94 62V68Q94 74 88 74H12Q6 74 6 68Z', coral) +
    box(86, 54, 8, 8, 3, sunny) +
    [28, 73].map((x) => circle(x, 74, 12, ink) + circle(x, 74, 5, '#c5d3d7')).join(''),
  camera:
    box(32, 18, 36, 20, 6, dark(teal)) +
    box(6, 28, 88, 56, 11, teal) +
    box(6, 44, 88, 10, 0, dark(teal)) +
    circle(50, 56, 22, white) +
    circle(50, 56, 16, ink) +
    circle(50, 56, 9, '#4fb3d3') +
    circle(45, 51, 4, '#ffffffaa') +
    box(76, 34, 11, 6, 3, sunny),
  laptop:
    box(16, 18, 68, 50, 6, ink) +
    box(21, 23, 58, 40, 2, '#e7f4f6') +
    line('M40 34L31 43 40 52M60 34L69 43 60 52M53 32L47 54', teal, 4.5) +
    shape('M6 70H94V74Q94 82 86 82H14Q6 82 6 74Z', '#8fa9b0') +
    box(40, 70, 20, 5, 2.5, '#6d858c'),
  bank:
    shape('M50 10L92 34V42H8V34Z', teal) +
    circle(50, 29, 6, sunny) +
    [18, 38, 54, 74].map((x) => box(x, 46, 9, 30, 2, '#8fc9d1')).join('') +
    box(12, 74, 76, 7, 3, dark(teal)) +
    box(6, 81, 88, 9, 4, teal),
  factory:
    shape('M66 14H80L83 60H63Z', '#8fa9b0') +
    circle(76, 9, 5, '#c9d7db') +
    circle(86, 6, 7, '#dbe5e8') +
    shape('M8 90V44L30 32V44L52 32V44L64 38V90Z', coral) +
    box(56, 54, 36, 36, 0, dark(coral)) +
    [16, 34].map((x) => box(x, 54, 11, 11, 2, '#fde8df')).join('') +
    box(68, 66, 13, 24, 2, ink) +
    box(16, 74, 29, 16, 2, ink),
  health:
    shape('M50 88Q8 62 8 36A22 22 0 0 1 50 26 22 22 0 0 1 92 36Q92 62 50 88Z', berry) +
    line('M12 50H32L40 34 51 64 60 46 64 50H88', white, 5),
  graduation:
    shape('M24 48V70Q50 88 76 70V48Z', dark(teal)) +
    shape('M50 18L96 40 50 62 4 40Z', teal) +
    line('M50 40L84 48V70', sunny, 4) +
    shape('M84 66L90 82H78Z', sunny),
  building:
    line('M12 20H92M30 90V10M30 12L88 20M30 12L14 20', sunny, 6) +
    line('M78 22V42', ink, 3) +
    box(68, 42, 20, 11, 2, coral) +
    [
      [44, 74, teal],
      [62, 74, '#7cc6cf'],
      [80, 74, teal],
      [53, 60, '#7cc6cf'],
      [71, 60, teal],
    ]
      .map(([x, y, colour]) => box(+x - 8, +y, 16, 12, 2, String(colour)))
      .join('') +
    box(6, 87, 88, 7, 3.5, '#8fa9b0'),
  shopping:
    line('M36 40V28A14 14 0 0 1 64 28V40', dark(coral), 6) +
    shape('M18 34H82L88 82Q89 91 80 91H20Q11 91 12 82Z', coral) +
    line('M36 46A14 16 0 0 0 64 46', white, 5),
  megaphone:
    line('M30 62L37 86', dark(berry), 11) +
    shape('M14 38H44L78 16V80L44 62H14Q8 62 8 50T14 38Z', berry) +
    box(30, 38, 14, 24, 0, white) +
    oval(78, 48, 7, 32, dark(berry)) +
    line('M90 36L96 32M92 48H98M90 60L96 64', sunny, 4),
  ticket: at(
    50,
    50,
    shape('M-42-24H42V-8A8 8 0 0 0 42 8V24H-42V8A8 8 0 0 0-42-8Z', sunny) +
      `<path d="M18-22V24" stroke="${white}" stroke-width="4" stroke-dasharray="5 6" fill="none"/>` +
      shape('M-12-15L-7-5 4-3-4 4-2 15-12 9-22 15-20 4-28-3-17-5Z', white),
    1,
    -16,
  ),
  calendar:
    box(12, 18, 76, 72, 9, white) +
    shape('M12 42V27Q12 18 21 18H79Q88 18 88 27V42Z', coral) +
    line('M32 10V26M68 10V26', ink, 6) +
    [0, 1, 2, 3, 4, 5, 6, 7]
      .map((day) =>
        box(21 + (day % 4) * 16, 51 + Math.floor(day / 4) * 17, 10, 10, 3, day === 5 ? coral : '#cfdfe3'),
      )
      .join(''),
  drop:
    shape('M50 6Q82 46 82 62A32 32 0 0 1 18 62Q18 46 50 6Z', berry) +
    line('M30 62A20 20 0 0 0 44 80', '#ffffff88', 6),
  donation:
    shape('M50 2Q84 44 84 62A34 34 0 0 1 16 62Q16 44 50 2Z', berry) +
    shape('M50 84Q27 69 27 54A12 12 0 0 1 50 48 12 12 0 0 1 73 54Q73 69 50 84Z', white),
  weight:
    circle(50, 22, 11, '#8fa9b0') +
    circle(50, 22, 5, white) +
    shape('M28 32H72Q78 32 80 38L90 82Q91 90 83 90H17Q9 90 10 82L20 38Q22 32 28 32Z', '#6d858c') +
    line('M36 50V74M50 50L37 62 50 74M72 54A11 11 0 1 0 72 70V63H65', white, 5.5),
  pieces: [
    [32, 62],
    [68, 62],
    [50, 30],
  ]
    .map(
      ([x, y]) =>
        box(x - 17, y - 4, 34, 32, 4, '#dca56a') +
        box(x - 17, y - 4, 34, 9, 4, '#c48b4f') +
        box(x - 5, y - 4, 10, 15, 0, '#f7e3c4'),
    )
    .join(''),
  discount:
    shape('M8 16Q8 8 16 8H46Q51 8 55 12L90 47Q96 53 90 60L60 90Q53 96 47 90L12 55Q8 51 8 46Z', coral) +
    circle(26, 26, 7, white) +
    at(54, 54, line('M12-14L-12 14', white, 6) + circle(-12, -9, 5.5, white) + circle(12, 9, 5.5, white)),
  clock: circle(50, 50, 42, teal) + circle(50, 50, 32, white) + line('M50 30V50L64 60', ink, 7),
  drama:
    at(
      64,
      56,
      shape('M-26-28Q0-20 26-28V2Q26 30 0 38-26 30-26 2Z', berry) +
        line('M-14-4H-7M7-4H14M-10 20Q0 10 10 20', white, 5),
      0.95,
      12,
    ) +
    at(
      36,
      42,
      shape('M-28-30Q0-22 28-30V2Q28 30 0 40-28 30-28 2Z', sunny) +
        line('M-16-6Q-11-11-6-6M6-6Q11-11 16-6', ink, 4.5) +
        shape('M-14 8Q0 14 14 8 12 26 0 26-12 26-14 8Z', ink),
      1,
      -10,
    ),
  cricket:
    at(
      44,
      50,
      box(-11, -20, 22, 62, 8, '#e3b57c') + line('M0-14V36', '#c48b4f', 3) + box(-4.5, -44, 9, 28, 4, ink),
      1,
      38,
    ) +
    circle(76, 70, 14, berry) +
    line('M69 61Q79 70 78 82', white, 3),
  handshake:
    box(4, 34, 20, 36, 5, teal) +
    box(76, 34, 20, 36, 5, coral) +
    shape('M22 40L42 36 58 42 78 40V66L68 68 54 82Q50 86 46 82L22 66Z', '#c08456') +
    shape('M78 38L54 34Q48 34 42 42L36 50Q42 58 52 50L74 66H78Z', '#d9a073') +
    line('M46 70L54 78M54 64L62 72', '#a66e43', 3) +
    circle(50, 14, 9, sunny) +
    line('M46 11H54M46 15H54', white, 2.5),
  note:
    box(4, 24, 92, 52, 7, leaf) +
    box(11, 31, 78, 38, 4, dark(leaf)) +
    box(13.5, 33.5, 73, 33, 2, leaf) +
    circle(50, 50, 13, white) +
    line('M45 44H55M45 49H55M47 44Q54 44 52 49L47 50 53 57', dark(leaf), 2.5) +
    circle(24, 50, 4, white) +
    circle(76, 50, 4, white),
  scooter:
    line('M70 22L80 70', ink, 5) +
    line('M62 20H76', ink, 6) +
    shape('M10 54H44V62H60L66 36H74L78 66Q70 76 62 74H18Q10 72 10 54Z', teal) +
    box(10, 20, 32, 28, 4, coral) +
    box(10, 31, 32, 5, 0, dark(coral)) +
    box(14, 47, 32, 8, 4, ink) +
    [26, 80].map((x) => circle(x, 78, 12, ink) + circle(x, 78, 5, '#c5d3d7')).join(''),
  house:
    box(66, 18, 11, 22, 2, dark(coral)) +
    box(18, 44, 64, 46, 4, '#fdf0dc') +
    shape('M50 10L94 48Q92 56 84 54L50 26 16 54Q8 56 6 48Z', coral) +
    box(42, 60, 17, 30, 3, teal) +
    circle(55, 76, 2, white) +
    [25, 65].map((x) => box(x, 56, 11, 13, 2, '#8fd3dc')).join(''),
  office:
    box(20, 10, 60, 80, 5, teal) +
    [0, 1, 2, 3, 4, 5, 6, 7, 8]
      .map((w) =>
        box(28 + (w % 3) * 17, 19 + Math.floor(w / 3) * 17, 10, 10, 2, w % 4 === 1 ? sunny : '#d9eff1'),
      )
      .join('') +
    box(42, 70, 16, 20, 2, ink) +
    box(10, 88, 80, 5, 2.5, '#8fa9b0'),
  suitcase:
    line('M36 32V24Q36 16 44 16H56Q64 16 64 24V32', dark(sunny), 6) +
    box(8, 30, 84, 56, 10, sunny) +
    shape('M8 40Q8 30 18 30H82Q92 30 92 40V52Q50 68 8 52Z', dark(sunny)) +
    box(43, 52, 14, 14, 4, white),
  trophy:
    line('M28 22H14Q14 46 34 48M72 22H86Q86 46 66 48', dark(sunny), 6) +
    shape('M26 12H74V34Q74 62 50 62T26 34Z', sunny) +
    line('M36 22V34Q36 44 42 50', '#ffffff99', 5) +
    box(45, 60, 10, 16, 0, dark(sunny)) +
    box(28, 76, 44, 13, 4, ink),
  parcel:
    box(14, 30, 72, 58, 5, '#dca56a') +
    box(14, 30, 72, 14, 4, '#c48b4f') +
    box(42, 30, 16, 26, 0, '#f7e3c4') +
    line('M24 76H38', '#a8723a', 4),
  rupee:
    circle(50, 50, 42, sunny) +
    circle(50, 50, 33, dark(sunny)) +
    circle(50, 50, 31, sunny) +
    line('M36 32H64M36 44H64M42 32Q58 32 58 41T40 53L58 71', white, 6),
};

/**
 * Derived from the record, goods included, so a new drawing becomes a valid name without a second
 * list to keep in step. This works because objects has no type annotation; declaring it as a
 * record with string keys would widen the names to string and lose the check. The helper below
 * relies on the shared square of 100: it first shifts the drawing by -50 so that its middle lies
 * on 0 0, and then scales and turns it around that point. With a width of 46 at 0 0, the corner at
 * 0 0 goes to -50 and then to -23.
 */
export type ObjectName = keyof typeof objects;

/** An object in the middle of a place, as wide as told. */
export const object = (name: ObjectName, x: number, y: number, width = 100, turn = 0) =>
  at(x, y, at(-50, -50, objects[name]), width / 100, turn);
