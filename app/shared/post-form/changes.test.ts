import { expect, test } from 'vitest';
import { changedTerms } from './changes';
import { storedTerms } from './terms';

test('seats and discounted prices are sent as whole numbers, and totals as stored until seats change', () => {
  const stored = storedTerms({
    ...{
      pdvnt: '1',
      tcktnm: 'Hall',
      nosts: '10',
      stamt: '333',
      tcktnm2: 'Balcony',
      nosts2: '20',
      stamt2: '50',
    },
    ...{
      ovrllnosts: '30',
      ovralladded: '30',
      erlybrdffr: '1',
      ffrtyp: 'seat',
      erlybrdst: '5',
      erlybrdst2: '6',
    },
    ...{ dscnttyp: 'prcntg', dscntprcntg: '10' },
  });
  const untouched = changedTerms(stored, stored);
  expect(untouched).toMatchObject({ nosts: 10, nosts2: 20, nosts3: '', erlybrdst2: 6, totalvalue: 299 });
  expect(untouched).toMatchObject({ stamt: '333', ovrllnosts: '30', ovralladded: '30' });
  expect(changedTerms({ ...stored, nosts2: 25, ovrllnosts: '35' }, stored)).toMatchObject({
    ...{ nosts2: 25, ovrllnosts: 35, ovralladded: 35 },
  });
});
