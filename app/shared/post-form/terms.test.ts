/*
 * Tests how the terms of an event react to the form and what is finally sent. Some cases change a
 * record in place, through a discount, a tapped option or a moved event; the others pass it to
 * `tidied` and look at the copy. Each case starts from the same untouched record and overrides
 * only the members it is about.
 */
import { expect, test } from 'vitest';
import type { NewTerms } from '../../../api/terms';
import { applyDiscount, clearLateDays, noTerms, seatSum, switchPayment, tidied } from './terms';

const untouched = { ...noTerms(), pymntmdnw: '0', pymntmdnwaap: '0', pymntmdvnt: '0', prrgs: '' as const };
const terms = (given: Partial<NewTerms>): NewTerms => ({ ...untouched, ...given });
/**
 * A paid event with three classes. The amounts already contain the 10 percent discount: 300 gives
 * 270, 500 gives 450, 900 gives 810. The fixed discount of 70 is left over from the other kind, so
 * it must not be sent.
 */
const concert: Partial<NewTerms> = {
  pdvnt: 1,
  prcclss: '3',
  ...{ tcktnm: 'Balcony', nosts: 10, stamt: '300', erlybrdst: 4, totalvalue: 270 },
  ...{ tcktnm2: 'Hall', nosts2: 20, stamt2: '500', erlybrdst2: 5, totalvalue2: 450 },
  ...{ tcktnm3: 'Sofa', nosts3: 30, stamt3: '900', erlybrdst3: 6, totalvalue3: 810 },
  ovrllnosts: 60,
  erlybrdffr: 1,
  ffrtyp: 'seat',
  dscnttyp: 'prcntg',
  dscntprcntg: '10',
  dscntprz: '70',
  vntaccno: '123456789',
};

// An empty percentage counts as 0, so 500 stays 500. A price that isn't a number empties the
// amount.
test.each<[Partial<NewTerms>, number | string]>([
  [{ stamt: '333', dscnttyp: 'prcntg', dscntprcntg: '10' }, 299.7],
  // To the paisa, and not 669.3299999999999.
  [{ stamt: '999', dscnttyp: 'prcntg', dscntprcntg: '33' }, 669.33],
  [{ stamt: '400', dscnttyp: 'prz', dscntprz: '500' }, -100],
  [{ stamt: '500', dscnttyp: 'prcntg', dscntprcntg: '' }, 500],
  [{ stamt: '5a', dscnttyp: 'prz', dscntprz: '50' }, ''],
  // Without a price or a kind of discount, the old amount stays.
  [{ stamt: '', dscnttyp: 'prz', dscntprz: '50' }, '99'],
  [{ stamt: '500', dscnttyp: '' }, '99'],
])('%j costs %s', (given, amount) => {
  // The second class has a price too, but only class 1 is passed on, so its 88 must stay.
  const record = terms({ totalvalue: '99', totalvalue2: '88', stamt2: '100', ...given });
  applyDiscount(record, [1]);
  expect(record).toMatchObject({ totalvalue: amount, totalvalue2: '88' });
});

test('an untouched event is free, and its flags are texts', () => {
  // A free event has no used classes, so the sum of the seats falls back to the first number, 40.
  const sent = tidied(terms({ nosts: 40, prrgs: 'No', prrdt: '' }));
  expect(sent).toMatchObject({ pdvnt: '0', autoapprv: '0', pymntmd: '0', ovrllnosts: 0, ovralladded: 40 });
  expect(sent).toMatchObject({ prcclss: '', totalvalue: '', prrdt: null, nosts2: null, vntaccno: null });
});

test('only what the form shows of a paid event counts', () => {
  const three = terms(concert);
  expect(seatSum(three)).toBe(60);
  // The offer is limited by seats and not by date, so its last day is null, while the seats of the
  // offer stay.
  expect(tidied(three)).toMatchObject({
    ...{ ovralladded: 60, tcktnm3: 'Sofa', totalvalue3: 810, erlybrdst3: 6 },
    ...{ erlybrddt: null, dscntprcntg: '10', dscntprz: null },
  });
  // With two classes, the third is emptied and no longer counted: 10 + 20 = 30.
  expect(tidied({ ...three, prcclss: '2' })).toMatchObject({
    ...{ ovralladded: 30, nosts2: 20, totalvalue2: 450 },
    ...{ tcktnm3: '', nosts3: '', stamt3: '', erlybrdst3: '', totalvalue3: '' },
  });
  // A single class has no name field in the form, so its name is emptied.
  expect(tidied({ ...three, prcclss: '1' })).toMatchObject({ tcktnm: '', nosts: 10, ovralladded: 10 });
  // Without an offer, the discounted prices are still sent, but nobody gets them.
  const without = tidied({ ...three, erlybrdffr: 0 });
  expect(without).toMatchObject({ totalvalue: 270, ffrtyp: null, erlybrdst: null, dscntprcntg: null });
});

test('a free event sends its seats and no price, and keeps what was typed', () => {
  const typed = terms({ ...concert, pdvnt: 0, pymntmdvnt: 1, pymntmdnwaap: 1, pydt: '2021-05-01' });
  // A deep copy to compare with at the end: `tidied` must leave the form's own record alone, or
  // the user would lose what was typed.
  const before = structuredClone(typed);
  const free = tidied(typed);
  expect(free).toMatchObject({ nosts: 10, ovralladded: 10, ovrllnosts: 60, totalvalue: 270, pydt: '' });
  expect(free).toMatchObject({ pymntmd: '0', pymntmdvnt: 0, pymntmdnwaap: 0, erlybrdffr: 0 });
  expect(free).toMatchObject({ nosts2: null, stamt: null, tcktnm: null, ffrtyp: null, vntaccno: null });
  expect(typed).toEqual(before);
});

// Here 1 means before the event, 2 at the event and 3 either. If no visible box is ticked, the old
// code stays, which is the text '0'.
test.each<[Partial<NewTerms>, number | string]>([
  [{ autoapprv: 1, pymntmdnw: 1 }, 1],
  [{ autoapprv: '0', pymntmdnwaap: 1 }, 1],
  [{ pymntmdvnt: 1 }, 2],
  [{ autoapprv: 1, pymntmdnw: 1, pymntmdvnt: 1 }, 3],
  // A box that was ticked under the other kind of approval is hidden now.
  [{ autoapprv: 0, pymntmdnw: 1, pymntmdvnt: 1 }, 2],
  [{ autoapprv: 1, pymntmdnwaap: 1 }, '0'],
])('paying by %j is policy %i', (given, policy) => {
  expect(tidied(terms({ pdvnt: 1, ...given })).pymntmd).toBe(policy);
});

// The given members are the state before the tap, which then toggles one of them. Turning
// automatic approval off in the first case makes the other box for paying before the event count.
// Where payment at the event is possible as well, registration stays at No.
test.each<[Partial<NewTerms>, Parameters<typeof switchPayment>[1], string]>([
  [{ pymntmdnwaap: 1, autoapprv: 1 }, 'autoapprv', 'Yes'],
  [{ pymntmdnw: 1 }, 'autoapprv', 'Yes'],
  [{ autoapprv: 1 }, 'pymntmdnw', 'Yes'],
  [{}, 'pymntmdnwaap', 'Yes'],
  [{ pymntmdnwaap: 1, pymntmdvnt: 1 }, 'pymntmdvnt', 'Yes'],
  [{ pymntmdvnt: 1 }, 'pymntmdnwaap', 'No'],
  [{ pymntmdnwaap: 1 }, 'pymntmdnwaap', 'No'],
  [{}, 'autoapprv', 'No'],
  [{}, 'pymntmdvnt', 'No'],
])('with %j, a tap on %s leaves prior registration at %s', (given, name, registration) => {
  const record = terms({ pdvnt: 1, prrgs: 'No', ...given });
  switchPayment(record, name);
  expect(record.prrgs).toBe(registration);
});

test('an event that moves forward leaves no day to pay or register behind it', () => {
  const record = terms({ pydt: '2021-05-04', prrdt: '2021-05-03', erlybrddt: '2021-05-05' });
  // Paying and registering are limited by the first day, the offer by the last. A day equal to its
  // limit stays, so only the day to pay is cleared here.
  clearLateDays(record, '2021-05-03', '2021-05-05');
  expect(record).toMatchObject({ pydt: '', prrdt: '2021-05-03', erlybrddt: '2021-05-05' });
  clearLateDays(record, '2021-05-02', '2021-05-04');
  expect(record).toMatchObject({ prrdt: '', erlybrddt: '' });
});
