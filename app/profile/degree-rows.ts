import type { DegreeRow } from '../../api/college-profile';
import { same } from '../rules/codes';

/** The levels at which a student can add a degree in the profile. */
const levels = ['PhD', 'PG', 'UG', 'Diploma'];

/** The level of each degree, without those of an ITI. */
export function heldLevels(rows: readonly DegreeRow[]): string[] {
  return rows.map(({ dgrgrdt }) => dgrgrdt).filter((level) => levels.includes(level));
}

export function newLevels(rows: readonly DegreeRow[]): string[] {
  const held = heldLevels(rows);
  return levels.filter((level) => !held.includes(level));
}

/** True if the student has a second degree of this level. There can't be a third. */
export function hasSecond(rows: readonly DegreeRow[], level: string): boolean {
  return rows.some(({ dgrgrdt, dldgrck }) => dgrgrdt === level && same(dldgrck, 1));
}

export function degreeHeading({ dgrgrdt, dldgrck, curt_dgrgrdt }: DegreeRow): string {
  const words = [same(dldgrck, 1) && '2nd', dgrgrdt, same(curt_dgrgrdt, 1) && '(Current Degree)', 'Details'];
  return words.filter(Boolean).join(' ');
}

/** The texts for the percentage of a degree. That of the present degree counts up to a semester, `till`. */
export function reachedIn(row: DegreeRow, presentLevel: string): { lines: string[]; till?: string } {
  const { dgrgrdt, dldgrck, prcnt, prcntntrcv, prcnttill } = row;
  const percentage = prcnt ? [`${prcnt} %`] : [];
  const waits = same(prcntntrcv, 1) ? ['Percentage Not Yet Received'] : [];
  if (dgrgrdt !== presentLevel || !same(dldgrck, 0)) return { lines: [...waits, ...percentage] };
  return same(prcntntrcv, 0) ? { lines: percentage, till: prcnttill } : { lines: waits };
}
