import { cast } from './cast';
import { object, type ObjectName } from './objects';
import { cloud, pin, shop, skyline, streets, tree } from './places';
import { at, berry, box, circle, coral, leaf, pale, sky, sunny, svg, teal, violet } from './shapes';

/** A professional at work: the person, what the work is about, and two tools of the trade. */
const trade = (person: string, thing: ObjectName, tools: [ObjectName, ObjectName]) =>
  circle(262, 104, 82, '#ffffff99') +
  object(thing, 262, 102, 116) +
  object(tools[0], 348, 52, 48) +
  object(tools[1], 350, 146, 48) +
  at(104, 66, person, 0.8);

/** The pictures that pass by over the mobile number: shops, services, blood. Each scene is 390 by 200. */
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
      at(100, 68, cast.florist, 0.82) +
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
      at(90, 80, cast.customer, 0.66),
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
      at(195, 76, cast.customer, 0.82) +
      object('clothing', 66, 62, 74) +
      object('electronics', 330, 60, 74) +
      object('stationery', 52, 150, 58) +
      object('bakery', 342, 152, 58),
  ],
  [sunny, trade(cast.electrician, 'bulb', ['hardware', 'cooler'])],
  [teal, trade(cast.plumber, 'tap', ['hardware', 'house'])],
  [violet, trade(cast.beautician, 'beauty', ['flowers', 'shopping'])],
  [leaf, trade(cast.tutor, 'board', ['stationery', 'graduation'])],
  [coral, trade(cast.photographer, 'camera', ['calendar', 'flowers'])],
  [berry, at(92, 70, cast.donor, 0.86) + at(298, 68, cast.recipient, 0.86) + object('donation', 196, 66, 92)],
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
    circle(270, 104, 84, '#ffffff99') +
      at(110, 66, cast.doctor, 0.82) +
      object('health', 270, 104, 118) +
      object('drop', 356, 48, 40),
  ],
  [
    sunny,
    circle(195, 104, 92, '#ffffff99') +
      object('donation', 195, 100, 144) +
      at(66, 92, cast.friend, 0.7) +
      at(324, 92, cast.mate, 0.7),
  ],
  [
    leaf,
    circle(132, 104, 84, '#ffffff99') +
      object('calendar', 132, 104, 118) +
      object('drop', 158, 136, 46) +
      at(290, 66, cast.nurse, 0.82),
  ],
];

/** The sixth place belongs to another picture. */
const names = [1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16];

export const bandPictures = Object.fromEntries(
  bands.map(([colour, scene], i) => [
    `img/${names[i]}.png`,
    { art: svg(390, 200, box(0, 0, 390, 200, 0, pale(colour)) + scene), scale: 2 },
  ]),
);
