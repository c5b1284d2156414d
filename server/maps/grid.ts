import type { Place } from './cities';

/**
 * A point of the flat world that the map tiles show, counted in quarters: the ground between four main roads,
 * a little over one kilometre wide. One quarter fills one tile at zoom 15.
 */
export interface Spot {
  x: number;
  y: number;
}

const quarters = 2 ** 15;

export function toSpot({ lat, lng }: Place): Spot {
  const sine = Math.sin((lat * Math.PI) / 180);
  return {
    x: quarters * (lng / 360 + 0.5),
    y: quarters * (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)),
  };
}

export function toPlace({ x, y }: Spot): Place {
  return {
    lat: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / quarters))) * 180) / Math.PI,
    lng: (x / quarters - 0.5) * 360,
  };
}

/** A number from 0 to 1 that looks random and is always the same for the same seeds. */
export function chance(...seeds: number[]): number {
  let mixed = 0x9e3779b9;
  for (const seed of seeds) {
    mixed = Math.imul(mixed ^ seed, 0x85ebca6b);
    mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35);
    mixed ^= mixed >>> 16;
  }
  return (mixed >>> 0) / 2 ** 32;
}

/** The remainder that is never negative, so that patterns go on west and north of the first quarter. */
export function modulo(value: number, divisor: number): number {
  return ((value % divisor) + divisor) % divisor;
}

/** The crossing of two main roads. Long waves bend the roads, and each crossing is a little out of line. */
export function crossing(i: number, j: number): Spot {
  return {
    x:
      i + 0.8 * Math.sin(j * 0.37 + 2 * Math.sin(i * 0.11)) + 9 * Math.sin(j * 0.023) + 0.2 * chance(i, j, 1),
    y:
      j + 0.8 * Math.sin(i * 0.33 + 2 * Math.sin(j * 0.13)) + 9 * Math.sin(i * 0.019) + 0.2 * chance(i, j, 2),
  };
}

/** The numbers of the quarter around a spot, found by stepping over the roads between. */
export function quarterAt(spot: Spot): [i: number, j: number] {
  let i = Math.floor(spot.x);
  let j = Math.floor(spot.y);
  for (;;) {
    const [a, b, c, d] = cornersOf(i, j);
    if (turn(a, b, spot) < 0) j--;
    else if (turn(c, d, spot) < 0) j++;
    else if (turn(b, c, spot) < 0) i++;
    else if (turn(d, a, spot) < 0) i--;
    else return [i, j];
  }
}

/** The quarters that lie in a square, or not farther from it than the margin. */
export function quartersIn(x: number, y: number, side: number, margin: number): [i: number, j: number][] {
  const [west, east, north, south] = [x - margin, x + side + margin, y - margin, y + side + margin];
  const parts = [0, 0.25, 0.5, 0.75, 1];
  const found = parts.flatMap((part) =>
    parts.map((other) => quarterAt({ x: west + (east - west) * part, y: north + (south - north) * other })),
  );
  const [is, js] = [found.map(([i]) => i), found.map(([, j]) => j)];
  const result: [number, number][] = [];
  // The roads bend, so a corner of one more quarter may reach in on every side.
  for (let j = Math.min(...js) - 1; j <= Math.max(...js) + 1; j++) {
    for (let i = Math.min(...is) - 1; i <= Math.max(...is) + 1; i++) {
      const corners = cornersOf(i, j);
      const [xs, ys] = [corners.map((corner) => corner.x), corners.map((corner) => corner.y)];
      const beside = Math.min(...xs) > east || Math.max(...xs) < west;
      if (!beside && Math.min(...ys) < south && Math.max(...ys) > north) result.push([i, j]);
    }
  }
  return result;
}

export type Corners = [Spot, Spot, Spot, Spot];

/** Clockwise from the north-west. */
export function cornersOf(i: number, j: number): Corners {
  return [crossing(i, j), crossing(i + 1, j), crossing(i + 1, j + 1), crossing(i, j + 1)];
}

/** Above zero where the spot lies to the right of the way from one to the other. */
export function turn(from: Spot, to: Spot, spot: Spot): number {
  return (to.x - from.x) * (spot.y - from.y) - (to.y - from.y) * (spot.x - from.x);
}

export function between(from: Spot, to: Spot, part: number): Spot {
  return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
}

export function length(from: Spot, to: Spot): number {
  return Math.hypot(to.x - from.x, to.y - from.y);
}
