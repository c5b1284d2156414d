/*
 * Checks the finished text of bills for items and for services, with fees, discounts, GST and an
 * agreed total that differs. Each case starts from one plain row of ₹100 and one plain order and
 * overrides just the fields it is about. The expected amounts therefore depend on these shared
 * defaults, and changing a default shifts the sums of many cases.
 */
import { expect, test } from 'vitest';
import type { ListedItem, ListedService } from '../../api/orders';
import { type Ordered, asAgreed, itemBill, serviceBill } from './ordered';

const item: ListedItem = {
  nvntryid: 1,
  items: 'Rice',
  itemslng: null,
  itmsimg: '',
  amt: '100.00',
  orgamt: '100.00',
  gst: '0',
  qntty: 1,
  wght: '',
  units: '',
  dscuntflg: '0',
  dscnttyp: '',
  dscntprz: '',
  dscntprcntg: '',
  dscuntprcntamt: '',
  amtaftrdscprz: '',
  amtaftrdscprcnt: '',
};
const service: ListedService = { ...item, rtcrdid: 1, hrs: 2, gstperamt: '0' };
/**
 * Leaves amt at 100. The total is expected from amt, so the case with both discounts still ends at
 * ₹300, while its discount line is 2 × 7.50 + 1 × 10 = ₹25.00.
 */
const byPrice = { dscuntflg: 1, dscnttyp: 'prz', dscntprz: '7.50', amtaftrdscprz: '92.50' } as const;
const byPercentage = {
  dscuntflg: 1,
  dscnttyp: 'prcntg',
  dscntprcntg: 10,
  dscuntprcntamt: '10',
  amtaftrdscprcnt: '90',
} as const;

/**
 * One piece of item 1, delivered for a fee of ₹40. Cases that aren't about the fee set
 * deliverytype to 0 to drop it.
 */
const order: Ordered = { nvntryid: '1', count: '1', frdlvry: '0', dlvrymnt: '40', deliverytype: '1' };

// In the first case the goods count as 250 and the fee as 40, though its line shows 40.75. The
// counts case lists id 2 first, yet gets 5 × 10 + 2 × 100 = 250, and id 3 adds nothing. For GST,
// 5% of 95.24 is 4.762, and three pieces make 14.286, shown as 14.29; rounding each piece first
// would give 14.28.
test.each<[string, Partial<ListedItem>[], Partial<Ordered>, string[]]>([
  [
    'the whole rupees of a fee',
    [{ amt: '250.49' }],
    { dlvrymnt: '40.75' },
    ['Delivery Fee: ₹40.75/-', '₹290/-'],
  ],
  ['a half rupee', [{ amt: '250.50' }], { deliverytype: '0' }, ['₹251/-']],
  ['free delivery', [{ amt: '250.49' }], { frdlvry: '1' }, ['Delivery Fee: Free Delivery', '₹250/-']],
  ['a fee that nobody knows', [{}], { dlvrymnt: '' }, ['Delivery Fee: ₹0/-', '₹100/-']],
  ['nothing of the order', [{ nvntryid: 9 }], {}, ['Delivery Fee: ₹40/-', '₹0/-']],
  [
    'counts by their ids',
    [{ nvntryid: '2', amt: 10 }, { nvntryid: 3, amt: 1000 }, {}],
    { nvntryid: '1,2', count: '2,5', deliverytype: 0 },
    ['₹250/-'],
  ],
  [
    'both kinds of discount',
    [byPrice, { ...byPercentage, nvntryid: 2 }],
    { nvntryid: '1,2', count: '2,1', deliverytype: 0 },
    ['Overall Discount: - ₹25.00/-', '₹300/-'],
  ],
  [
    'GST',
    [{ gst: 5, orgamt: '95.24' }],
    { count: '3', deliverytype: 0 },
    ['Amount(Before GST): ₹285.72/-', 'Total GST & Tax: ₹14.29/-', '₹300/-'],
  ],
])('the bill of an order with %s has the right sums', (_, rows, ordered, sums) => {
  const bill = itemBill(
    rows.map((row) => ({ ...item, ...row })),
    { ...order, ...ordered },
  );
  // Compares the whole list, so a line too many or in another place fails as well.
  expect(bill.sums.map((line) => line.join(' ').replace('Total Amount: ', ''))).toEqual(sums);
});

// A difference of exactly 1 is still rounding. An empty or null total isn't above 0, so today's
// total stands.
test.each([
  ['101.00', '₹100/-'],
  ['122.00', '₹122.00/-'],
  ['', '₹100/-'],
  [null, '₹100/-'],
])('a list that adds up to ₹100 today, for an order of "%s", has the total %s', (agreed, total) => {
  const bill = asAgreed(itemBill([item], { ...order, deliverytype: 0 }), agreed);
  expect(bill.sums.at(-1)).toEqual(['Total Amount:', total]);
  expect(!!bill.note).toBe(total !== '₹100/-');
});

test('an item tells its discount and its GST, where it has any', () => {
  // Skips the six lines that every item card starts with, from "Item:" to "Units:". A line added
  // among those changes this number.
  const lines = (row: Partial<ListedItem>) =>
    itemBill([{ ...item, ...row }], { ...order, count: '2' }).cards[0].lines.slice(6);
  expect(lines({})).toEqual([['Total Amount (Including GST):', '₹200.00/-']]);
  // With 4.5 the GST is given. Empty or missing, it is worked out as 5% of the discounted 90,
  // again 4.5, so two pieces have ₹9.00 in all three runs.
  for (const gstperamt of [4.5, '', undefined]) {
    expect(lines({ ...byPercentage, gst: 5, gstperamt, amt: 94.5 })).toEqual([
      ['Amount(Before GST):', '₹200.00/-'],
      ['Discount by Percentage(10%):', '- ₹20.00/-'],
      ['Amount After Discount:', '₹180.00/-'],
      ['GST & Tax (5%):', '₹9.00/-'],
      ['Total Amount:', '₹189.00/-'],
    ]);
  }
});

test.each([
  [{}, 'Visiting Fee: ₹99.5/-', '₹500/-'],
  [{ frdlvry: '1' }, 'Visiting Fee: Free Delivery', '₹400/-'],
])('services count once each, and the fee of a visit with its paise: %j', (ordered, fee, total) => {
  const rows = [
    { ...service, amt: '300.25' },
    { ...service, rtcrdid: 2 },
  ];
  // The counts of 7 must have no effect: 300.25 + 100 + 99.50 = 499.75, rounded to 500. Without
  // the fee, 400.25 becomes 400.
  const { sums } = serviceBill(rows, { ...order, count: '7,7', dlvrymnt: '99.5', ...ordered });
  expect(sums.map((line) => line.join(' '))).toEqual([fee, `Total Amount: ${total}`]);
});

test.each(['prz', 'prcntg'] as const)(
  'what the server leaves out of an item with a discount (%s) is never read',
  (dscnttyp) => {
    // The keys of service include those of item, so one row of nulls serves both kinds of bill.
    const gaps = Object.fromEntries(
      Object.keys(service).map((name) => [name, null]),
    ) as unknown as ListedItem;
    // The flag and the GST rate switch on the discount and tax lines, which would otherwise be
    // left out and hide a gap in their amounts.
    const row = { ...gaps, nvntryid: 1, rtcrdid: 1, dscuntflg: 1, dscnttyp, gst: 5 };
    for (const { cards, sums } of [
      itemBill([row], order),
      serviceBill([row as unknown as ListedService], order),
    ]) {
      expect([...cards[0].lines, ...sums].flat().join('\n')).not.toMatch(/null|undefined|NaN/);
    }
  },
);
