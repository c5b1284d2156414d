import type { Digit } from '../../../api/common';
import { isGiven } from '../../rules/codes';
import { occupations } from '../fields/person-choices';

/** The name for the code of an occupation. Any other text stays as it is. */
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

/** The lowest and the highest age for an event; empty if there are no limits. From 0 to 0 means that, too. */
export function ageLimits({ elgblagestrt: from, elgblagend: to }: Ages): Digit[] {
  return isGiven(from) && (Number(from) || Number(to)) ? [from, to].filter(isGiven) : [];
}

/** True if the age is within the limits, or there are none. An unknown age is never within limits. */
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
