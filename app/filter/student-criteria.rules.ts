import type { Check } from '../rules/checks';
import { isOneOf, same, studentKindCodes } from '../rules/codes';
import type { StudentCriteria } from '../rules/student-criteria';

const levels = [
  ['PhD', 'phdper', 'phdyrpsng'],
  ['PG', 'pgper', 'pgyrpsng'],
  ['UG', 'ugper', 'ugyrpsng'],
] as const;

export function asksNeeds({ stdctg }: StudentCriteria): boolean {
  return isOneOf(stdctg, [studentKindCodes.differentlyAbled, studentKindCodes.transgender]);
}

/** A diploma has no degrees to choose from. */
export function offersDegrees({ stdntgrdt }: StudentCriteria): boolean {
  return stdntgrdt.length !== 1 || stdntgrdt[0] !== 'Diploma';
}

export function isDual({ seldgr }: StudentCriteria): boolean {
  return seldgr === 'Dual';
}

export function criteriaChecks(fltr: StudentCriteria): Check[] {
  const dual = isDual(fltr);
  return [
    [!same(fltr.hgstdgr, 1) || !!fltr.stdntgrdt.length, 'Please Select Any One Qualification'],
    [fltr.stdntd.length <= 5, 'Maximum 5 Selection allowed in Degree type'],
    [fltr.stdnts.length <= 5, 'Maximum 5 Selection allowed in Specialization type'],
    [!dual || fltr.stdntd1.length <= 5, 'Please Select First degree and Second Degree'],
    [!dual || fltr.stdnts1.length <= 5, 'Maximum 5 Selection allowed in Specialization type'],
  ];
}

/** Clears the criteria that don't apply to the other choices, and copies the percentage to the levels that need it. */
export function prepareCriteria(fltr: StudentCriteria): void {
  if (!asksNeeds(fltr)) fltr.mgsdsblts = '';
  if (!offersDegrees(fltr)) fltr.stdntd = [];
  if (!isDual(fltr)) {
    Object.assign(fltr, { stdntd1: '', stdntd2: '', stdnts1: '', stdnts2: '' });
    if (!fltr.stdntgrdt.length)
      Object.assign(fltr, { stdntpernm: '', stdntper: '', prcnttill: '', hgstdgr: '' });
  }
  const none = { phdper: '', pgper: '', ugper: '', hscper: '', sslcper: '' } as const;
  // Clears the percentages of an earlier search, which the user may have removed.
  Object.assign(fltr, none);
  if (fltr.stdntpernm === 'current') {
    for (const [level, percentage, year] of levels) {
      if (!fltr.stdntgrdt.includes(level)) continue;
      // Each chosen level gets the year. The percentage goes to the lowest one only, so it is removed from the others.
      Object.assign(fltr, none, { [percentage]: fltr.stdntper, [year]: fltr.stdntyop });
    }
  } else if (fltr.stdntpernm === 'overall') {
    for (const percentage of Object.keys(none)) Object.assign(fltr, { [percentage]: fltr.stdntper });
  }
  if (fltr.stdntarnm === 'overall') fltr.stdntar = null;
  else if (fltr.stdntarnm !== 'current') fltr.stdntar = '';
}
