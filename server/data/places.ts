import type { Ground, Place } from './ground';

/** The distance between the centre and the farthest sample data, in kilometres. */
export const farthest = 48;

/**
 * Places spread evenly around the middle of the sample data: the first `near` of them within nine kilometres,
 * the others beyond. No two kinds of things share their places when they start from different numbers.
 */
export function places(ground: Ground, start: number, near: number, far: number): Place[] {
  const count = Math.max(near, ground.crowd);
  return Array.from({ length: count + far }, (_, index) => {
    // Multiples of these two numbers fill a square evenly at every length of the list.
    const [across, along] = [0.7548776662, 0.569840291].map((step) => (start + index * step) % 1);
    const away = index < count ? 0.8 + 8.2 * Math.sqrt(across) : 10.5 + (farthest - 10.5) * across;
    return ground.place(away * Math.cos(along * 2 * Math.PI), away * Math.sin(along * 2 * Math.PI));
  });
}

const streets = [
  'Gandhi Street',
  'Station Road',
  'Temple Street',
  'Nehru Road',
  'Market Road',
  'Lake View Road',
  'Second Main Road',
  'Kamaraj Salai',
  'School Street',
  'Raja Street',
  'Bazaar Street',
];

const areas = [
  'Anna Nagar',
  'Gandhi Nagar',
  'Shanthi Colony',
  'Kalyan Nagar',
  'Railway Colony',
  'Lakshmipuram',
  'Indira Nagar',
];

export function address(index: number): string {
  return `${1 + ((index * 37) % 240)}, ${streets[index % streets.length]}, ${area(index)}`;
}

export function area(index: number): string {
  return areas[index % areas.length];
}

/** A name from the list. Once all names are used they repeat, with an area. */
export function nameOf(names: readonly string[], index: number): string {
  const name = names[index % names.length];
  return index < names.length ? name : `${name}, ${area(index)}`;
}
