import { object, type ObjectName } from './objects';
import {
  at,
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
import { lines } from './type';

/** A map pin with its tip at 0 0; its head shows a short text or a picture of 34 around 0 -47. */
export const pin = (colour: string, inside: string) =>
  shape('M0 0C-7-13-28-26-28-47A28 28 0 0 1 28-47C28-26 7-13 0 0Z', colour) +
  circle(0, -47, 21, white) +
  (inside.startsWith('<') ? inside : lines([inside], 0, -40.5, 18, 800));

/** Half rings in the colours of transgender people, 215 around 0 0. */
export const pride =
  ['#7fcdf0', '#f5a9b8', white, '#f5a9b8', '#7fcdf0']
    .map((colour, i) => circle(0, 0, 215 - i * 24, colour))
    .join('') + circle(0, 0, 95, pale(violet));

export const tree = (x: number, y: number, scale = 1, colour = leaf) =>
  at(
    x,
    y,
    box(-4, -34, 8, 34, 3, '#a8723a') +
      oval(0, -58, 25, 32, colour) +
      line('M0-30V-62M0-44L10-54', dark(colour), 3),
    scale,
  );

export const cloud = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    shape('M-34 12A12 12 0 0 1-26-10 18 18 0 0 1 6-18 15 15 0 0 1 28-8 11 11 0 0 1 34 12Z', white),
    scale,
  );

/** A small shop, 200 wide, with its door step at 0 0 in the middle and a picture of its trade over the awning. */
export function shop(colour: string, trade: ObjectName, goods: ObjectName[] = []): string {
  const stripes = [0, 1, 2, 3, 4, 5, 6, 7].map((i) => {
    const x = -100 + i * 25;
    return shape(
      `M${x * 0.9} -138H${(x + 25) * 0.9}L${x + 25}-100A12.5 12.5 0 0 1 ${x}-100Z`,
      i % 2 ? white : colour,
    );
  });
  return (
    box(-90, -178, 180, 178, 8, '#fdf3e4') +
    box(-90, -8, 180, 8, 0, '#d8c3a2') +
    box(-78, -96, 104, 66, 5, '#bfe3e8') +
    line('M-68-44L-30-88M-54-40L-20-80', '#ffffff88', 5) +
    goods.map((name, i) => object(name, -59 + i * 33, -48, 33)).join('') +
    box(-82, -32, 112, 10, 4, dark(colour)) +
    box(40, -96, 40, 88, 5, colour) +
    box(47, -88, 26, 40, 3, '#d9eff1') +
    circle(47, -38, 3, white) +
    stripes.join('') +
    circle(0, -166, 30, white) +
    circle(0, -166, 26, pale(colour)) +
    object(trade, 0, -166, 38)
  );
}

/** A college with steps and columns, 220 wide, the ground at 0 0. */
export const college = (colour: string) =>
  box(-110, -92, 220, 92, 4, '#fdf3e4') +
  [-96, -70, 52, 78]
    .map((x) => box(x, -74, 16, 24, 3, '#a9d6dd') + box(x, -38, 16, 24, 3, '#a9d6dd'))
    .join('') +
  box(-116, -100, 232, 12, 4, dark(colour)) +
  box(-42, -106, 84, 106, 0, white) +
  shape('M0-150L52-108V-100H-52V-108Z', colour) +
  circle(0, -122, 8, white) +
  [-36, -14, 6, 28].map((x) => box(x, -100, 8, 88, 2, '#cfdfe3')).join('') +
  box(-48, -14, 96, 7, 2, '#c9d7db') +
  box(-54, -7, 108, 7, 2, '#b5c6cb') +
  line('M0-150V-176', dark(colour), 4) +
  shape('M2-176H28L20-168 28-160H2Z', coral);

/** Houses in one pale colour, 390 wide, the ground at 0 0. */
export const skyline = (colour: string) =>
  shape(
    'M0 0V-70H34V-110L60-132 86-110V-84H112V-150H158V-60H190V-96H214V-124H250V-78L276-102 302-78V-140H340V-96H390V0Z',
    colour,
  ) +
  [
    [124, -136],
    [140, -136],
    [124, -114],
    [140, -114],
    [124, -92],
    [140, -92],
    [313, -126],
    [313, -104],
    [224, -110],
    [54, -98],
  ]
    .map(([x, y]) => box(x, y, 9, 12, 2, '#ffffff99'))
    .join('');

/** Streets seen from above, to lie behind pins; 390 wide, 480 high. */
export const streets = `<g opacity=".06">${line('M-20 330Q120 250 220 300T420 240M90 60Q130 200 110 520M250 290Q230 400 300 520M-20 170Q60 190 104 230', ink, 13)}${line('M104 230Q220 190 420 330', ink, 8)}</g>`;

export const bunting = (y: number, colours = [coral, sunny, teal, leaf]) =>
  line(`M0 ${y}Q195 ${y + 70} 390 ${y}`, '#ffffff', 3) +
  [...Array(11).keys()]
    .map((i) => {
      const t = (i + 0.5) / 11;
      return at(
        390 * t,
        y + 140 * t * (1 - t),
        shape('M-11 0H11L0 22Z', colours[i % colours.length]),
        1,
        18 - 36 * t,
      );
    })
    .join('');
