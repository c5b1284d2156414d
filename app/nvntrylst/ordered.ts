import type { Digit } from '../../api/common';
import type { ListedItem, ListedService } from '../../api/orders';
import { isGiven, same } from '../rules/codes';
import { amountText, fullTotal, paise, rupees } from '../rules/money';
import { hasDiscount } from '../rules/prices';

/** What one order holds, as it was ordered. For services the fee is that of a visit. */
export interface Ordered {
  /** Ids and counts in the same order, each joined with ",". */
  nvntryid: string;
  count: string;
  /** "1" when there is no fee. */
  frdlvry: Digit;
  dlvrymnt: Digit | null;
  /** "1" when goods or professional come to the customer. */
  deliverytype: Digit;
}

export type Line = readonly [label: string, text: string];

export interface Card {
  id: Digit;
  picture: boolean;
  lines: Line[];
}

/** The things of an order, and what they cost together. */
export interface Bill {
  cards: Card[];
  sums: Line[];
}

/** The items of a shop's order. What the server lists beyond the order costs nothing. */
export function itemBill(items: readonly ListedItem[], ordered: Ordered): Bill {
  const counts = ordered.count.split(',');
  const wanted = new Map(ordered.nvntryid.split(',').map((id, place) => [id, number(counts[place])]));
  const rows = items.map((item) => {
    const count = wanted.get(String(item.nvntryid)) ?? 0;
    const off = discounted(item, count);
    // Not every server tells the GST in rupees. It is that of the price after the discount.
    const taxed = off ? off.after : number(item.orgamt) * count;
    const gst = isGiven(item.gstperamt) ? number(item.gstperamt) * count : (taxed * number(item.gst)) / 100;
    return { item, count, gst, off, price: paise(number(item.amt) * count) };
  });
  const list = sum(rows.map(({ item, count }) => paise(number(item.orgamt) * count)));
  const tax = rows.reduce((total, { gst }) => paise(total + gst), 0);
  const total = fullTotal(sum(rows.map(({ price }) => price)), ordered.dlvrymnt, feeDue(ordered));
  return {
    cards: rows.map(({ item, count, gst, off, price }) => ({
      id: item.nvntryid,
      picture: !!item.itmsimg,
      lines: [
        ['Item:', names(item)],
        ['Price:', money(item.amt)],
        ['No of piece:', String(item.qntty || 'N/A')],
        ['Quantity:', String(count)],
        ['Weight:', String(item.wght || 'N/A')],
        ['Units:', item.units || 'N/A'],
        ...amounts(item, off, {
          before: amountText(number(item.orgamt) * count),
          gst: amountText(gst),
          total: amountText(price),
        }),
      ],
    })),
    sums: [
      ...when(tax > 0, ['Amount(Before GST):', money(amountText(list))]),
      ...when(same(ordered.deliverytype, 1), ['Delivery Fee:', feeText(ordered)]),
      ...discountSum(rows.map(({ off }) => off)),
      ...when(tax > 0, ['Total GST & Tax:', money(amountText(tax))]),
      ['Total Amount:', money(total)],
    ],
  };
}

/** The services of a professional's order. Each counts once, at its listed amounts. */
export function serviceBill(services: readonly ListedService[], ordered: Ordered): Bill {
  const offs = services.map((service) => discounted(service, 1));
  const list = sum(services.map(({ orgamt }) => number(orgamt)));
  const tax = sum(services.map(({ gstperamt }) => number(gstperamt)));
  const fee = services.length && feeDue(ordered) ? number(ordered.dlvrymnt) : 0;
  const total = Math.round(sum([...services.map(({ amt }) => number(amt)), fee]));
  return {
    cards: services.map((service, index) => ({
      id: service.rtcrdid,
      picture: !!service.itmsimg,
      lines: [
        ['Service:', names(service)],
        ['Hours:', String(service.hrs ?? '')],
        ['Price:', money(service.amt)],
        ...amounts(service, offs[index], {
          before: service.orgamt,
          gst: service.gstperamt,
          total: service.amt,
        }),
      ],
    })),
    sums: [
      ...when(tax > 0, ['Amount(Before GST):', money(amountText(list))]),
      ...when(same(ordered.deliverytype, 1), ['Visiting Fee:', feeText(ordered)]),
      ...discountSum(offs),
      ...when(tax > 0, ['Total GST & Tax:', money(amountText(tax))]),
      ['Total Amount:', money(total)],
    ],
  };
}

interface Discount {
  label: string;
  amount: number;
  after: number;
}

type Discounted = Pick<
  ListedItem,
  | 'dscuntflg'
  | 'dscnttyp'
  | 'dscntprz'
  | 'dscntprcntg'
  | 'dscuntprcntamt'
  | 'amtaftrdscprz'
  | 'amtaftrdscprcnt'
>;

function discounted(row: Discounted, count: number): Discount | undefined {
  if (!hasDiscount(row)) return undefined;
  if (row.dscnttyp === 'prz') {
    return {
      label: `Discount by Price(₹${row.dscntprz ?? 0}/-):`,
      amount: number(row.dscntprz) * count,
      after: number(row.amtaftrdscprz) * count,
    };
  }
  return {
    label: `Discount by Percentage(${row.dscntprcntg ?? 0}%):`,
    amount: paise(number(row.dscuntprcntamt) * count),
    after: number(row.amtaftrdscprcnt) * count,
  };
}

function amounts(
  { gst }: { gst: Digit },
  off: Discount | undefined,
  shown: { before: Digit; gst: Digit; total: Digit },
): Line[] {
  const taxed = number(gst) !== 0;
  return [
    ...when(taxed, ['Amount(Before GST):', money(shown.before)]),
    ...(off
      ? ([
          [off.label, `- ${money(amountText(off.amount))}`],
          ['Amount After Discount:', money(amountText(off.after))],
        ] as const)
      : []),
    ...when(taxed, [`GST & Tax (${gst}%):`, money(shown.gst)]),
    [taxed ? 'Total Amount:' : 'Total Amount (Including GST):', money(shown.total)],
  ];
}

function discountSum(offs: (Discount | undefined)[]): Line[] {
  const all = offs.filter((off) => !!off);
  const total = sum(all.map(({ amount }) => amount));
  return when(!!all.length, ['Overall Discount:', `- ${money(amountText(total))}`]);
}

function feeDue({ deliverytype, frdlvry }: Ordered): boolean {
  return same(deliverytype, 1) && !same(frdlvry, 1);
}

function feeText({ frdlvry, dlvrymnt }: Ordered): string {
  return same(frdlvry, 1) ? 'Free Delivery' : money(dlvrymnt || 0);
}

function names({ items, itemslng }: { items: string; itemslng: string | null }): string {
  return [items, itemslng].filter(Boolean).join(' / ');
}

function when(holds: boolean, line: Line): Line[] {
  return holds ? [line] : [];
}

function sum(amounts: number[]): number {
  return paise(amounts.reduce((total, amount) => total + amount, 0));
}

function money(amount: Digit): string {
  return `₹${rupees(amount)}/-`;
}

function number(value: Digit | null | undefined): number {
  return Number(value) || 0;
}
