/*
 * Builds front views of people as SVG markup from a description of their looks and a pose. head
 * makes two layers, one for behind the body and one for the front, and person joins them with the
 * neck, legs or skirt, torso, clothes and arms. SVG paints in the order of the text, so the order
 * of joining decides what covers what. The pieces share one set of coordinates, with y growing
 * downwards, so they fit without being moved.
 */
import { at, circle, ink, line, oval, shape, teal, white } from './shapes';

export type Hair =
  'short' | 'side' | 'curly' | 'long' | 'bun' | 'braid' | 'turban' | 'scarf' | 'cap' | 'bald';

/**
 * In a template string a point turns into its numbers with a comma between them, such as -42,66,
 * which path data accepts; leg and arm rely on that.
 */
type Point = [x: number, y: number];
/** Elbow and hand, or knee and foot. */
type Limb = [joint: Point, end: Point];

export interface Looks {
  skin?: string;
  hair?: Hair;
  /** Colour of the hair, or of what covers it. */
  hairColour?: string;
  top?: string;
  /** Colour of what is worn over the top: a drape, an apron or a jacket. */
  over?: string;
  wears?: 'drape' | 'apron' | 'jacket' | 'collar';
  face?: ('beard' | 'moustache' | 'glasses' | 'bindi')[];
}

export interface Pose {
  /**
   * Left and right are sides of the picture: this arm starts at x -42. An arm that is left out is
   * not drawn at all, not even hanging down.
   */
  left?: Limb;
  right?: Limb;
  /** Legs as strokes in this colour, or a long skirt. */
  legs?: [left: Limb, right: Limb];
  trousers?: string;
  skirt?: string;
  /** What the hands hold, drawn over the body. */
  holds?: string;
}

/**
 * The second one is the default in both head and person, which must agree or the face and the
 * hands would differ. A colour without an entry in shadow gives a neck as light as the face.
 */
export const skins = ['#8a5638', '#a56b45', '#c08456', '#d9a073'];
const shadow: Record<string, string> = {
  '#8a5638': '#744529',
  '#a56b45': '#8c5836',
  '#c08456': '#a66e43',
  '#d9a073': '#c28a5d',
};

/** What lies behind the head, and what lies on it. The head is an oval of 29 by 33 around 0 0. */
const hairs: Record<Hair, (colour: string) => [behind: string, above: string]> = {
  short: (c) => [
    '',
    shape('M-30 6C-41-34-14-48 6-45 30-45 40-22 30 6 27-3 25-12 18-18 4-12-12-13-20-20-25-14-27-4-30 6Z', c),
  ],
  side: (c) => [
    '',
    shape('M-30 6C-41-30-20-50 8-46 34-44 39-20 30 6 27-4 25-13 20-20 6-8-14-8-23-16-26-10-27-3-30 6Z', c),
  ],
  curly: (c) => [
    '',
    [
      [-27, -10, 10],
      [-25, -25, 12],
      [-12, -36, 13],
      [5, -38, 14],
      [20, -29, 13],
      [28, -12, 10],
      [2, -27, 15],
    ]
      .map(([x, y, r]) => circle(x, y, r, c))
      .join(''),
  ],
  long: (c) => [
    shape('M-34-4C-36-52 36-52 34-4 34 22 42 38 40 58 26 70-26 70-40 58-42 38-34 22-34-4Z', c),
    shape('M-31 4C-34-36-10-44 0-43 10-44 34-36 31 4 28-12 14-20 4-30-4-18-26-14-31 4Z', c),
  ],
  bun: (c) => [
    circle(0, -44, 14, c),
    shape('M-31 6C-36-36-12-44 0-43 12-44 36-36 31 6 28-10 16-18 0-29-16-18-28-10-31 6Z', c),
  ],
  // The braid belongs to the upper layer, which person paints after the torso and the clothes, so
  // it hangs in front of the shoulder.
  braid: (c) => [
    '',
    shape('M-31 6C-36-36-12-44 0-43 12-44 36-36 31 6 28-10 16-18 0-29-16-18-28-10-31 6Z', c) +
      line('M30 2C38 22 33 40 31 72', c, 13),
  ],
  turban: (c) => [
    '',
    shape('M-32-6C-46-34-24-58 2-57 30-58 46-32 32-6 22-20 10-24 0-24-10-24-22-20-32-6Z', c) +
      line('M-35-22C-20-40 2-46 26-46M-27-36C-12-48 4-52 14-52M-36-16C-10-38 14-38 34-36', '#00000022', 3),
  ],
  // The second path is written out because shape sets no fill-rule: with evenodd the inner outline
  // becomes a hole that shows the face.
  scarf: (c) => [
    shape('M-37 0C-40-56 40-56 37 0 38 24 50 40 48 66L-48 66C-50 40-38 24-37 0Z', c),
    `<path d="M-37 0C-40-56 40-56 37 0 38 20 26 42 0 44-26 42-38 20-37 0ZM-25 2C-24 20-14 31 0 31 14 31 24 20 25 2 26-16 14-27 0-27-14-27-26-16-25 2Z" fill="${c}" fill-rule="evenodd"/>`,
  ],
  cap: (c) => [
    '',
    shape('M-30-8C-32-46 32-46 30-8Z', c) + line('M-30-9H41', c, 8) + line('M-28-9H41', '#00000022', 8),
  ],
  bald: () => ['', ''],
};

function head({
  skin = skins[1],
  hair = 'short',
  hairColour = '#2b1f1d',
  face = [],
}: Looks): [string, string] {
  const [behind, above] = hairs[hair](hairColour);
  const marks = {
    beard: shape(
      'M-29 2C-30 30-16 39 0 39 16 39 30 30 29 2 24 14 14 10 0 10-14 10-24 14-29 2Z',
      hairColour === ink ? ink : '#2b1f1d',
    ),
    moustache: line('M-9 14Q0 8 9 14', '#2b1f1d', 5),
    glasses:
      `<g fill="#ffffff30" stroke="${ink}" stroke-width="2.6"><circle cx="-11" cy="1" r="8.5"/><circle cx="11" cy="1" r="8.5"/></g>` +
      line('M-2.5 0H2.5', ink, 2.6),
    bindi: circle(0, -11, 2.6, '#c22d3a'),
  };
  // A beard also removes the red cheeks and turns the mouth white. It has to lie under the eyes
  // and the mouth, so it is drawn before them and filtered out of the marks that follow the hair.
  const beard = face.includes('beard');
  return [
    behind,
    circle(-29, 3, 6, skin) +
      circle(29, 3, 6, skin) +
      oval(0, 0, 29, 33, skin) +
      (beard ? marks.beard : '') +
      (beard ? '' : circle(-19, 11, 5, '#ff5a4a30') + circle(19, 11, 5, '#ff5a4a30')) +
      circle(-11, 1, 3.2, ink) +
      circle(11, 1, 3.2, ink) +
      line('M-8 15Q0 22 8 15', beard ? white : '#7a2e2a', 3) +
      above +
      face
        .filter((mark) => mark !== 'beard')
        .map((mark) => marks[mark])
        .join(''),
  ];
}

/**
 * The shoe is a dome 40 wide and 19 high with its top at the end of the leg: a foot at -19 311
 * gets a sole from -39 to 1 at y 330.
 */
const leg = (from: Point, [knee, foot]: Limb, colour: string) =>
  line(`M${from}L${knee}L${foot}`, colour, 31) +
  shape(`M${foot[0] - 20} ${foot[1] + 19}q0-19 20-19t20 19z`, '#3a2a26');

const torso =
  'M-20 45C-46 48-55 60-54 80L-42 112-40 168Q0 180 40 168L42 112 54 80C55 60 46 48 20 45Q0 56-20 45Z';

/** A person seen from the front, the middle of the head at 0 0, the hips at 0 165 and the ground near 0 330. */
export function person(looks: Looks, pose: Pose = {}): string {
  const { skin = skins[1], top = teal, over = white, wears } = looks;
  const [behind, face] = head(looks);
  const arm = (from: Point, bent: Limb) => {
    // With the elbow at -70 110 and the hand at -50 150, the cuff lies 45% of the way along, at
    // -61 128.
    const [[ex, ey], [hx, hy]] = bent;
    // The sleeve ends past the elbow.
    const cuff: Point = [ex + (hx - ex) * 0.45, ey + (hy - ey) * 0.45];
    // The translucent stroke is 6 wider than the sleeve and leaves a shade of 3 along both sides.
    // The clip keeps that shade on the torso, so none falls on the background.
    return (
      `<g clip-path="url(#torso)">${line(`M${from}L${ex} ${ey}L${cuff}`, '#00000024', 30)}</g>` +
      line(`M${ex} ${ey}L${hx} ${hy}`, skin, 17) +
      circle(hx, hy, 10, skin) +
      line(`M${from}L${ex} ${ey}L${cuff}`, top, 24)
    );
  };
  const clothes = {
    drape: shape('M-40 168L-42 118C-20 104 10 76 22 45L44 52C40 90 10 130 42 140L40 168Q0 180-40 168Z', over),
    apron:
      shape('M-20 78H20L24 104H38L37 172Q0 180-37 172L-38 104H-24Z', over) +
      line('M-19 79L-15 48M19 79L15 48', over, 5),
    jacket: shape(
      'M-20 45C-46 48-55 60-54 80L-42 112-40 168Q-26 174-14 174L-6 54ZM20 45C46 48 55 60 54 80L42 112 40 168Q26 174 14 174L6 54Z',
      over,
    ),
    collar: shape('M-17 44L0 64-14 72-24 48ZM17 44L0 64 14 72 24 48Z', over),
  };
  // The legs start at y 160, above the lower edge of the torso, which is painted later and hides
  // their upper ends.
  const legs = pose.legs
    ? leg([-19, 160], pose.legs[0], pose.trousers ?? ink) + leg([19, 160], pose.legs[1], pose.trousers ?? ink)
    : '';
  const skirt = pose.skirt
    ? shape('M-41 150H41C46 220 56 270 60 322Q0 338-60 322C-56 270-46 220-41 150Z', pose.skirt)
    : '';
  // The arms come after the face, so a raised hand can cover it. The id torso repeats when several
  // people stand in one SVG, which works because the path is the same for all of them.
  return (
    behind +
    legs +
    skirt +
    line('M0 24V46', shadow[skin] ?? skin, 22) +
    `<clipPath id="torso"><path d="${torso}"/></clipPath>` +
    shape(torso, top) +
    (wears ? clothes[wears] : '') +
    face +
    (pose.left ? arm([-42, 66], pose.left) : '') +
    (pose.right ? arm([42, 66], pose.right) : '') +
    (pose.holds ?? '')
  );
}

/** Head and shoulders, 100 wide and high, for round pictures. */
export const portrait = (looks: Looks) => at(50, 45, person(looks), 0.76);
