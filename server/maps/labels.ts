/*
 * Decides which names appear on the map, where, and in what style. Callers ask for cityLabels or,
 * quarter by quarter, for labelsOf; both hand a filling function to placeLabels, which drops what
 * would overlap. The order in which names are added is therefore their priority. Results for
 * quarters are cached, so callers share the same arrays.
 */
import { areaAt, middleOf } from './areas';
import { cities } from './cities';
import { between, crossing, length, modulo, type Spot, toSpot } from './grid';
import { type Block, quarter, type Street } from './streets';

export interface Label {
  text: string;
  /** In pixels of the whole world at this zoom. */
  x: number;
  y: number;
  /**
   * In radians, between a quarter turn left and right, so that text is not upside down.
   */
  angle: number;
  width: number;
  font: string;
  colour: string;
  /** The colour of a dot above the text. */
  dot?: string;
}

const fonts = 'Roboto, "Noto Sans", "Liberation Sans", sans-serif';
const styles = {
  city: [15, 600, '#3c4a50'],
  area: [12, 600, '#66757c'],
  road: [11, 500, '#6d6a63'],
  street: [10, 400, '#7d7a73'],
  park: [11, 500, '#4f8257'],
  lake: [11, 500, '#4d86a0'],
  public: [11, 500, '#77709a'],
  shop: [10, 400, '#84786a'],
} as const;
type Style = keyof typeof styles;

const shops = [
  ['Bakery', '#c9a27c'],
  ['Tea Stall', '#c9a27c'],
  ['Sweets', '#c9a27c'],
  ['Pharmacy', '#9dbcae'],
  ['Clinic', '#9dbcae'],
  ['Temple', '#b3a6c6'],
  ['Bank', '#a9b4bf'],
  ['Post Office', '#a9b4bf'],
  ['Tailor', '#a9b4bf'],
  ['Book Shop', '#a9b4bf'],
];

type Add = (
  text: string,
  spot: Spot,
  style: Style,
  more?: { angle?: number; room?: number; dot?: string },
) => void;

export function cityLabels(zoom: number): Label[] {
  return placeLabels(zoom, (add) => cities.forEach((city) => add(city.name, toSpot(city), 'city')));
}

/** Gives each label its place, unless it would cover an earlier one. */
function placeLabels(zoom: number, fill: (add: Add, size: number) => void): Label[] {
  // Pixels for one quarter: 256 at zoom 15, where it fills a tile, and twice as many with each
  // further zoom.
  const size = 2 ** (zoom - 7);
  const labels: Label[] = [];
  const boxes: number[][] = [];
  fill((text, spot, style, { angle = 0, room = Infinity, dot } = {}) => {
    const [height, weight, colour] = styles[style];
    // An estimate from the number of characters, without measuring the font: Town Hall at 11
    // pixels counts as about 55.
    const width = text.length * height * 0.56;
    if (width > room) return;
    const [x, y] = [spot.x * size, spot.y * size];
    // Half the extent of the turned text, plus 4 pixels of space. Level text 56 wide and 10 high
    // gives 32 across and 9 down.
    const across = (Math.abs(Math.cos(angle)) * width + Math.abs(Math.sin(angle)) * height) / 2 + 4;
    const down = (Math.abs(Math.sin(angle)) * width + Math.abs(Math.cos(angle)) * height) / 2 + 4;
    const box = [x - across, y - down - (dot ? 2 : 0), x + across, y + down + (dot ? 12 : 0)];
    // Two boxes overlap only if they do so in both directions; those that merely touch are both
    // kept.
    if (
      boxes.some((other) => box[0] < other[2] && other[0] < box[2] && box[1] < other[3] && other[1] < box[3])
    ) {
      return;
    }
    boxes.push(box);
    labels.push({ text, x, y, angle, width, font: `${weight} ${height}px ${fonts}`, colour, dot });
  }, size);
  return labels;
}

/** How often a quarter is cut into smaller streets at this zoom. */
export function detail(zoom: number): number {
  // Zoom 12 and 13 give 4, 14 gives 5, 15 gives 6, and 16 or more gives 7.
  return zoom < 12 ? 0 : Math.max(4, Math.min(7, zoom - 9));
}

const known = new Map<string, Label[]>();

/**
 * The names in one quarter. They depend on nothing outside of it, so each tile that shows a part of it draws the same.
 */
export function labelsOf(i: number, j: number, zoom: number): Label[] {
  const key = `${i} ${j} ${zoom}`;
  let labels = known.get(key);
  if (!labels) {
    // The cache is emptied as a whole once it has grown past 2000 entries, which costs only the
    // work of placing labels again.
    if (known.size > 2000) known.clear();
    known.set(key, (labels = placeLabels(zoom, (add, size) => nameAll(i, j, zoom, size, add))));
  }
  return labels;
}

function nameAll(i: number, j: number, zoom: number, size: number, add: Add): void {
  // Area names get sparser farther out: every 2nd quarter from zoom 13 on, every 4th at 12, every
  // 16th at 10. The step is at least 2 because an area is two quarters wide.
  const rare = 2 ** Math.max(1, 14 - zoom);
  if (zoom < 17 && i % rare === 0 && j % rare === 0) {
    const { name, city } = areaAt(i, j);
    const [i0, j0] = middleOf(city);
    // Rounds the city's middle quarter down to the grid of named quarters, so exactly one of them
    // shows the city's name instead of an area's. With a step of 4, a middle of 10 belongs to
    // quarter 8.
    const main = zoom < 14 && i0 - modulo(i0, rare) === i && j0 - modulo(j0, rare) === j;
    const middle = between(crossing(i, j), crossing(i + 1, j + 1), 0.5);
    add(main ? city.name : name, middle, main ? 'city' : 'area');
  }
  if (zoom < 14) return;

  const { roads, streets, blocks } = quarter(i, j, detail(zoom));
  const along = ({ name, from, to, river }: Street, style: Style) => {
    const room = length(from, to) * size - 20;
    // Long streets repeat their name about every 320 pixels. A street of 700 has room for 680, so
    // its name stands twice, at a quarter and three quarters of the way.
    const times = Math.max(1, Math.floor(room / 320));
    const angle = Math.atan((to.y - from.y) / (to.x - from.x));
    for (let time = 0; time < times; time++) {
      add(name, between(from, to, (time + 0.5) / times), river ? 'lake' : style, { angle, room });
    }
  };
  const centre = ({ corners }: Block) => between(corners[0], corners[2], 0.5);
  // Landmarks come before roads, and roads before streets, so the more important name keeps its
  // place.
  for (const block of blocks) {
    if (block.landmark && zoom > 14) add(block.landmark.name, centre(block), block.landmark.use);
  }
  along(roads[0], 'road');
  along(roads[3], 'road');
  for (const street of streets.sort((one, other) => one.rank - other.rank)) along(street, 'street');
  if (zoom < 17) return;
  for (const block of blocks) {
    // Takes later digits of the seed as a new fraction. Only values below 0.34 get a shop, and the
    // factor 3 spreads these over the whole list: 0.25 gives 7, the Post Office. The remainder
    // brings 10 back to 0.
    const chosen = (block.seed * 1000) % 1;
    const [name, dot] = shops[Math.floor(chosen * 3 * shops.length) % shops.length];
    if (!block.landmark && chosen < 0.34) add(name, centre(block), 'shop', { dot });
  }
}
