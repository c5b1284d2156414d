import type { Digit } from '../../api/common';

const occupations: Record<string, string> = {
  emp: 'Employed',
  std: 'Student',
  semp: 'Self-Employed',
  ntwrk: 'Not-Working',
};

/** The word for an occupation's code; anything else is its own word. */
export function occupobjj(code: string): string {
  return occupations[code] ?? code;
}

export function occuparry(list: string): string {
  return list.split(',').map(occupobjj).join(',');
}

export function genders(list: string): string[] {
  const entries = list.split(',');
  return ['Male', 'Female', 'Transgender'].filter(
    (gender) => entries.includes(gender) || entries.includes('All'),
  );
}

/** Whether a comma list lets somebody in; an empty one, or one with "All", lets everybody in. */
export function admits(list: string | null, entry: string | null | undefined): boolean {
  const entries = (list ?? '').replaceAll('"', '').split(',').filter(Boolean);
  return !entries.length || entries.includes('All') || entries.includes(entry ?? '');
}

/** Both limits belong to the range. Without a known age nobody passes a limit. */
export function admitsAge(age: number, from: Digit | null, to: Digit | null): boolean {
  if (from === null || from === '') return true;
  return age >= Number(from) && (to === null || to === '' || age <= Number(to));
}
