/*
 * Takes stored events through `storedTerms` and `changedTerms` and compares what would be sent
 * with what was loaded. Each case spreads its changes over the loaded terms, which stay untouched
 * as the second argument, since `withHidden` takes the members that the form doesn't show from
 * there.
 */
import { expect, test } from 'vitest';
import { changedTerms, storedTerms } from './changes';

/**
 * Classes 1 and 2 have names, so `storedTerms` gives two classes. The third has seats but no name,
 * and the total of 34 counts them: 10 + 20 + 4.
 */
const concert = {
  pdvnt: '1',
  ...{ tcktnm: 'Hall', nosts: '10', stamt: '333', erlybrdst: '5', totalvalue: '299.70' },
  ...{ tcktnm2: 'Balcony', nosts2: '20', stamt2: '50', erlybrdst2: '6', totalvalue2: '45' },
  ...{ tcktnm3: null, nosts3: '4', stamt3: '80', erlybrdst3: '2' },
  ...{ ovrllnosts: '34', erlybrdffr: '1', ffrtyp: 'seat' as const },
  ...{ dscnttyp: 'prcntg' as const, dscntprcntg: '10' },
};

test('what nobody has touched is sent as it was loaded, seats and discounted prices as whole numbers', () => {
  const stored = storedTerms(concert);
  const untouched = changedTerms(stored, stored);
  expect(untouched).toMatchObject({ nosts: 10, nosts2: 20, erlybrdst2: 6, totalvalue: 299, totalvalue2: 45 });
  expect(untouched).toMatchObject({ stamt: '333', ovrllnosts: '34', ovralladded: '34', pdvnt: '1' });
  // A class without a name isn't shown, but may have been sold.
  expect(untouched).toMatchObject({ tcktnm3: null, nosts3: 4, stamt3: '80', erlybrdst3: 2, totalvalue3: '' });

  // The total counts the seats of the class without a name, too.
  const { ovrllnosts, ovralladded } = changedTerms({ ...stored, nosts2: 25, ovrllnosts: '39' }, stored);
  expect([ovrllnosts, ovralladded]).toEqual([39, 39]);
  // Without the offer, only the early seats of the first class are emptied; those of class 2 and
  // the discounted prices still go along.
  const without = changedTerms({ ...stored, erlybrdffr: 0 }, stored);
  expect(without).toMatchObject({
    ffrtyp: '',
    erlybrdst: '',
    erlybrdst2: 6,
    dscntprcntg: '',
    totalvalue: 299,
  });
});

test('a class that was begun and given up again is sent as it was loaded', () => {
  const stored = storedTerms(concert);
  const begun = { ...stored, prcclss: '2', tcktnm3: 'Sofa', nosts3: 40 };
  expect(changedTerms(begun, stored)).toMatchObject({ tcktnm3: null, nosts3: 4, ovralladded: '34' });
  const single = storedTerms({ pdvnt: '1', nosts: '10', stamt: '333', ovrllnosts: '0' });
  const widened = { ...single, prcclss: '1', tcktnm2: 'Sofa', nosts2: 40, ovrllnosts: 50 };
  // With a single class the stored total comes back. The seats still add up to 10 as before, so it
  // stays the text '0' and isn't counted anew.
  expect(changedTerms(widened, single)).toMatchObject({ tcktnm2: '', nosts2: '', ovrllnosts: '0' });
  const free = storedTerms({ ...concert, pdvnt: '0' });
  expect(changedTerms({ ...free, nosts: 12 }, free)).toMatchObject({
    nosts: 12,
    tcktnm2: 'Balcony',
    nosts2: 20,
  });
});
