import type { Digit } from '../../api/common';
import type { ListedItem, ListedService } from '../../api/orders';
import { isGiven, same } from '../rules/codes';
import { nameOf } from '../rules/item-names';
import { amountText, fullTotal, roundToPaise, priceText } from '../rules/money';
import { type Counted, type Priced, type Prices, hasDiscount, priced, totals } from '../rules/prices';

/** The items of one order with its delivery fee, or the services with the visiting fee. */
export interface Ordered {
  /** Ids and counts in the same order, each joined with ",". */
  nvntryid: string;
  count: string;
  /** "1" when there is no fee. */
  frdlvry: Digit;
  dlvrymnt: Digit | null;
  /** "1" if the goods are delivered, or the professional visits the customer. */
  deliverytype: Digit;
}

export type Line = readonly [label: string, text: string];

export interface Card {
  id: Digit;
  picture: boolean;
  lines: Line[];
}

/** A card for each item or service of an order, and the lines of the total price. */
export interface Bill {
  cards: Card[];
  /** The last line is the total. */
  sums: Line[];
  /** The total at the prices of today, in rupees. */
  total: number;
  /** Says that the order has another total. */
  note?: string;
}

/**
 * The bill with the total that was agreed for the order. The server lists the items with the prices of today, so they may
 * add up to another one. A difference of up to ₹1 comes from rounding, and is left out.
 */
export function asAgreed(bill: Bill, agreed: Digit | null): Bill {
  if (!(Number(agreed) > 0) || Math.abs(Number(agreed) - bill.total) <= 1) return bill;
  const note = 'The prices above are those of today. The total is that of your order.';
  return { ...bill, sums: [...bill.sums.slice(0, -1), totalLine(agreed!)], note };
}

/** The bill for an order from a shop. Items that the server lists but the customer hasn't ordered count as 0. */
export function itemBill(items: readonly ListedItem[], ordered: Ordered): Bill {
  const counts = ordered.count.split(',');
  const wanted = new Map(ordered.nvntryid.split(',').map((id, place) => [id, Number(counts[place]) || 0]));
  const rows = items.map((item) => ({
    ...item,
    gstperamt: unitGst(item),
    count: wanted.get(String(item.nvntryid)) ?? 0,
  }));
  const tax = rows.reduce((sum, { gstperamt, count }) => roundToPaise(sum + Number(gstperamt) * count), 0);
  const total = fullTotal(totals(rows).itmttl, ordered.dlvrymnt, feeDue(ordered));
  return {
    total,
    cards: rows.map((item) => ({
      id: item.nvntryid,
      picture: !!item.itmsimg,
      lines: [
        ['Item:', nameOf(item)],
        ['Price:', money(item.amt)],
        ['No of piece:', String(item.qntty || 'N/A')],
        ['Quantity:', String(item.count)],
        ['Weight:', String(item.wght || 'N/A')],
        ['Units:', item.units || 'N/A'],
        ...amounts(item, { ...priced(item, item.count), orgprice: totals([item]).itmorgttl1 }),
      ],
    })),
    sums: sums(rows, ordered, { fee: 'Delivery Fee:', tax: amountText(tax), total }),
  };
}

/** The bill for an order from a professional. Each service counts once, at its listed price. */
export function serviceBill(services: readonly ListedService[], ordered: Ordered): Bill {
  const rows = services.map((service) => ({ ...service, count: 1 }));
  const { itmttl, itmorggst1 } = totals(rows);
  const fee = rows.length && feeDue(ordered) ? Number(ordered.dlvrymnt) || 0 : 0;
  const total = Math.round(roundToPaise(itmttl + fee));
  return {
    total,
    cards: rows.map((service) => ({
      id: service.rtcrdid,
      picture: !!service.itmsimg,
      lines: [
        ['Service:', nameOf(service)],
        ['Hours:', String(service.hrs ?? '')],
        ['Price:', money(service.amt)],
        ...amounts(service, {
          ...priced(service, 1),
          orgprice: service.orgamt,
          gstvalue: service.gstperamt,
          price: service.amt,
        }),
      ],
    })),
    sums: sums(rows, ordered, { fee: 'Visiting Fee:', tax: itmorggst1, total }),
  };
}

/** The GST of one item in rupees. If the server sends only the percentage, it applies to the price after discount. */
function unitGst(item: ListedItem): Digit {
  if (isGiven(item.gstperamt)) return item.gstperamt;
  const { dscprice } = priced({ ...item, gstperamt: 0 }, 1);
  return (Number(hasDiscount(item) ? dscprice : item.orgamt) * Number(item.gst)) / 100;
}

/** The lines of a card that lead from the price before GST to the total amount. */
function amounts(row: Prices, shown: Record<keyof Priced | 'orgprice', Digit>): Line[] {
  const taxed = !!Number(row.gst);
  const off =
    row.dscnttyp === 'prz' ? `Price(₹${row.dscntprz ?? 0}/-)` : `Percentage(${row.dscntprcntg ?? 0}%)`;
  return [
    ...when(taxed, ['Amount(Before GST):', money(shown.orgprice)]),
    ...when(
      hasDiscount(row),
      [`Discount by ${off}:`, `- ${money(shown.itmdscnt)}`],
      ['Amount After Discount:', money(shown.dscprice)],
    ),
    ...when(taxed, [`GST & Tax (${row.gst}%):`, money(shown.gstvalue)]),
    [taxed ? 'Total Amount:' : 'Total Amount (Including GST):', money(shown.price)],
  ];
}

function sums(
  rows: readonly Counted<Prices>[],
  { deliverytype, frdlvry, dlvrymnt }: Ordered,
  { fee, tax, total }: { fee: string; tax: string; total: number },
): Line[] {
  const { itmorgttl1, itmdscttl1 } = totals(rows);
  const taxed = Number(tax) > 0;
  const discounted = rows.some((row) => row.count && hasDiscount(row));
  return [
    ...when(taxed, ['Amount(Before GST):', money(itmorgttl1)]),
    ...when(same(deliverytype, 1), [fee, same(frdlvry, 1) ? 'Free Delivery' : money(dlvrymnt || 0)]),
    ...when(discounted, ['Overall Discount:', `- ${money(itmdscttl1 || '0.00')}`]),
    ...when(taxed, ['Total GST & Tax:', money(tax)]),
    totalLine(total),
  ];
}

function totalLine(total: Digit): Line {
  return ['Total Amount:', money(total)];
}

function feeDue({ deliverytype, frdlvry }: Ordered): boolean {
  return same(deliverytype, 1) && !same(frdlvry, 1);
}

function when(holds: boolean, ...lines: Line[]): Line[] {
  return holds ? lines : [];
}

function money(amount: Digit): string {
  return `₹${priceText(amount)}/-`;
}
