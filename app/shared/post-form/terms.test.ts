import { expect, test } from 'vitest';
import type { PostTerms } from '../../../api/terms';
import { afterDiscount, keepDaysBefore, noTerms, seatSum, switchPayment, tidied } from './terms';

const terms = (given: Partial<PostTerms>): PostTerms => ({ ...noTerms(), ...given });
const offer = { pdvnt: 1, prcclss: '2', erlybrdffr: '1', stamt2: '100' };
const concert: Partial<PostTerms> = {
  ...offer,
  prcclss: '3',
  tcktnm: 'Balcony',
  nosts: 10,
  stamt: '300',
  erlybrdst: 4,
  tcktnm2: 'Hall',
  nosts2: 20,
  stamt2: '500',
  erlybrdst2: 5,
  tcktnm3: 'Sofa',
  nosts3: 30,
  stamt3: '900',
  erlybrdst3: 6,
  ovrllnosts: 60,
  ffrtyp: 'seat',
  dscnttyp: 'prcntg',
  dscntprcntg: '10',
  dscntprz: '70',
  vntaccno: '123456789',
};

test.each<[Partial<PostTerms>, number | undefined, number | undefined]>([
  [{ stamt: '333', dscnttyp: 'prcntg', dscntprcntg: '10' }, 299.7, 299],
  // To the paisa, and not 669.3299999999999.
  [{ stamt: '999', dscnttyp: 'prcntg', dscntprcntg: '33' }, 669.33, 669],
  [{ stamt: '400', dscnttyp: 'prz', dscntprz: '500' }, -100, -100],
  [{ stamt: '500', dscnttyp: 'prcntg', dscntprcntg: '' }, 500, 500],
  [{ stamt: '', dscnttyp: 'prz', dscntprz: '50' }, undefined, undefined],
  [{ stamt: '5a', dscnttyp: 'prz', dscntprz: '50' }, undefined, undefined],
  [{ stamt: '500', dscnttyp: '' }, undefined, undefined],
  [{ stamt: '500', dscnttyp: 'prz', dscntprz: '50', erlybrdffr: 0 }, undefined, undefined],
])('%j costs %s, and %s in whole rupees', (given, amount, whole) => {
  expect(afterDiscount(terms({ ...offer, ...given }), 1)).toBe(amount);
  expect(afterDiscount(terms({ ...offer, ...given }), 1, true)).toBe(whole);
});

test('only the chosen number of classes counts and is sent', () => {
  const three = terms(concert);
  expect(seatSum(three)).toBe(60);
  expect(tidied(three)).toMatchObject({
    ...{ ovralladded: 60, tcktnm3: 'Sofa', totalvalue: 270, totalvalue2: 450, totalvalue3: 810 },
    ...{ erlybrdst3: 6, erlybrddt: null, dscntprcntg: '10', dscntprz: null },
  });

  const two = tidied({ ...three, prcclss: '2' });
  expect(two).toMatchObject({ ovralladded: 30, nosts2: 20, totalvalue2: 450 });
  expect(two).toMatchObject({
    tcktnm3: null,
    nosts3: null,
    stamt3: null,
    erlybrdst3: null,
    totalvalue3: null,
  });

  expect(tidied({ ...three, prcclss: '1' })).toMatchObject({ tcktnm: null, nosts: 10, ovralladded: 10 });
  expect(tidied({ ...three, prcclss: '1' }, true)).toMatchObject({ tcktnm: 'Balcony', tcktnm2: null });
});

test('the kind of discount decides the price, whatever was typed for the other', () => {
  const byPrice = tidied(terms({ ...concert, dscnttyp: 'prz' }));
  expect(byPrice).toMatchObject({ totalvalue: 230, totalvalue2: 430, dscntprcntg: null, dscntprz: '70' });
  const without = tidied(terms({ ...concert, erlybrdffr: 0 }));
  expect(without).toMatchObject({ totalvalue: null, totalvalue2: null, ffrtyp: null, erlybrdst: null });
});

test('a free event sends its seats and nothing of a price, and keeps what was typed', () => {
  const typed = terms({ ...concert, pdvnt: 0, pymntmdvnt: 1, pymntmdnwaap: 1, pydt: '2021-05-01' });
  const before = structuredClone(typed);
  const free = tidied(typed);
  expect(free).toMatchObject({ nosts: 10, ovralladded: 10, pymntmd: 0, pymntmdvnt: 0, erlybrdffr: 0 });
  for (const name of ['nosts2', 'stamt', 'tcktnm', 'totalvalue', 'vntaccno', 'pydt'] as const) {
    expect(free[name], name).toBeNull();
  }
  expect(typed).toEqual(before);
});

test.each<[Partial<PostTerms>, number]>([
  [{ autoapprv: 1, pymntmdnw: 1 }, 1],
  [{ autoapprv: '0', pymntmdnwaap: 1 }, 1],
  [{ pymntmdvnt: 1 }, 2],
  [{ autoapprv: 1, pymntmdnw: 1, pymntmdvnt: 1 }, 3],
  // The box that was ticked under the other kind of approval is no longer there.
  [{ autoapprv: 0, pymntmdnw: 1, pymntmdvnt: 1 }, 2],
  [{ autoapprv: 1, pymntmdnwaap: 1 }, 0],
])('paying by %j is policy %i', (given, policy) => {
  expect(tidied(terms({ pdvnt: 1, ...given })).pymntmd).toBe(policy);
});

test.each<[Partial<PostTerms>, Parameters<typeof switchPayment>[1], string]>([
  [{ pymntmdnwaap: 1, autoapprv: 1 }, 'autoapprv', 'Yes'],
  [{ pymntmdnw: 1 }, 'autoapprv', 'Yes'],
  [{ autoapprv: 1 }, 'pymntmdnw', 'Yes'],
  [{}, 'pymntmdnwaap', 'Yes'],
  [{ pymntmdnwaap: 1, pymntmdvnt: 1 }, 'pymntmdvnt', 'Yes'],
  [{ pymntmdvnt: 1 }, 'pymntmdnwaap', 'No'],
  [{ pymntmdnwaap: 1 }, 'pymntmdnwaap', 'No'],
  [{}, 'autoapprv', 'No'],
  [{}, 'pymntmdvnt', 'No'],
  [{ pdvnt: 0, pymntmdnwaap: 1 }, 'pdvnt', 'Yes'],
])('with %j, a tap on %s leaves prior registration at %s', (given, name, registration) => {
  const record = terms({ pdvnt: 1, prrgs: 'No', ...given });
  switchPayment(record, name);
  expect(record.prrgs).toBe(registration);
});

test('an event that moves forward leaves no day to pay or register behind it', () => {
  const record = terms({ pydt: '2021-05-04', prrdt: '2021-05-03', erlybrddt: '2021-05-05' });
  keepDaysBefore(record, '2021-05-03', '2021-05-05');
  expect(record).toMatchObject({ pydt: '', prrdt: '2021-05-03', erlybrddt: '2021-05-05' });
});
