/*
 * Draws the sample pictures as SVG text, on request and from nothing but the path. The path is
 * split into a folder, an id and a file name; the folder picks a painter, and the digit at the end
 * of the file name picks which of the record's pictures to draw. Goods, faces, colours and line
 * lengths are all derived from the id by remainders, so the same path gives the same picture each
 * time without anything being stored. A painter returns undefined where there is no picture, and
 * that passes straight through to the caller.
 */
import { object, type ObjectName } from '../artwork/objects';
import { person, portrait, skins, type Looks } from '../artwork/people';
import { cloud, college, pin, shop, skyline, streets, tree } from '../artwork/places';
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
  pale,
  shape,
  sky,
  sunny,
  svg,
  teal,
  violet,
  white,
} from '../artwork/shapes';
import { lines } from '../artwork/type';

/** What each type of shop sells, the type's own picture first. */
const shopGoods: ObjectName[][] = [
  ['groceries', 'rice', 'oil', 'spices', 'tea'],
  ['vegetables', 'tomatoes', 'carrots', 'bananas', 'apples'],
  ['restaurant', 'dosa', 'coffee'],
  ['bakery', 'bread', 'biscuits'],
  ['medicine', 'thermometer', 'bandage'],
  ['stationery', 'pens', 'scissors'],
  ['electronics', 'laptop', 'bulb', 'camera'],
  ['clothing', 'saree', 'trousers'],
  ['hardware', 'roller', 'tap', 'saw'],
  ['milk', 'curd', 'paneer'],
  ['fish', 'chicken', 'eggs'],
  ['flowers', 'garland', 'plant'],
];

/** What each type of service is about, and what goes with it. */
const trades: ObjectName[][] = [
  ['bulb', 'hardware'],
  ['tap', 'hardware'],
  ['saw', 'hardware'],
  ['roller', 'house'],
  ['beauty', 'scissors'],
  ['board', 'stationery'],
  ['cooler', 'hardware'],
  ['cleaning', 'house'],
  ['car', 'house'],
  ['camera', 'flowers'],
];

/** Pictures by id: categories of companies from 1, requests to companies from 11, types of colleges from 21. */
const categories: ObjectName[][] = [
  ['laptop', 'bank', 'factory', 'health', 'graduation', 'building', 'shopping', 'megaphone'],
  ['factory', 'megaphone', 'suitcase', 'ticket', 'handshake'],
  ['building', 'stationery', 'suitcase', 'hardware', 'bulb'],
];

const faces: Looks[] = [
  { hair: 'side', skin: skins[1], face: ['moustache'] },
  { hair: 'bun', skin: skins[2], face: ['bindi'] },
  { hair: 'short', skin: skins[0], face: ['glasses'] },
  { hair: 'long', skin: skins[3], face: ['bindi'] },
  { hair: 'short', skin: skins[2], face: ['beard'] },
  { hair: 'scarf', skin: skins[3], hairColour: teal },
  { hair: 'curly', skin: skins[1] },
  { hair: 'braid', skin: skins[1], face: ['bindi'] },
  { hair: 'turban', skin: skins[2], hairColour: coral, face: ['beard'] },
  { hair: 'long', skin: skins[0], face: ['glasses'] },
  { hair: 'cap', skin: skins[2], hairColour: berry, face: ['moustache'] },
];

const posters: [title: string, thing: ObjectName][] = [
  ['MUSIC NIGHT', 'guitar'],
  ['YOGA', 'lotus'],
  ['FOOD FEST', 'dosa'],
  ['CRICKET CUP', 'cricket'],
  ['POTTERY', 'pot'],
  ['DANCE', 'drama'],
  ['PHOTO CLASS', 'camera'],
  ['COMEDY', 'drama'],
  ['GIVE BLOOD', 'donation'],
  ['FOUNDERS MEET', 'handshake'],
  ['JOB FAIR', 'suitcase'],
  ['SAREE SHOW', 'saree'],
  ['CITY RUN', 'trophy'],
  ['CHESS OPEN', 'chess'],
  ['CLAY FOR KIDS', 'pot'],
  ['LIVE MUSIC', 'guitar'],
];

/**
 * The order matters, as turn picks by position: 3001 gets the first entry, and 3012 starts again
 * from there.
 */
const campus: [title: string, thing: ObjectName][] = [
  ['INTERNSHIP', 'graduation'],
  ['CULTURALS', 'drama'],
  ['WE ARE HIRING', 'suitcase'],
  ['WORKSHOP', 'hardware'],
  ['PROJECTS', 'bulb'],
  ['SYMPOSIUM', 'megaphone'],
  ['PART TIME', 'clock'],
  ['SPORTS MEET', 'cricket'],
  ['WE ARE HIRING', 'bank'],
  ['INTERNSHIP', 'camera'],
  ['CULTURALS', 'guitar'],
];

const colours = [teal, coral, leaf, violet, sky, berry, sunny];

/** The kind of a sample record: ids count up from `first`, and the kinds repeat in order. */
const turn = <Kind>(kinds: Kind[], id: number, first = 1): Kind =>
  kinds[(((id - first) % kinds.length) + kinds.length) % kinds.length];

/**
 * Passes a missing thing on as undefined, which is how an icon for an unknown type ends up as no
 * picture.
 */
const icon = (thing: ObjectName | undefined, id: number) =>
  thing && svg(100, 100, box(0, 0, 100, 100, 26, pale(turn(colours, id))) + object(thing, 50, 50, 68));

/**
 * Gives multiples of 5 from 20 to 255. For id 101, row 0 has 3737 % 48 = 41 and so 225, and row 1
 * has 3790 % 48 = 46 and so 250.
 */
const price = (id: number, row = 0) => `₹ ${20 + ((id * 37 + row * 53) % 48) * 5}`;

/**
 * Here x is the right edge of the text. The text goes into the markup unescaped, so it must not
 * contain "&" or "<".
 */
const right = (text: string, x: number, y: number, size: number) =>
  `<text x="${x}" y="${y}" font-family="sans-serif" font-size="${size}" font-weight="700" text-anchor="end" fill="${ink}">${text}</text>`;

/** The pictures of a shop: its front, its price list and its shelves. */
function ofShop(id: number, nth: number): string {
  // Shop 101 gets groceries, 102 vegetables, and 113 groceries again after the twelve types. An id
  // below 101 counts backwards, so 100 gets flowers.
  const goods = turn(shopGoods, id, 101);
  const colour = turn(colours, id);
  if (nth === 0) {
    // A shop in the sky colour stands before pale teal instead of pale sky. The remainders of the
    // id move the cloud and the tree from side to side, so neighbouring shops differ.
    return svg(
      320,
      240,
      box(0, 0, 320, 240, 0, pale(colour === sky ? teal : sky)) +
        cloud(id % 2 ? 34 : 288, 46, 0.7) +
        tree(id % 3 ? 26 : 296, 220, 1.1) +
        box(0, 208, 320, 32, 0, '#cfdde1') +
        at(160, 220, shop(colour, goods[0], goods.slice(1, 4)), 1.05),
    );
  }
  if (nth === 1) {
    // A type with fewer than four goods starts over: a restaurant's fourth row shows the
    // restaurant again. The name lines end between 150 and 206, which leaves room for prices
    // aligned at 296.
    const rows = [0, 1, 2, 3].map((row) => {
      const y = 92 + row * 38;
      return (
        object(goods[row % goods.length], 44, y, 30) +
        line(`M72 ${y}H${150 + ((id + row * 3) % 5) * 14}`, '#c5d3d7', 7) +
        right(price(id, row), 296, y + 7, 19)
      );
    });
    return svg(
      320,
      240,
      box(0, 0, 320, 240, 0, white) +
        box(0, 0, 320, 62, 0, colour) +
        lines(['PRICE LIST'], 160, 40, 24, 800, white) +
        rows.join(''),
    );
  }
  // The lower shelf starts one item further on, so the two don't look alike. With three goods they
  // hold 0, 1, 2, 0 and 1, 2, 0, 1.
  const shelves = [0, 1].map(
    (row) =>
      [0, 1, 2, 3]
        .map((place) => object(goods[(row + place) % goods.length], 46 + place * 76, 66 + row * 110, 66))
        .join('') + box(0, 100 + row * 110, 320, 12, 0, '#b77f45'),
  );
  return svg(320, 240, box(0, 0, 320, 240, 0, '#fdf3e4') + shelves.join(''));
}

/** The pictures of a service professional: first the person, then the work. */
function ofProfessional(id: number, nth: number): string {
  const [thing, other] = turn(trades, id, 501);
  const colour = turn(colours, id, 501);
  const ground = box(0, 0, 320, 240, 0, pale(colour)) + circle(214, 120, 88, '#ffffff88');
  // The second and third pictures show the same two things, with the large one on the left in one
  // and on the right in the other.
  if (nth)
    return svg(
      320,
      240,
      ground + object(thing, nth === 1 ? 116 : 204, 120, 136) + object(other, nth === 1 ? 238 : 76, 150, 84),
    );
  const looks = { ...turn(faces, id, 501), top: colour, wears: 'collar' } as const;
  const arms = {
    left: [
      [-60, 112],
      [-50, 160],
    ],
    right: [
      [60, 112],
      [50, 160],
    ],
  } satisfies Parameters<typeof person>[1];
  return svg(320, 240, ground + at(104, 82, person(looks, arms), 1.02) + object(thing, 236, 118, 104));
}

/** The pictures of an event or a job: the poster, the way there and the programme. */
function poster([title, thing]: [string, ObjectName], id: number, nth: number): string {
  const colour = turn(colours, id);
  if (nth === 1)
    return svg(
      300,
      300,
      box(0, 0, 300, 300, 0, pale(colour)) +
        at(-45, -60, streets) +
        at(150, 212, pin(colour, object(thing, 0, -47, 30)), 2.1),
    );
  // Only the first and third pictures get here. The first has a white title at the foot of a
  // coloured sheet, the third a dark title at the top of a white one.
  const head =
    box(0, 0, 300, 300, 0, nth ? white : colour) +
    lines([title], 150, nth ? 52 : 262, 29, 800, nth ? dark(colour) : white);
  if (nth === 0) {
    // Each shape is two opposite wedges, so four of them at steps of 45 degrees make eight rays.
    const rays = [0, 45, 90, 135].map((angle) =>
      at(150, 122, shape('M-16-210H16L0 0ZM-16 210H16L0 0Z', '#ffffff1c'), 1, angle + 20),
    );
    return svg(300, 300, head + rays.join('') + circle(150, 122, 88, white) + object(thing, 150, 122, 118));
  }
  const hours = [0, 1, 2, 3].map((row) => {
    const y = 100 + row * 48;
    return (
      right(`${9 + row * 2}:00`, 96, y + 7, 20) +
      circle(122, y, 7, colour) +
      line(`M146 ${y}H${210 + ((id + row) % 4) * 18}`, '#c5d3d7', 8)
    );
  });
  // The line runs from the first dot at y 100 to the last at 244, so it must change with the
  // number or spacing of the rows. It is drawn before the dots so that they cover it.
  return svg(300, 300, head + line('M122 100V244', pale(colour), 5) + hours.join(''));
}

/** A photo of what a customer wrote down, or of the shop's bill. */
function paper(id: number, nth: number, bill: boolean): string {
  const rows = [0, 1, 2, 3, 4].map((row) => {
    const y = 76 + row * 40;
    const end = 110 + ((id + row * 5 + nth) % 6) * 14;
    // With end between 110 and 180, a bill's left stroke stops at 170 at most, short of the
    // amounts at 184. The handwritten wave reaches x 96, so the stroke after it always runs
    // forward.
    return bill
      ? line(`M34 ${y}H${end - 10}M184 ${y}H210`, '#9fb3b9', 7)
      : line(`M48 ${y}q6-12 12 0t12 0 12 0 12 0H${end}`, '#2f567d', 4) +
          line(`M20 ${y + 14}H220`, '#cfe1ea', 2);
  });
  return svg(
    240,
    300,
    box(0, 0, 240, 300, 0, bill ? white : '#fffdf2') +
      (bill
        ? box(0, 0, 240, 46, 0, teal) + lines(['BILL'], 120, 32, 22, 800, white)
        : line('M36 0V300', '#f2a7a0', 2)) +
      rows.join(''),
  );
}

/** The screenshot of a payment. It shows no amount, because that differs from ticket to ticket. */
const payment = () =>
  svg(
    240,
    400,
    box(0, 0, 240, 400, 0, white) +
      box(0, 0, 240, 190, 0, leaf) +
      circle(120, 80, 38, white) +
      line('M102 80L115 94 140 66', leaf, 9) +
      lines(['Payment sent'], 120, 154, 22, 700, white) +
      line('M50 246H190M50 272H150M50 298H170', '#d3e2e5', 9),
  );

/**
 * Ignores the file name, so every name below an id gives the same card. Counting the shirt's
 * colour from 0 rather than 1 shifts it one step from the background, which keeps the two
 * different. The bars are 3 to 9 wide at steps of 12, so they never touch.
 */
const idCard = (id: number) =>
  svg(
    320,
    200,
    box(0, 0, 320, 200, 14, white) +
      shape('M0 52V14Q0 0 14 0H306Q320 0 320 14V52Z', teal) +
      lines(['STUDENT ID'], 160, 35, 22, 800, white) +
      box(18, 68, 100, 114, 10, pale(turn(colours, id))) +
      at(
        18,
        82,
        `<clipPath id="photo"><rect width="100" height="100"/></clipPath><g clip-path="url(#photo)">${portrait({ ...turn(faces, id), top: turn(colours, id, 0) })}</g>`,
      ) +
      line('M140 84H276M140 106H230M140 128H256', '#c5d3d7', 9) +
      [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
        .map((bar) => box(138 + bar * 12, 150, 3 + ((id + bar * bar) % 4) * 2, 32, 0, ink))
        .join(''),
  );

/** The pictures of a placement officer's request to a company: the college, then its students. */
function ofRequest(id: number, nth: number): string {
  const colour = turn(colours, id + nth);
  const ground =
    box(0, 0, 320, 240, 0, pale(colour)) +
    at(-30, 212, skyline('#ffffff99')) +
    box(0, 208, 320, 32, 0, '#bfe0c9');
  if (nth === 0) return svg(320, 240, ground + at(160, 214, college(colour), 1.2));
  // Moving on two faces per picture gives the second and third pictures four different students:
  // id + 2 and id + 3, then id + 4 and id + 5.
  const pair = [0, 1].map((n) =>
    at(100 + n * 120, 96, person({ ...turn(faces, id + nth * 2 + n), top: turn(colours, id + n) })),
  );
  return svg(320, 240, ground + pair.join(''));
}

/** How many pictures a record has: one, two or three. */
const count = (id: number) => 1 + (id % 3);

/**
 * The number at the end of a file name, which is 1 for "menucard1" and 0 for "menucard"; undefined if there are fewer
 * pictures.
 */
const place = (file: string, last: number) => {
  // Only one digit is read, so "avatar12" would count as 2. A name without a digit still matches,
  // emptily, and Number makes that 0.
  const nth = Number(/\d?$/.exec(file)?.[0]);
  return nth <= last ? nth : undefined;
};

type Painter = (id: number, file: string) => string | undefined;

/**
 * Turns a function that draws the nth picture into a painter. Numbers start at 0, hence the - 1:
 * id 2002 has two pictures, so "avatar" and "avatar1" are drawn and "avatar2" is undefined.
 */
const row =
  (paint: (id: number, nth: number) => string, pictures: (id: number) => number = count): Painter =>
  (id, file) => {
    const nth = place(file, pictures(id) - 1);
    return nth === undefined ? undefined : paint(id, nth);
  };

/**
 * The highest digit here is the count itself, not one less: id 3 has a count of 1, and both
 * "order" and "order1" are drawn.
 */
const papers: Painter = (id, file) => {
  if (file === 'scrnsht') return payment();
  const nth = place(file, count(id));
  return nth === undefined ? undefined : paper(id, nth, file.startsWith('order'));
};

/** The last digit of an item's id names the thing, the two before it the type that it belongs to. */
const item =
  (kinds: ObjectName[][]): Painter =>
  (id) =>
    icon(turn(turn(kinds, Math.floor(id / 10) % 100), id % 10), id);

/**
 * Keys are the first two parts of a path. An odd shop has one picture; an even one has two or
 * three, such as three for 102 and two for 104. For items, 1012 gives type 1 and thing 2, which is
 * rice. For company categories, 12 is the second entry of the second row, while 10 and 20 fall
 * before the start of a row and have no picture.
 */
const painters: Record<string, Painter> = {
  'shop_accets/mer_pro_pic': row(ofShop, (id) => (id % 2 ? 1 : 2 + (Math.floor(id / 2) % 2))),
  'shop_accets/shoptype_icons': (id) => icon(shopGoods[id - 1]?.[0], id),
  'shop_accets/trnsctn_imgs': papers,
  'shop_accets/nvntry_itmsimg': item(shopGoods),
  'srvc_accets/srvc_pro_pic': row(ofProfessional),
  'srvc_accets/srvctype_icons': (id) => icon(trades[id - 1]?.[0], id),
  'srvc_accets/trnsctn_imgs': papers,
  'srvc_accets/rtcrd_itmsimg': item(trades),
  'clg_accets/std_pro_pic': idCard,
  'clg_accets/stdvntpstr_imgs': row((id, nth) => poster(turn(campus, id, 3001), id, nth)),
  'clg_accets/stdvntdatapstr_imgs': payment,
  'clg_accets/pclrqst_imgs': row(ofRequest),
  'clg_accets/crprtctg_icons': (id) => icon(categories[Math.floor(id / 10)]?.[(id % 10) - 1], id),
  'clg_accets/stdpstr_imgs': row((id, nth) => poster(turn(campus, id, 3001), id, nth)),
  'vnt_accets/vntpstr_imgs': (id, file) =>
    file.endsWith('scrnsht')
      ? payment()
      : row((_, nth) => poster(turn(posters, id, 2001), id, nth))(id, file),
};

/** Draws the picture at a path below one of the server's bases, as SVG; undefined if there is none. */
export function picture(path: string): string | undefined {
  // A path that doesn't fit leaves all the parts undefined, which finds no painter. Icon paths
  // such as "shop_accets/shoptype_icons/3.png" have no file part, so painters get an empty name.
  // The file part may itself contain slashes.
  const [, folder, id, file] = /^(\w+\/\w+)\/(\d+)(?:\/([\w/]+))?\.png$/.exec(path) ?? [];
  return painters[folder]?.(Number(id), file ?? '');
}
