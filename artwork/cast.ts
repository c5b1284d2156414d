/*
 * Builds each figure once, as a string of SVG markup that the banners and cards place and scale
 * with `at`. A figure is a call of `person` with a look and a pose, where the pose lists points
 * for the arms and, for some, the legs. What a figure holds is drawn in the same coordinates as
 * its arms, so the end point of an arm and the position of the thing in its hand have to be
 * changed together. Shared poses and tools come first because the cast reads them while the module
 * loads.
 */
import { object } from './objects';
import { person, skins, type Pose } from './people';
import {
  berry,
  box,
  circle,
  coral,
  dark,
  ink,
  leaf,
  line,
  shape,
  sky,
  sunny,
  teal,
  violet,
  white,
} from './shapes';

/**
 * Both arms hanging. The second point of each arm is where the hand ends up, here at y 160.
 * `satisfies` checks the object against `Pose` but keeps its own type, so `down.left` is known to
 * exist; with a plain annotation it could be undefined, since `standing` shows that a pose may
 * lack its arms.
 */
const down = {
  left: [
    [-60, 112],
    [-50, 160],
  ],
  right: [
    [60, 112],
    [50, 160],
  ],
} satisfies Pose;
/**
 * Contains the legs alone and is spread into a pose that adds the arms. Both legs run straight
 * down from y 240 to 300 at x -20 and 20. It suits figures that are shown further down than the
 * waist, such as the shopkeeper.
 */
const standing = {
  legs: [
    [
      [-20, 240],
      [-20, 300],
    ],
    [
      [20, 240],
      [20, 300],
    ],
  ],
} satisfies Pose;

/**
 * The handle runs along x 84 from y 54 to 14, so that it passes through the plumber's right hand
 * at 84, 50. The jaw is painted over its upper end.
 */
const wrench = line('M84 54V14', '#6d858c', 11) + shape('M69-8A17 17 0 1 0 99-8L90 4H78Z', '#6d858c');
/**
 * Starts at 30, 58, next to the singer's right hand at 30, 56, and leans up and to the left
 * towards the face. The head is painted after the handle and covers its tip.
 */
const microphone = line('M30 58L20 34', ink, 8) + circle(18, 30, 9, '#6d858c');
/**
 * The box covers x -34 to 34 and y 106 to 156, so the electrician's hands, which end at -24, 118
 * and 24, 122, rest on its front. The handle is painted first, and its ends disappear behind the
 * box.
 */
const toolbox =
  line('M-14 106V96H14V106', dark(berry), 6) +
  box(-34, 106, 68, 50, 7, berry) +
  box(-34, 122, 68, 7, 0, dark(berry)) +
  box(-7, 118, 14, 14, 3, white);
/**
 * The writing turns teal on a white folder, where white lines would not be seen. The last circle
 * paints the fingers over the edge, close to where the left arm ends, as at -20, 126 for the
 * student. `hand` must therefore be the skin of the same figure: the student passes `skins[2]` in
 * both places.
 */
const folder = (colour: string, hand: string) =>
  box(-26, 94, 52, 62, 5, colour) +
  line('M-12 108H14M-12 120H14', colour === white ? teal : white, 5) +
  circle(-22, 128, 10, hand);
/**
 * Five teeth, 9 apart from y -6 to 30, stick out to the right of the back. The back goes on to y
 * 60 without teeth, which leaves a grip for the beautician's right hand at 82, 56.
 */
const comb = box(76, -10, 9, 70, 4, sunny) + line('M86-6H96M86 3H96M86 12H96M86 21H96M86 30H96', sunny, 4);
/**
 * Two tubes start at x -14 and 14 beside the neck, meet at 4, 88 and go on as one to the disc at
 * 4, 108. It hangs free: the doctor's right hand ends at 30, 128, away from it.
 */
const stethoscope = line('M-14 52Q-14 84 4 88M14 52Q16 78 4 88V104', ink, 4.5) + circle(4, 108, 7, '#9fb3b9');

/**
 * Kept apart from the wheels because the figure has to be painted between the two. The back, the
 * grip and the frame go before the person and are partly hidden by the body, while the wheels
 * follow and cover the person's side.
 */
const chairBack =
  line('M-46 66V176H40L60 240', '#5a7179', 8) +
  line('M-64 74H-46', '#5a7179', 9) +
  box(-50, 96, 14, 70, 6, coral);
/**
 * The wheels stand on one ground line: the large one has its centre at y 215 and a radius of 62,
 * the small one 262 and 15, and both sums are 277. The inner ring replaces the stroke and width
 * that it would inherit from the group. The spokes reach 50 from the centre, as far as that ring;
 * the slanting ones go 35 across and 35 down, which is about 49.5. The hub comes last and hides
 * their crossing.
 */
const chairWheels =
  circle(62, 262, 15, ink) +
  circle(62, 262, 6, '#c5d3d7') +
  `<g fill="none" stroke-width="9"><circle cx="-12" cy="215" r="62" stroke="${ink}"/><circle cx="-12" cy="215" r="50" stroke="#9fb3b9" stroke-width="3"/></g>` +
  line('M-12 165V265M-62 215H38M-47 180L23 250M23 180L-47 250', '#9fb3b9', 2.5) +
  circle(-12, 215, 9, '#5a7179');

/** The people of the pictures. Who is met on a slide is met again on its tile. */
export const cast = {
  donor: person(
    { hair: 'bun', skin: skins[2], top: sunny, wears: 'drape', over: coral, face: ['bindi'] },
    {
      left: down.left,
      right: [
        [72, 100],
        [88, 52],
      ],
    },
  ),
  recipient: person(
    { hair: 'short', skin: skins[1], top: teal, wears: 'collar', face: ['beard'] },
    {
      left: [
        [-74, 104],
        [-92, 58],
      ],
      right: down.right,
    },
  ),
  student: person(
    { hair: 'braid', skin: skins[2], top: sunny, wears: 'jacket', over: violet, face: ['bindi'] },
    {
      ...standing,
      left: [
        [-60, 112],
        [-20, 126],
      ],
      right: [
        [62, 112],
        [28, 140],
      ],
      holds: folder(white, skins[2]),
    },
  ),
  officer: person(
    { hair: 'side', skin: skins[0], top: white, wears: 'jacket', over: ink, face: ['glasses'] },
    {
      ...standing,
      left: down.left,
      right: [
        [72, 98],
        [82, 44],
      ],
      holds: shape('M-5 50H5L7 90 0 100-7 90Z', coral),
    },
  ),
  onWheels:
    chairBack +
    person(
      { hair: 'curly', skin: skins[1], top: coral, wears: 'collar' },
      {
        legs: [
          [
            [52, 172],
            [56, 238],
          ],
          [
            [56, 168],
            [62, 236],
          ],
        ],
        left: [
          [-58, 118],
          [-6, 150],
        ],
        right: [
          [64, 116],
          [44, 148],
        ],
        holds: box(2, 104, 60, 42, 4, ink) + box(-2, 144, 70, 7, 3, '#8fa9b0') + circle(32, 125, 5, sunny),
      },
    ) +
    chairWheels,
  withCane: person(
    { hair: 'long', skin: skins[2], top: violet },
    {
      skirt: dark(violet),
      left: [
        [-60, 112],
        [-46, 158],
      ],
      right: [
        [64, 108],
        [70, 150],
      ],
      holds:
        line('M72 140L98 320', white, 6) +
        line('M93 286L98 320', berry, 6) +
        shape('M-22-6H22V3A9 9 0 0 1 4 3L0-1-4 3A9 9 0 0 1-22 3Z', ink),
    },
  ),
  proud: person(
    { hair: 'long', skin: skins[1], top: teal, wears: 'drape', over: '#f39bb0', face: ['bindi'] },
    {
      left: [
        [-60, 112],
        [-18, 128],
      ],
      right: down.right,
      holds: folder(sunny, skins[1]),
    },
  ),
  friend: person({ hair: 'side', skin: skins[3], top: coral, wears: 'collar', face: ['glasses'] }, down),
  mate: person({ hair: 'curly', skin: skins[0], top: sunny, wears: 'jacket', over: leaf }, down),
  singer: person(
    { hair: 'side', skin: skins[2], top: berry, wears: 'jacket', over: ink },
    {
      trousers: teal,
      legs: [
        [
          [-22, 220],
          [-26, 268],
        ],
        [
          [22, 220],
          [26, 268],
        ],
      ],
      left: [
        [-72, 84],
        [-84, 24],
      ],
      right: [
        [62, 98],
        [30, 56],
      ],
      holds: microphone,
    },
  ),
  plumber: person(
    {
      hair: 'cap',
      hairColour: sunny,
      skin: skins[1],
      top: sunny,
      wears: 'apron',
      over: teal,
      face: ['moustache'],
    },
    {
      left: down.left,
      right: [
        [72, 100],
        [84, 50],
      ],
      holds: wrench,
    },
  ),
  electrician: person(
    { hair: 'braid', skin: skins[2], top: leaf, wears: 'collar', face: ['bindi'] },
    {
      left: [
        [-64, 108],
        [-24, 118],
      ],
      right: [
        [62, 112],
        [24, 122],
      ],
      holds: toolbox,
    },
  ),
  shopkeeper: person(
    { hair: 'short', skin: skins[1], top: white, wears: 'apron', over: leaf, face: ['moustache'] },
    {
      ...standing,
      left: [
        [-62, 112],
        [-22, 126],
      ],
      right: [
        [62, 112],
        [22, 126],
      ],
      holds: object('groceries', 0, 112, 84),
    },
  ),
  florist: person(
    { hair: 'scarf', hairColour: violet, skin: skins[3], top: violet, wears: 'apron', over: white },
    {
      left: [
        [-62, 112],
        [-16, 126],
      ],
      right: [
        [62, 112],
        [16, 126],
      ],
      holds: object('flowers', 0, 100, 92),
    },
  ),
  customer: person(
    { hair: 'long', skin: skins[1], top: berry, wears: 'drape', over: sunny, face: ['bindi'] },
    {
      left: [
        [-76, 98],
        [-96, 56],
      ],
      right: [
        [76, 98],
        [96, 56],
      ],
      holds: object('shopping', -96, 84, 62) + object('shopping', 96, 84, 62),
    },
  ),
  beautician: person(
    { hair: 'bun', skin: skins[3], top: coral, wears: 'apron', over: ink, face: ['bindi'] },
    {
      left: down.left,
      right: [
        [72, 100],
        [82, 56],
      ],
      holds: comb,
    },
  ),
  tutor: person(
    { hair: 'side', skin: skins[1], top: sky, wears: 'collar', face: ['glasses', 'moustache'] },
    {
      left: down.left,
      right: [
        [76, 92],
        [100, 56],
      ],
      holds: line('M100 56L130 24', '#b77f45', 5),
    },
  ),
  photographer: person(
    {
      hair: 'turban',
      hairColour: sunny,
      skin: skins[2],
      top: white,
      wears: 'jacket',
      over: berry,
      face: ['beard'],
    },
    {
      left: [
        [-62, 112],
        [-32, 112],
      ],
      right: [
        [62, 112],
        [32, 112],
      ],
      holds: object('camera', 0, 100, 78),
    },
  ),
  doctor: person(
    { hair: 'bun', skin: skins[2], top: teal, wears: 'jacket', over: white, face: ['glasses'] },
    {
      left: down.left,
      right: [
        [62, 112],
        [30, 128],
      ],
      holds: stethoscope,
    },
  ),
  nurse: person(
    { hair: 'side', skin: skins[0], top: sky, wears: 'collar' },
    {
      left: [
        [-62, 112],
        [-18, 132],
      ],
      right: [
        [62, 112],
        [28, 140],
      ],
      holds: folder(white, skins[0]),
    },
  ),
};
