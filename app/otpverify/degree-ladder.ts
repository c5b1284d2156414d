/** A student gives one degree after the other, from the present one down, at most two of each level. */
export interface Rung {
  /** "PhD", "PG", "UG", "Diploma" or "ITI"; empty until the student has told. */
  qualification: string;
  /** The second degree of the level. */
  dgr2chk: boolean;
}

const below: Record<string, string> = { PhD: 'PG', PG: 'UG', UG: 'Diploma' };

/** What follows a degree, given or skipped. Below the degrees lies the school, except for students of an ITI. */
export function nextRung({ qualification, dgr2chk }: Rung, another: boolean): Rung | 'school' | 'end' {
  if (another && !dgr2chk) return { qualification, dgr2chk: true };
  if (below[qualification]) return { qualification: below[qualification], dgr2chk: false };
  return qualification === 'ITI' ? 'end' : 'school';
}
