import type { LoadedAddresses, StudentAddresses, StudentProfile } from '../../api/college-profile';
import type { Digit } from '../../api/common';
import { sentParts } from '../rules/address';
import type { Check } from '../rules/checks';

/** The marks of class 12 and class 10, by the names under which the record holds them. */
export const schools = {
  xll: { prcnt: 'xllprcnt', percent: 'xllpercent', decimal: 'xlldecimal', yrpsng: 'xllyrpsng' },
  x: { prcnt: 'xprcnt', percent: 'percent', decimal: 'decimal', yrpsng: 'xyrpsng' },
} as const;

export type School = (typeof schools)[keyof typeof schools];

type Renamed = 'mgsdsblts' | 'language' | 'course' | keyof LoadedAddresses;

/** The record that a student's profile shows and changes. */
export interface StudentRecord
  extends
    Omit<StudentProfile, Renamed>,
    StudentAddresses,
    // A percentage is typed in two parts.
    Record<School['percent' | 'decimal'], string> {
  emailvalidator: Digit;
  dffrntlyabld: string;
  lng: string;
  courses: string;
  /** The beginning of the name, once it was changed. */
  acronym?: string;
}

/** The parts of percentages, while they are typed. */
const typed = { percent: '', decimal: '', xllpercent: '', xlldecimal: '' };

/** Renames the members of a loaded profile to the names under which they are changed. */
export function studentRecord(profile: StudentProfile & { emailvalidator: Digit }): StudentRecord {
  const { mgsdsblts: dffrntlyabld, language, skllst, course, ...rest } = profile;
  const shown = { lng: listText(language), skllst: listText(skllst), courses: listText(course) };
  return { ...rest, ...loadedAddresses(profile), ...typed, ...shown, dffrntlyabld };
}

/** A stored list as people read it; `words` stand for codes. */
export function listText(list: string | null, words: Readonly<Record<string, string>> = {}): string {
  const entries = (list ?? '').split(',').map((entry) => entry.trim());
  return entries.map((entry) => words[entry] ?? entry).join(', ');
}

/** The members of each address, and the names under which they are loaded. */
const addressNames = (['hm', 'pr'] as const).flatMap((prefix) => [
  { name: `${prefix}addrs`, loaded: `std${prefix}address` } as const,
  ...(['lat', 'lng', ...sentParts] as const).map(
    (name) => ({ name: `${prefix}${name}`, loaded: `std${prefix}${name}` }) as const,
  ),
]);

function loadedAddresses(profile: StudentProfile): StudentAddresses {
  return Object.fromEntries(addressNames.map(({ name, loaded }) => [name, profile[loaded] ?? '']));
}

/** Both addresses as a save carries them. A part that the map left out travels empty. */
export function addressesOf(record: StudentRecord): StudentAddresses {
  return Object.fromEntries(addressNames.map(({ name }) => [name, record[name] ?? '']));
}

export function backlogChecks(record: StudentRecord): Check[] {
  const { hstryrrs, hstrybcklg, crntlrrprsntdg, ttlnmbrrs } = record;
  const cleared = hstryrrs === 'yes';
  return [
    [!!hstryrrs, 'Please answer Whether you Cleared Exams in First Attempt from 10th'],
    [cleared || !!hstrybcklg, 'Please Select In which Qualification you had Backlog(s) '],
    [cleared || !!crntlrrprsntdg, 'Please answer Whether Do you have Backlog in Current Degree?'],
    [cleared || crntlrrprsntdg === 'no' || !!ttlnmbrrs, 'Please choose Total Number of Backlogs'],
  ];
}

/** Empties the answers that another one makes pointless. */
export function settleBacklogs(record: StudentRecord): void {
  const cleared = record.hstryrrs === 'yes';
  if (cleared) record.crntlrrprsntdg = null;
  if (cleared || record.crntlrrprsntdg === 'no') record.ttlnmbrrs = null;
}

/** The two parts of a stored percentage; "0.00" stands for none. */
export function percentParts(prcnt: string | null): { percent: string; decimal: string } | undefined {
  if (!prcnt || prcnt === '0.00') return undefined;
  const [percent, decimal = ''] = prcnt.split('.');
  return { percent, decimal };
}
