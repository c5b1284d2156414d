import type { Digit, PricedRow, Rating } from '../../api/common';
import { same } from './codes';
import { amountText, roundToPaise } from './money';

/** An item with the number of units that the customer wants. */
export type Counted<Row> = Row & { count: number };

/** The members of an item that decide its price. Orders have them, too, even for items that are no longer available. */
export type Prices = Omit<PricedRow, 'flag'>;

/** What a number of units costs, as the card of an item tells it. */
export interface Priced {
  price: string;
  /** 0 without a discount. */
  itmdscnt: string;
  dscprice: string;
  gstvalue: string;
}

export function priced(row: Prices, count: number): Priced {
  return {
    price: amountText(number(row.amt) * count),
    itmdscnt: hasDiscount(row) ? amountText(unitDiscount(row) * count) : '0',
    dscprice: amountText(
      number(row.dscnttyp === 'prz' ? row.amtaftrdscprz : row.amtaftrdscprcnt) *
        (hasDiscount(row) ? count : 0),
    ),
    gstvalue: amountText(number(row.gstperamt) * count),
  };
}

export interface Totals {
  /** To pay, before any fee. */
  itmttl: number;
  /** Before discount and GST. */
  itmorgttl1: string;
  /** Empty while nothing with a discount is counted. */
  itmdscttl1: string;
  itmorggst1: string;
}

export function totals(rows: readonly Counted<Prices>[]): Totals {
  const sum = (amount: (row: Prices) => Digit) =>
    roundToPaise(rows.reduce((total, row) => total + number(amount(row)) * row.count, 0));
  const discount = sum(unitDiscount);
  return {
    itmttl: sum((row) => row.amt),
    itmorgttl1: amountText(sum((row) => row.orgamt)),
    itmdscttl1: discount ? amountText(discount) : '',
    itmorggst1: amountText(sum((row) => row.gstperamt)),
  };
}

export function hasDiscount({ dscuntflg, dscnttyp }: Pick<PricedRow, 'dscuntflg' | 'dscnttyp'>): boolean {
  return same(dscuntflg, 1) && !!dscnttyp;
}

export function byName(one: { items: string }, other: { items: string }): number {
  const name = ({ items }: { items: string | null }) => String(items ?? '').toLowerCase();
  return name(one).localeCompare(name(other));
}

/** The mean of all ratings; empty if nobody has rated, because 0.0 would look like the worst rating. */
export function meanRating(ratings: readonly Rating[]): string {
  if (!ratings.length) return '';
  const sum = ratings.reduce((total, { rating }) => total + (parseInt(String(rating), 10) || 0), 0);
  return (sum / ratings.length).toFixed(1);
}

function unitDiscount(row: Prices): number {
  if (!hasDiscount(row)) return 0;
  return number(row.dscnttyp === 'prz' ? row.dscntprz : row.dscuntprcntamt);
}

/** A number that is never below 0, because a discount may exceed the price. */
function number(value: Digit | null | undefined): number {
  return Math.max(0, Number(value) || 0);
}
