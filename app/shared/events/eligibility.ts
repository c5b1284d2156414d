import type { Digit } from '../../../api/common';
import { isGiven } from '../../rules/codes';
import { occupations } from '../fields/person-choices';

/** The word for an occupation's code; anything else is its own word. */
export function occupobjj(code: string): string {
  return occupations.find(({ value }) => value === code)?.text ?? code;
}

export function occuparry(list: string): string {
  return list.split(',').map(occupobjj).join(',');
}

/** The genders that a list names, "All" being each of them. */
export function gendersOf(list: string): string[] {
  return list ? ['Male', 'Female', 'Transgender'].filter((gender) => admits(list, gender)) : [];
}

export function spacedList(list: string | null): string {
  return (list ?? '').replace(/,\s*/g, ', ');
}

/** Whether a comma list lets somebody in; an empty one, or one with "All", lets everybody in. */
export function admits(list: string | null, entry: string | null | undefined): boolean {
  const entries = (list ?? '').replaceAll('"', '').split(/, */).filter(Boolean);
  return !entries.length || entries.includes('All') || entries.includes(entry ?? '');
}

interface Ages {
  elgblagestrt: Digit | null;
  elgblagend: Digit | null;
}

/** The ages that an event is for, if it is for some: they may begin at 0, but don't end there. */
export function ageLimits({ elgblagestrt: from, elgblagend: to }: Ages): Digit[] {
  return isGiven(from) && (from || to) ? [from, to].filter(isGiven) : [];
}

/** Both limits belong to the range. Without a known age nobody passes a limit. */
export function admitsAge(age: number, ages: Ages): boolean {
  const [from, to = Infinity] = ageLimits(ages);
  return from === undefined || (age >= Number(from) && age <= Number(to));
}

/** The groups whose donors are wanted: without a list, the required group alone. */
export function wantedGroups({ elbldgrup, bldgrup }: { elbldgrup: string | null; bldgrup: string }): string {
  return elbldgrup || bldgrup;
}

/** Donors are 18 to 65 years old. */
export function canDonate(groups: string, group: string | null, age: number): boolean {
  return groups.split(/, */).includes(group ?? '') && age >= 18 && age <= 65;
}
