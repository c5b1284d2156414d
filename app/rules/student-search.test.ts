/*
 * Checks how student criteria pass between an opener's record and the filter, in both directions,
 * and which years of passing are on offer. `criteriaOf` supplies the filter's start, and
 * `takeCriteria` writes a reply back into the opener. The record comes from a function, so a test
 * can change its own and compare it with a fresh one.
 */
import { expect, test } from 'vitest';
import { StudentCriteria } from './student-criteria';
import { type StudentSearch, criteriaOf, passingYears, takeCriteria } from './student-search';

/** The record as an officer's map tab holds it after a search for two kinds of degrees. */
const search = (): StudentSearch => ({
  ctg: '2',
  srchkms: '20',
  stdctg: '2',
  events: '',
  srchaddtyp: 'CA',
  yrpsng: [2025, 2026],
  dgrgrdt: ['UG', 'PG'],
  dgr: [{ dgr: 'B.E.' }],
  dgr1: [{ dgr: 'MBA' }],
  dgrspz: [{ dgrspclztn: 'Civil Engineering' }],
  dgrspz1: [{ dgrspclztn: 'Finance' }],
  xprcnt: 60,
  xllprcnt: 61,
  dplmprcnt: 62,
  ugprcnt: 63,
  pgprcnt: 64,
  phdprcnt: 65,
  hstryrrs: 'current',
  crntlrrprsntdg: '3',
  msgndr: ['Female'],
  ddgr1: '',
  ddgr2: '',
});

test("the filter starts with the opener's criteria under its own names", () => {
  // The empty `events` turns into 'std'. `ddgr1` and `ddgr2` have no entry in the table of names,
  // so they don't reach the filter.
  expect(criteriaOf(search())).toEqual({
    stdctg: '2',
    events: 'std',
    srchaddtyp: 'CA',
    yrpsng: [2025, 2026],
    stdntgrdt: ['UG', 'PG'],
    stdntd: [{ dgr: 'B.E.' }],
    stdntd1: [{ dgr: 'MBA' }],
    stdnts: [{ dgrspclztn: 'Civil Engineering' }],
    stdnts1: [{ dgrspclztn: 'Finance' }],
    sslcper: 60,
    hscper: 61,
    dplmper: 62,
    ugper: 63,
    pgper: 64,
    phdper: 65,
    stdntarnm: 'current',
    stdntar: '3',
    stdntg: ['Female'],
    seldgr: 'Dual',
  });
  // Both second lists have to be empty: a single entry in either would still give 'Dual'.
  const single = { ...search(), dgr1: '' as const, dgrspz1: '' as const };
  expect(criteriaOf(single)).toMatchObject({ seldgr: 'General' });
});

test("a change in the filter leaves the opener's lists as they are", () => {
  const opener = search();
  const criteria = criteriaOf(opener);
  (criteria.yrpsng as number[]).push(2030);
  // This changes an object inside a list, so copying just the lists would not be enough to protect
  // the opener.
  (criteria.stdntd as { dgr: string }[])[0].dgr = 'B.A.';
  expect(opener).toEqual(search());
});

test('a reply comes back under the names of the opener, which keeps its mode and radius', () => {
  const opener = search();
  const reply = Object.assign(new StudentCriteria(), criteriaOf(opener), {
    ctg: 1,
    srchkms: '50',
    seldgr: 'Dual',
    stdntgrdt: ['PhD'],
    stdntd1: '',
    sslcper: 70,
    stdntarnm: 'overall',
    stdntar: null,
    crs: [{ Value: 'AutoCAD' }],
  });
  takeCriteria(opener, reply);
  // `ctg` and `srchkms` differ in the reply but aren't in the table of names, so '2' and '20'
  // stay. The null and the empty text do overwrite what the opener held.
  expect(opener).toMatchObject({
    ctg: '2',
    srchkms: '20',
    dgrgrdt: ['PhD'],
    dgr: [{ dgr: 'B.E.' }],
    dgr1: '',
    xprcnt: 70,
    phdprcnt: 65,
    hstryrrs: 'overall',
    crntlrrprsntdg: null,
    crs: [{ Value: 'AutoCAD' }],
  });
  expect(opener).not.toHaveProperty('seldgr');
  // `toMatchObject` ignores surplus members, so the removal needs a check of its own.
  expect(opener).not.toHaveProperty('ddgr1');
});

test('years of passing start with last year', () => {
  expect(passingYears(new Date(2026, 0, 1))).toEqual([2025, 2026, 2027, 2028, 2029, 2030]);
});
