/*
 * Tests the rules for the student criteria: which message a broken limit gives, what is cleared or
 * spread before the criteria go back, and when degrees are offered. Cases start from a fresh
 * record built by `criteria` and name just the fields that matter to them. As `prepareCriteria`
 * changes its argument and returns nothing, the tests look at the record after the call.
 */
import { describe, expect, test } from 'vitest';
import { FilterCriteria } from './filter.records';
import { criteriaChecks, offersDegrees, prepareCriteria } from './student-criteria.rules';

/**
 * One combination of degrees is the default. `chosen` is assigned last, so a case can still set
 * "Dual".
 */
const criteria = (chosen: Partial<FilterCriteria>) =>
  Object.assign(new FilterCriteria(), { seldgr: 'General' }, chosen);
/**
 * The limits count entries, so the content is arbitrary: `degrees(2)` gives "B0" and "B1".
 */
const degrees = (count: number) => Array.from({ length: count }, (_, index) => ({ dgr: `B${index}` }));
const subjects = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ dgrspclztn: `S${index}` }));

const tooManySubjects = 'Maximum 5 Selection allowed in Specialization type';

// An undefined message means that all checks hold. Five entries are the highest number allowed and
// six the first one refused. With six degrees and six subjects, the message about degrees wins,
// because its check comes earlier.
test.each<[string | undefined, Partial<FilterCriteria>]>([
  [undefined, {}],
  ['Please Select Any One Qualification', { hgstdgr: 1, stdntd: degrees(6) }],
  [undefined, { hgstdgr: '1', stdntgrdt: ['UG'], stdntd: degrees(5), stdnts: subjects(5) }],
  ['Maximum 5 Selection allowed in Degree type', { stdntd: degrees(6), stdnts: subjects(6) }],
  [tooManySubjects, { stdnts: subjects(6) }],
  ['Please Select First degree and Second Degree', { seldgr: 'Dual', stdntd1: degrees(6) }],
  [tooManySubjects, { seldgr: 'Dual', stdnts1: subjects(6) }],
  // Left from an earlier search: the form doesn't show these now, so it doesn't check them.
  [undefined, { stdntd1: degrees(6), stdnts1: subjects(6) }],
])('the first broken limit decides the message: %s', (toast, chosen) => {
  expect(criteriaChecks(criteria(chosen)).find(([holds]) => !holds)?.[1]).toBe(toast);
});

describe('before the criteria go back', () => {
  // The values differ from one another and from the new 60, so a leftover shows which field it
  // came from. `dplmper` keeps its 6 throughout, as the rules don't touch it.
  const old = { phdper: 1, pgper: 2, ugper: 3, hscper: 4, sslcper: 5, dplmper: 6 } as const;
  const none = { phdper: '', pgper: '', ugper: '', hscper: '', sslcper: '', dplmper: 6 };

  // With UG and PG, the loop meets PG first and UG last. UG clears the percentage that PG got, so
  // 60 ends at `ugper`, while both years stay. A diploma has no entry among the levels, so alone
  // it leaves the five percentages empty.
  test.each<[string, string[], object]>([
    ['current', ['UG', 'PG'], { ...none, ugper: 60, ugyrpsng: '2026', pgyrpsng: '2026', phdyrpsng: '' }],
    ['current', ['PhD', 'Diploma'], { ...none, phdper: 60, phdyrpsng: '2026', ugyrpsng: '' }],
    ['current', ['Diploma'], none],
    ['overall', ['UG'], { phdper: 60, pgper: 60, ugper: 60, hscper: 60, sslcper: 60, dplmper: 6 }],
    ['', ['UG'], none],
  ])('a percentage of the %s degree over %j is spread over the levels', (stdntpernm, stdntgrdt, spread) => {
    const fltr = criteria({ ...old, stdntpernm, stdntgrdt, stdntper: 60, stdntyop: '2026' });
    prepareCriteria(fltr);
    expect(fltr).toMatchObject(spread);
  });

  test('a single combination drops the others, and without a qualification its percentage', () => {
    const chosen = {
      stdntd1: degrees(1),
      stdnts2: subjects(1),
      stdntpernm: 'overall',
      stdntper: 60,
      prcnttill: '4',
      hgstdgr: 0,
    };
    // `sslcper` is empty here because "overall" is cleared before the percentages are spread. With
    // "Dual" that clearing is skipped, and `sslcper` becomes 60.
    const dropped = { stdntpernm: '', stdntper: '', prcnttill: '', hgstdgr: '', sslcper: '' };
    const single = criteria(chosen);
    prepareCriteria(single);
    expect(single).toMatchObject({ ...dropped, stdntd1: '', stdnts2: '' });
    const dual = criteria({ ...chosen, seldgr: 'Dual' });
    prepareCriteria(dual);
    expect(dual).toMatchObject({ ...chosen, sslcper: 60 });
  });

  // The number of backlogs ends as null for "overall" but as an empty string for "nocurrent", and
  // the two must stay distinct.
  test.each<[string, Partial<FilterCriteria>, Partial<FilterCriteria>]>([
    ['special needs', { stdctg: '1', mgsdsblts: [{ dsblts: 'Low Vision' }] }, { mgsdsblts: '' }],
    ['degrees beside a diploma', { stdntgrdt: ['Diploma'], stdntd: degrees(1) }, { stdntd: [] }],
    ['a number of backlogs', { stdntarnm: 'overall', stdntar: '3' }, { stdntar: null }],
    ['a number of backlogs', { stdntarnm: 'nocurrent', stdntar: '3' }, { stdntar: '' }],
  ])('what the form no longer shows goes: %s', (_, chosen, left) => {
    const fltr = criteria(chosen);
    prepareCriteria(fltr);
    expect(fltr).toMatchObject(left);
  });
});

test('only a diploma alone has no degrees', () => {
  // An empty selection offers degrees as well, since the rule excludes just a selection of exactly
  // one entry that is "Diploma".
  const offered = [[], ['Diploma'], ['UG'], ['Diploma', 'UG']].map((stdntgrdt) =>
    offersDegrees(criteria({ stdntgrdt })),
  );
  expect(offered).toEqual([true, false, true, true]);
});
