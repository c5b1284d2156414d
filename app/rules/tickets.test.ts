import { expect, test } from 'vitest';
import type { Digit } from '../../api/common';
import type { Ticketed } from '../../api/posts';
import { discountText } from './event-terms';
import { ticketPrice } from './tickets';

const noOffer: Ticketed = {
  erlybrdffr: '0',
  ffrtyp: '',
  erlybrddt: null,
  dscnttyp: '',
  dscntprcntg: '',
  dscntprz: '',
};

const prices = { stamt: '100', stamt2: '200', stamt10: '1000' };
const discounted = { totalvalue: '90', totalvalue2: '180', totalvalue10: '900' };
const byDate: Ticketed = {
  ...noOffer,
  ...prices,
  ...discounted,
  erlybrdffr: 1,
  ffrtyp: 'date',
  erlybrddt: '2021-05-07',
  dscnttyp: 'prcntg',
  dscntprcntg: 10,
};
// Early-bird seats are left in the second class only, so its regular price is sent as `stamt21`.
const bySeats: Ticketed = {
  ...byDate,
  ffrtyp: 'seat',
  erlybrddt: null,
  stamt2: null,
  stamt21: '200',
  dscnttyp: 'prz',
  dscntprz: '20',
};

test.each<[post: Ticketed, prcclss: string, today: string, price: Digit, discount: string]>([
  // Without an offer, and without a choice
  [{ ...noOffer, ...prices }, 'tcktclss10', '2021-05-07', '1000', ''],
  [{ ...noOffer, stamt: '100' }, '', '2021-05-07', '100', ''],
  // Up to the last day
  [byDate, 'tcktclss2', '2021-05-07', '180', '10%'],
  [byDate, 'tcktclss2', '2021-05-08', '200', 'EarlyBird Offer Expired.'],
  [byDate, '', '2021-05-07', '90', '10%'],
  [{ ...byDate, erlybrddt: null }, 'tcktclss2', '2021-05-07', '200', 'EarlyBird Offer Expired.'],
  // Up to the last seat of each class
  [bySeats, 'tcktclss2', '2021-05-07', '180', '₹20/-'],
  [bySeats, 'tcktclss1', '2021-05-07', '100', '₹20/-'],
  [bySeats, 'tcktclss10', '2021-05-07', '1000', '₹20/-'],
  [
    { ...bySeats, stamt2: '200', stamt21: null },
    'tcktclss2',
    '2021-05-07',
    '200',
    'EarlyBird Offer Expired.',
  ],
  // A discount down to nothing, whether it comes as a text or as a number
  [{ ...byDate, totalvalue2: 0 }, 'tcktclss2', '2021-05-07', 0, '10%'],
  [{ ...bySeats, totalvalue2: '0' }, 'tcktclss2', '2021-05-07', '0', '₹20/-'],
  // No price after the discount
  [{ ...byDate, totalvalue2: '' }, 'tcktclss2', '2021-05-07', '200', '10%'],
  // An offer that is switched off
  [{ ...byDate, erlybrdffr: '0' }, 'tcktclss2', '2021-05-07', '200', 'EarlyBird Offer Expired.'],
])('case %#: the chosen class costs its own price of the day', (post, prcclss, today, price, discount) => {
  expect(ticketPrice(post, prcclss, today)).toBe(price);
  expect(discountText(post, today)).toBe(discount);
});
