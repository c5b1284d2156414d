/*
 * Composes the banner pictures of the login page as SVG strings and exports them by file name.
 * Each entry of `bands` pairs a background colour with a scene, and the scenes are built by
 * joining markup from the cast, the objects and the places. What is joined later is painted on
 * top: the florist comes before the counter and so stands behind it, and the goods come last and
 * lie upon it. `trade` gives the five service scenes one layout, with a pale disc behind the main
 * object and the person painted last.
 */
import { cast } from './cast';
import { object, type ObjectName } from './objects';
import { cloud, pin, shop, skyline, streets, tree } from './places';
import { at, berry, box, circle, coral, leaf, pale, sky, sunny, svg, teal, violet } from './shapes';

/** A professional at work: the person, what the work is about, and two tools of the trade. */
const trade = (person: string, thing: ObjectName, tools: [ObjectName, ObjectName]) =>
  circle(264, 84, 90, '#ffffff99') +
  object(thing, 264, 82, 126) +
  object(tools[0], 354, 14, 50) +
  object(tools[1], 352, 158, 50) +
  at(98, 48, person, 0.92);

/** The pictures that pass by over the mobile number: shops, services, blood. Each scene is 390 wide
 * and stands on the line y 200, with the sky from y -44. */
const bands: [colour: string, scene: string][] = [
  [
    teal,
    cloud(60, 44, 0.8) +
      cloud(330, 36, 0.7) +
      tree(30, 184, 0.9) +
      box(0, 180, 390, 20, 0, '#a5d5dc') +
      at(150, 184, shop(coral, 'groceries', ['vegetables', 'bakery', 'milk']), 0.92) +
      at(306, 76, cast.shopkeeper, 0.76),
  ],
  [
    leaf,
    circle(250, 120, 120, '#ffffff66') +
      at(100, 50, cast.florist, 0.94) +
      box(196, 144, 184, 60, 6, '#c48b4f') +
      box(190, 136, 196, 14, 5, '#a8723a') +
      object('vegetables', 226, 106, 70) +
      object('fish', 290, 112, 62) +
      object('flowers', 350, 100, 76),
  ],
  [
    sky,
    cloud(52, 40, 0.8) +
      tree(360, 184, 1) +
      box(0, 180, 390, 20, 0, '#b3d2ee') +
      at(236, 184, shop(leaf, 'medicine', ['medicine', 'milk', 'stationery']), 0.92) +
      at(88, 84, cast.customer, 0.7),
  ],
  [
    sunny,
    at(0, 184, skyline('#fbe2a6')) +
      box(0, 180, 390, 20, 0, '#f3d083') +
      object('scooter', 128, 118, 172) +
      at(296, 176, pin(teal, object('house', 0, -48, 32)), 1.5),
  ],
  [
    coral,
    circle(195, 110, 130, '#ffffff66') +
      at(195, 58, cast.customer, 0.92) +
      object('clothing', 58, 22, 78) +
      object('electronics', 332, 20, 78) +
      object('stationery', 44, 140, 60) +
      object('bakery', 348, 140, 62),
  ],
  [sunny, trade(cast.electrician, 'bulb', ['hardware', 'cooler'])],
  [teal, trade(cast.plumber, 'tap', ['hardware', 'house'])],
  [violet, trade(cast.beautician, 'beauty', ['flowers', 'shopping'])],
  [leaf, trade(cast.tutor, 'board', ['stationery', 'graduation'])],
  [coral, trade(cast.photographer, 'camera', ['calendar', 'flowers'])],
  [berry, at(94, 50, cast.donor, 0.98) + at(298, 48, cast.recipient, 0.98) + object('donation', 197, 24, 96)],
  [
    teal,
    at(0, -140, streets) +
      [
        [60, 92, 'O+'],
        [134, 158, 'A+'],
        [258, 150, 'B−'],
        [334, 96, 'AB+'],
      ]
        .map(([x, y, group]) => at(+x, +y, pin(berry, String(group)), 1.05))
        .join('') +
      at(196, 122, pin(teal, object('house', 0, -48, 32)), 1.4),
  ],
  [
    sky,
    circle(272, 84, 92, '#ffffff99') +
      at(104, 48, cast.doctor, 0.94) +
      object('health', 272, 86, 128) +
      object('drop', 356, 12, 44),
  ],
  [
    sunny,
    circle(195, 82, 98, '#ffffff99') +
      object('donation', 195, 78, 150) +
      at(66, 74, cast.friend, 0.82) +
      at(324, 74, cast.mate, 0.82),
  ],
  [
    leaf,
    circle(122, 84, 92, '#ffffff99') +
      object('calendar', 122, 84, 126) +
      object('drop', 150, 120, 50) +
      at(292, 48, cast.nurse, 0.94),
  ],
];

/** The sixth place belongs to another picture. */
const names = [1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16];

/**
 * Pairs bands and `names` by index, so the two lists must keep the same length and order; a band
 * without a name would end up as `img/undefined.png`. Index 4 gives `img/5.png`, while index 5
 * gives `img/7.png`, the electrician. The login variants count on these runs of five: 1 to 5 for
 * shops, 7 to 11 for services, 12 to 16 for blood. Moving the scene down by 44 brings its sky from
 * y -44 to the upper edge, and its ground from y 200 to 244, the lower edge.
 */
export const bandPictures = Object.fromEntries(
  bands.map(([colour, scene], i) => [
    `img/${names[i]}.png`,
    { art: svg(390, 244, box(0, 0, 390, 244, 0, pale(colour)) + at(0, 44, scene)), scale: 2 },
  ]),
);
