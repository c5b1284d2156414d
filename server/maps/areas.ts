import { cities, type City, nearestCity } from './cities';
import { chance, crossing, quarterAt, toPlace, toSpot } from './grid';

/** Two by two quarters that share a name and a postal code. */
export interface Area {
  x: number;
  y: number;
  city: City;
  /** Counted from the middle of its city outwards. */
  number: number;
  name: string;
  pin: string;
}

/** What streets, areas and parks are called after. */
export const namesakes = words(`
  Gandhi Nehru Anna Kamaraj Bharathi Rajaji Patel Tagore Ambedkar Bose Tilak Azad Shastri Lakshmi
  Ganesh Murugan Krishna Rama Saraswati Shanti Ashok Indira Rajiv Subhash Vivekananda Tulsi Lotus
  Mango Palm Jasmine Banyan Neem Lake Temple Fort Garden Sunrise Station River Hill Silver
`);
const kinds = words(`
  Nagar Puram Colony Layout Vihar Enclave Town Bagh Ganj Palayam Extension Village Heights Bazaar
  Circle Residency Estate Pettai Valley Meadows Corner View Grove
`);
/** The number of areas around the middle of a city that have different names. Farther out the names repeat. */
export const namedAreas = namesakes.length * kinds.length;

function words(text: string): string[] {
  return text.trim().split(/\s+/);
}

export function areaAt(i: number, j: number): Area {
  const [x, y] = [i >> 1, j >> 1];
  const city = nearestCity(toPlace(crossing(2 * x + 1, 2 * y + 1)));
  const [i0, j0] = middleOf(city);
  return area(city, x, y, pair(x - (i0 >> 1), y - (j0 >> 1)));
}

export function areaOf(city: City, number: number): Area {
  const [i, j] = middleOf(city);
  const [east, south] = unpair(number);
  return area(city, (i >> 1) + east, (j >> 1) + south, number);
}

/** The area of a city that the text names. */
export function areaIn(text: string, city: City): Area | undefined {
  const pin = /\b\d{6}\b/.exec(text)?.[0];
  for (let number = 0; number < namedAreas; number++) {
    if (!names(text, areaName(number))) continue;
    // Names repeat far outside, where only the postal code tells which of them is meant.
    for (let same = number; pin && same < 1000 * namedAreas; same += namedAreas) {
      if (pinOf(city, same) === pin) return areaOf(city, same);
    }
    return areaOf(city, number);
  }
  return undefined;
}

export function names(text: string, name: string): boolean {
  return ` ${plain(text)} `.includes(` ${plain(name)} `);
}

function plain(text: string): string {
  return text
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim();
}

function area(city: City, x: number, y: number, number: number): Area {
  return { x, y, city, number, name: areaName(number), pin: pinOf(city, number) };
}

// The lengths of the two lists share no divisor, so every pair of words comes up once before any comes again.
function areaName(number: number): string {
  return `${namesakes[number % namesakes.length]} ${kinds[number % kinds.length]}`;
}

function pinOf(city: City, number: number): string {
  return city.pin + String((number + 1) % 1000).padStart(3, '0');
}

const middles = new Map(cities.map((city) => [city, quarterAt(toSpot(city))]));

/** The quarter in the middle of a city. */
export function middleOf(city: City): [i: number, j: number] {
  return middles.get(city)!;
}

/** One number for each pair of whole numbers, small for small ones. */
function pair(east: number, south: number): number {
  const [a, b] = [east, south].map((steps) => (steps < 0 ? -2 * steps - 1 : 2 * steps));
  return a < b ? b * b + a : a * a + a + b;
}

function unpair(number: number): [east: number, south: number] {
  const root = Math.floor(Math.sqrt(number));
  const rest = number - root * root;
  const steps = (value: number) => (value % 2 ? -(value + 1) / 2 : value / 2);
  return rest < root ? [steps(rest), steps(root)] : [steps(root), steps(rest - root)];
}

export interface Landmark {
  name: string;
  use: 'park' | 'lake' | 'public';
}

/** The landmarks of every city, by their distance in quarters from the middle one. */
export const landmarks: [name: string, east: number, south: number][] = [
  ['Railway Station', 1, 0],
  ['Bus Stand', -1, 1],
  ['Town Hall', 0, 0],
  ['Government Hospital', 0, -1],
  ['Central Market', -1, 0],
  ['Collector Office', 1, 2],
  ['City Stadium', 1, -2],
  ['Museum', -2, -1],
];

/** What the one large block of a quarter is used for. */
export function landmarkAt(i: number, j: number): Landmark {
  const [i0, j0] = middleOf(areaAt(i, j).city);
  const landmark = landmarks.find(([, east, south]) => i - i0 === east && j - j0 === south);
  if (landmark) return { name: landmark[0], use: 'public' };

  const name = namesakes[Math.floor(chance(i, j, 5) * namesakes.length)];
  const [kind, use] = uses[Math.floor(chance(i, j, 6) * uses.length)];
  return { name: `${name} ${kind}`, use };
}

const uses = [
  ['Park', 'park'],
  ['Park', 'park'],
  ['Gardens', 'park'],
  ['Playground', 'park'],
  ['Lake', 'lake'],
  ['School', 'public'],
  ['College', 'public'],
  ['Hospital', 'public'],
] as const;
