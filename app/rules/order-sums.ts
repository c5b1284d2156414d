import type { Digit } from '../../api/common';
import type { ServiceOrder, ServiceReply, ShopOrderRecord, ShopReply } from '../../api/orders';
import { isGiven, same } from './codes';
import { priceText } from './money';

/** One line of an order's cost. A line without texts isn't shown. */
export interface SumLine {
  label: string;
  texts: string[];
}

/** The lines of an order's cost; each page has them in an order of its own. */
export interface Sums {
  amount: SumLine;
  discount: SumLine;
  tax: SumLine;
  fee: SumLine;
  total: SumLine;
}

/** What is said in place of a fee. */
interface FeeWords {
  free: string;
  /** The texts if the fee of an earlier order covers this one. */
  included: (earlier: Digit) => string[];
}

/** The ending of an amount, on some pages with a blank. */
type End = '/-' | ' /-';

const delivery: FeeWords = {
  free: 'Free Delivery',
  included: (earlier) => ['Delivery Charge included in Inventory.', `Followed by Transaction(${earlier})`],
};

export function shopSums(order: ShopReply | ShopOrderRecord, end: End = '/-'): Sums {
  const due = same(order.deliverytype, 1);
  return {
    ...sums(order, order.ovrllgst, end),
    amount: line('Amount', order.orgprice, end),
    fee: {
      label: 'Delivery Fee',
      texts: due ? feeTexts(order, order.dlvrymnt, order.frdlvry, delivery, end) : [],
    },
  };
}

export function serviceSums(order: ServiceReply | ServiceOrder, visit: FeeWords, end: End = '/-'): Sums {
  const { orgprice, amt } = order;
  const due = same(order.hmvst, 1);
  return {
    ...sums(order, order.itmorggst1, end),
    amount: line('Amount', Number(orgprice) !== Number(amt) ? positive(orgprice) : '', end),
    fee: {
      label: 'Visiting Fee',
      texts: due ? feeTexts(order, positive(order.vstmnt), order.frvst, visit, end) : [],
    },
  };
}

/** 250.00 as ₹ 250.00/- */
export function sumText(amount: Digit, end: End = '/-'): string {
  return `₹ ${priceText(amount)}${end}`.replaceAll(' ', '\u00a0');
}

function sums(
  { itmdscttl1, amt }: { itmdscttl1: Digit | null; amt: Digit },
  tax: Digit | null,
  end: End,
): Omit<Sums, 'amount' | 'fee'> {
  return {
    discount: line('Overall Discount', positive(itmdscttl1), end),
    tax: line('GST & Tax', positive(tax), end),
    total: { label: 'Total Amount', texts: isGiven(amt) ? [sumText(amt, end)] : [] },
  };
}

function line(label: string, amount: Digit | null, end: End): SumLine {
  return { label, texts: amount ? [sumText(amount, end)] : [] };
}

function feeTexts(
  { fllw_trnsid, addreqflg }: { fllw_trnsid: Digit | null; addreqflg: Digit | null },
  fee: Digit | null,
  free: Digit,
  words: FeeWords,
  end: End,
): string[] {
  if (same(free, 1)) return [words.free];
  const included = fllw_trnsid && same(addreqflg, 1) ? words.included(fllw_trnsid) : [];
  return [...line('', fee, end).texts, ...included];
}

function positive(amount: Digit | null): Digit {
  return Number(amount) > 0 ? amount! : '';
}
