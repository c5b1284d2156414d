export interface Place {
  lat: number;
  lng: number;
}

/** What the sample data needs: a clock, ids and a centre. */
export interface Ground {
  /** The least number of records of each kind within ten kilometres of the centre. */
  crowd: number;
  now(): Date;
  /** A new id, which no other record has. */
  id(): string;
  /** The calendar date some days from now, as 2021-05-07. */
  day(ahead: number): string;
  /** A place some kilometres east and north of the centre. */
  place(east: number, north: number): Place;
}

/** The moment some days ago, as the server writes moments. */
export function daysAgo(ground: Ground, days: number): string {
  return new Date(ground.now().getTime() - days * 24 * 3600_000).toISOString();
}

/** The six digits that somebody shows at the door, for an application with this number. */
export function doorCode(id: string): string {
  return String(100_000 + ((Number(id) * 7919) % 900_000));
}
