import { expect, test } from 'vitest';
import type { PricedRow } from '../../api/common';
import { meanRating, priced, totals } from './prices';

const plain: PricedRow = {
  items: 'Toor Dal',
  itemslng: null,
  itmsimg: '',
  flag: 1,
  orgamt: '45.50',
  amt: '45.50',
  dscuntflg: '0',
  dscnttyp: '',
  dscntprz: '',
  dscntprcntg: '',
  dscuntprcntamt: '',
  amtaftrdscprz: '',
  amtaftrdscprcnt: '',
  gst: '0',
  gstperamt: '0',
};
/** 10 % off 120, then 5 % GST. */
const percentage: PricedRow = {
  ...plain,
  orgamt: '120',
  amt: '113.4',
  dscuntflg: '1',
  dscnttyp: 'prcntg',
  dscntprcntg: '10',
  dscuntprcntamt: '12',
  amtaftrdscprcnt: '108',
  gst: '5',
  gstperamt: '5.4',
};
/** 7.50 off 142.50, then 5 % GST. */
const price: PricedRow = {
  ...plain,
  orgamt: 142.5,
  amt: 141.75,
  dscuntflg: 1,
  dscnttyp: 'prz',
  dscntprz: 7.5,
  amtaftrdscprz: 135,
  gst: 5,
  gstperamt: 6.75,
};

test('the price of several units includes their discount and GST', () => {
  expect(priced(plain, 3)).toEqual({ price: '136.50', itmdscnt: '0', dscprice: '0.00', gstvalue: '0.00' });
  expect(priced(percentage, 2)).toEqual({
    price: '226.80',
    itmdscnt: '24.00',
    dscprice: '216.00',
    gstvalue: '10.80',
  });
  expect(priced(price, 3)).toEqual({
    price: '425.25',
    itmdscnt: '22.50',
    dscprice: '405.00',
    gstvalue: '20.25',
  });
  // A discount that has been switched off
  expect(priced({ ...price, dscuntflg: 0 }, 3)).toMatchObject({ itmdscnt: '0', dscprice: '0.00' });
});

test('the sums of an order count every unit', () => {
  const counted = [
    { ...plain, count: 1 },
    { ...percentage, count: 2 },
    { ...price, count: 3 },
  ];
  expect(totals(counted)).toEqual({
    itmttl: 697.55,
    itmorgttl1: '713.00',
    itmdscttl1: '46.50',
    itmorggst1: '31.05',
  });
  expect(totals([{ ...plain, count: 1 }]).itmdscttl1).toBe('');
});

test('the mean rating has one decimal, and is empty if nobody has rated', () => {
  const ratings = ['5', 4, '4'].map((rating) => ({ rating, ratetext: null, datefdbck: null }));
  expect(meanRating(ratings)).toBe('4.3');
  expect(meanRating([])).toBe('');
});
