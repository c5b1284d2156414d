export interface Place {
  lat: number;
  lng: number;
}

/** What the sample data stands on: a clock and a map. */
export interface Ground {
  /** At least as many of each kind lie within ten kilometres of the centre. */
  crowd: number;
  now(): Date;
  /** A number that nothing else has. */
  id(): string;
  /** The calendar date some days from now, as 2021-05-07. */
  day(ahead: number): string;
  /** A place some kilometres east and north of the centre. */
  place(east: number, north: number): Place;
}

/** A moment of the past, as the server writes moments. */
export function daysAgo(ground: Ground, days: number): string {
  return new Date(ground.now().getTime() - days * 24 * 3600_000).toISOString();
}

/** The six digits that somebody shows at the door, for an application with this number. */
export function doorCode(id: string): string {
  return String(100_000 + ((Number(id) * 7919) % 900_000));
}
