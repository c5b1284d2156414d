import { type Landmark, landmarkAt, namesakes } from './areas';
import { between, chance, type Corners, cornersOf, crossing, length, modulo, type Spot, turn } from './grid';

export interface Street {
  name: string;
  from: Spot;
  to: Spot;
  /** 0 for a trunk road, 1 for a main road, more for the ever smaller streets between them. */
  rank: number;
  /** The first house number of this stretch. */
  first: number;
  river?: boolean;
}

type Sides = [Street, Street, Street, Street];

export interface Block {
  corners: Corners;
  /** The streets along it, the first one between the first two corners. */
  sides: Sides;
  /** A number from 0 to 1 that looks random, and is always the same for this block. */
  seed: number;
  landmark?: Landmark;
}

export interface Quarter {
  /** The main roads around it, clockwise from the northern one. */
  roads: Sides;
  streets: Street[];
  blocks: Block[];
}

const endings = [
  'Street',
  'Road',
  'Lane',
  'Avenue',
  'Cross Street',
  'Link Road',
  '1st Street',
  '2nd Street',
  '3rd Street',
  '4th Street',
  '5th Street',
  'Cross Road',
  'Walk',
];
/** The width of one house, and how far its door is from the middle of the street. */
const house = 0.02;
const door = 0.012;
/** The house numbers set aside for one stretch of a street, more than any has. */
const numbers = 150;

/** A quarter with its streets. Fewer cuts leave out the smaller ones, and take less time. */
export function quarter(i: number, j: number, cuts = 7): Quarter {
  const roads: Sides = [road(i, j, false), road(i + 1, j, true), road(i, j + 1, false), road(i, j, true)];
  const streets: Street[] = [];
  const blocks: Block[] = [];
  const landmark = landmarkAt(i, j);
  // Parks and lakes may take up a quarter of the ground, anything else is as small as a few blocks.
  const whole = Math.floor(
    2 ** (landmark.use === 'public' ? 4 + chance(i, j, 3) : 2.5 + 2.5 * chance(i, j, 3)),
  );

  // Each cut lays a street across the longer sides; the halves of cut 1 are 2 and 3, theirs 4 to 7, and so on.
  const divide = ([a, b, c, d]: Corners, [ab, bc, cd, da]: Sides, cut: number): void => {
    if (length(a, b) + length(c, d) < length(b, c) + length(d, a)) {
      return divide([b, c, d, a], [bc, cd, da, ab], cut);
    }
    const seed = chance(i, j, cut);
    if (cut === whole || cut >= 2 ** cuts) {
      const block: Block = { corners: [a, b, c, d], sides: [ab, bc, cd, da], seed };
      if (cut === whole) block.landmark = landmark;
      blocks.push(block);
      return;
    }
    const part = 0.42 + 0.16 * seed;
    const from = between(a, b, part);
    const to = between(d, c, part + 0.06 * (chance(i, j, cut, 4) - 0.5));
    const rank = 2 + Math.floor(Math.log2(cut) / 2);
    const street: Street = { name: streetName(i, j, cut), from, to, rank, first: 1 };
    streets.push(street);
    divide([a, from, to, d], [ab, street, cd, da], 2 * cut);
    divide([from, b, c, to], [ab, bc, cd, street], 2 * cut + 1);
  };
  divide(cornersOf(i, j), roads, 1);
  return { roads, streets, blocks };
}

/** No two streets in the four quarters of an area share a name: there are more names than numbers here. */
function streetName(i: number, j: number, cut: number): string {
  const number = 4 * cut + 2 * (i & 1) + (j & 1) + 7 * (i >> 1) + 11 * (j >> 1);
  return `${namesakes[modulo(number, namesakes.length)]} ${endings[modulo(number, endings.length)]}`;
}

/** The stretch of a main road that runs east or south from a crossing; a few of the former are rivers. */
function road(i: number, j: number, south: boolean): Street {
  const [line, along] = south ? [i, j] : [j, i];
  const river = !south && modulo(line, 16) === 6;
  const name = namesakes[modulo(5 * line + 3 * (along >> 3) + (south ? 20 : 0), namesakes.length)];
  return {
    name: `${name} ${river ? 'River' : south ? 'High Road' : 'Main Road'}`,
    from: crossing(i, j),
    to: south ? crossing(i, j + 1) : crossing(i + 1, j),
    rank: line % 4 ? 1 : 0,
    first: 1 + numbers * modulo(along, 8),
    river,
  };
}

export function blockAt(spot: Spot, { blocks }: Quarter): Block {
  const outside = ({ corners }: Block) =>
    Math.max(...corners.map((corner, side) => -turn(corner, corners[(side + 1) % 4], spot)));
  return blocks.reduce((best, block) => (outside(block) < outside(best) ? block : best));
}

export function nearestStreet(spot: Spot, { corners, sides }: Block): Street {
  const away = (side: number) => {
    const [from, to] = [corners[side], corners[(side + 1) % 4]];
    return sides[side].river ? Infinity : turn(from, to, spot) / length(from, to);
  };
  return sides[[0, 1, 2, 3].reduce((best, side) => (away(side) < away(best) ? side : best))];
}

/** The number of the house at a spot: odd ones on the right side of the street, even ones on the left. */
export function numberAt({ x, y }: Spot, { from, to, first }: Street): number {
  const size = length(from, to);
  const along = ((x - from.x) * (to.x - from.x) + (y - from.y) * (to.y - from.y)) / size;
  const last = Math.floor(size / house) - 1;
  const count = Math.max(0, Math.min(last, Math.floor(along / house)));
  return first + 2 * count + (turn(from, to, { x, y }) > 0 ? 0 : 1);
}

export function houseAt(number: number, { from, to, first }: Street): Spot {
  const size = length(from, to);
  const { x, y } = between(from, to, (Math.floor((number - first) / 2) + 0.5) * (house / size));
  const side = (number - first) % 2 ? -door : door;
  return { x: x - (side * (to.y - from.y)) / size, y: y + (side * (to.x - from.x)) / size };
}

export function hasNumber(number: number, { first }: Street): boolean {
  return number >= first && number < first + numbers;
}
