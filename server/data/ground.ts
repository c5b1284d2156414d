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
