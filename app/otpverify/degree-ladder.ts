/**
 * One degree that the registration asks for: first the student's present level, then each level below, with at most two
 * degrees of each.
 */
export interface Rung {
  /** "PhD", "PG", "UG", "Diploma" or "ITI"; empty until the student has told. */
  qualification: string;
  /** True for the second degree of the level. */
  dgr2chk: boolean;
}

const below: Record<string, string> = { PhD: 'PG', PG: 'UG', UG: 'Diploma' };

/**
 * The step after a degree, whether it was saved or skipped. After the last degree comes the school, except for students
 * of an ITI.
 */
export function nextRung({ qualification, dgr2chk }: Rung, another: boolean): Rung | 'school' | 'end' {
  if (another && !dgr2chk) return { qualification, dgr2chk: true };
  if (below[qualification]) return { qualification: below[qualification], dgr2chk: false };
  return qualification === 'ITI' ? 'end' : 'school';
}
