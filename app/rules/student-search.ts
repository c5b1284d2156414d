import type { Digit } from '../../api/common';
import type { StudentCriteria } from './student-criteria';

/** What each criterion is called in the records of the pages that open the filter. */
const fieldNames = {
  stdctg: 'stdctg',
  events: 'events',
  srchaddtyp: 'srchaddtyp',
  yrpsng: 'yrpsng',
  stdntgrdt: 'dgrgrdt',
  stdntyop: 'stdntyop',
  stdntd: 'dgr',
  stdntd1: 'dgr1',
  stdntd2: 'dgr2',
  stdnts: 'dgrspz',
  stdnts1: 'dgrspz1',
  stdnts2: 'dgrspz2',
  skllst: 'skllst',
  lngs: 'lngs',
  crs: 'crs',
  sslcper: 'xprcnt',
  hscper: 'xllprcnt',
  dplmper: 'dplmprcnt',
  ugper: 'ugprcnt',
  pgper: 'pgprcnt',
  phdper: 'phdprcnt',
  stdntarnm: 'hstryrrs',
  stdntar: 'crntlrrprsntdg',
  stdntg: 'msgndr',
  ctgry: 'ctgry',
  mgsdsblts: 'mgsdsblts',
  itiyrpsng: 'itiyrpsng',
  dplmyrpsng: 'dplmyrpsng',
  ugyrpsng: 'ugyrpsng',
  pgyrpsng: 'pgyrpsng',
  phdyrpsng: 'phdyrpsng',
  stdntper: 'stdntper',
  stdntpernm: 'stdntpernm',
  prcnttill: 'prcnttill',
  hgstdgr: 'hgstdgr',
} as const satisfies Partial<Record<keyof StudentCriteria, string>>;

type Mapped = keyof typeof fieldNames;

/** The student criteria as the map tab and the request-all page keep and post them. */
export type StudentSearch = { [Own in Mapped as (typeof fieldNames)[Own]]?: StudentCriteria[Own] } & {
  ctg: Digit;
  srchkms?: string;
  seldgr?: string;
  ddgr1?: string;
  ddgr2?: string;
};

/**
 * The criteria of the page that opens the filter, under the filter's names. They are a copy, because only a confirmed
 * filter may change the page's record.
 */
export function criteriaOf(search: StudentSearch): Partial<StudentCriteria> {
  const held = entries.filter(([, theirs]) => search[theirs] !== undefined);
  const copy: Partial<StudentCriteria> = structuredClone(
    Object.fromEntries(held.map(([own, theirs]) => [own, search[theirs]])),
  );
  const hasSecond = !!(copy.stdntd1?.length || copy.stdnts1?.length);
  const seldgr = search.seldgr || (hasSecond ? 'Dual' : 'General');
  return { ...copy, events: 'std', stdntd: copy.stdntd || [], seldgr };
}

/**
 * Copies the criteria of a confirmed filter into the record of the page that opened it, but not radius, mode and number
 * of combinations.
 */
export function takeCriteria(search: StudentSearch, reply: StudentCriteria): void {
  Object.assign(search, Object.fromEntries(entries.map(([own, theirs]) => [theirs, reply[own]])));
  // These two are sent only until criteria have been chosen.
  delete search.ddgr1;
  delete search.ddgr2;
}

/**
 * The criteria of a search without its place, because a broadcast goes to colleges that are found already. Criteria
 * that the search lacks are undefined.
 */
export function studentCriteria(search: Partial<Record<string, unknown>>): Record<string, unknown> {
  const names = [...Object.values(fieldNames), 'ddgr1', 'ddgr2', 'dgrtyp', 'seldgr'];
  return Object.fromEntries(names.map((name) => [name, search[name]]));
}

/** The years of passing on offer: last year and the five that follow it. Students of earlier years have left. */
export function passingYears(now: Date): number[] {
  return Array.from({ length: 6 }, (_, index) => now.getFullYear() - 1 + index);
}

const entries = Object.entries(fieldNames) as [Mapped, (typeof fieldNames)[Mapped]][];
