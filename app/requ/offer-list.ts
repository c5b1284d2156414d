import type { PricedRow } from '../../api/common';
import { same } from '../rules/codes';
import { isNamed } from '../rules/item-names';
import { type Counted, byName, hasDiscount, totals } from '../rules/prices';
import { portion } from '../shared/lists/portions';
import { noExtra } from './extra-request';

/** What a shop or a professional offers, and what the customer wants of it. */
export class OfferList<Row extends PricedRow = PricedRow> {
  rows: readonly Counted<Row>[] = [];
  /** Whether any of it has a discount. */
  hasDiscounts = false;
  /** A wish for what is missing. */
  extra = noExtra;
  /** Whether the customer is checking out rather than choosing. */
  chckt = false;
  srchnmtms = '';
  /** How many of the shown ones are drawn. */
  reach = portion;

  /** What the customer has chosen by now stays chosen as long as it is available, or `isPaid`. */
  take(rows: readonly Row[], id: keyof Row, isPaid = false): void {
    const counts = new Map<unknown, number>(this.wanted.map((row) => [row[id], row.count]));
    const countOf = (row: Row) => ((isPaid || same(row.flag, 1)) && counts.get(row[id])) || 0;
    const isListed = (row: Row) => rows.some((now) => now[id] === row[id]);
    const kept = isPaid ? this.wanted.filter((row) => !isListed(row)) : [];
    const gone = kept.map((row) => ({ ...row, flag: 2 }));
    this.rows = [...rows.map((row) => ({ ...row, count: countOf(row) })), ...gone].sort(byName);
    this.hasDiscounts = rows.some(hasDiscount);
  }

  /** What the customer has chosen, and how far he has come. */
  get choice() {
    const { wanted: rows, extra, chckt } = this;
    return { rows, extra, chckt };
  }

  get wanted(): Counted<Row>[] {
    return this.rows.filter(({ count }) => count);
  }

  /** Only what is paid for may not be. */
  get isAvailable(): boolean {
    return this.wanted.every(({ flag }) => same(flag, 1));
  }

  get totals() {
    return totals(this.rows);
  }

  /** At the checkout what is wanted, or what the customer searches for. */
  get shown(): Counted<Row>[] {
    const { chckt, srchnmtms } = this;
    const all = !chckt || !!srchnmtms.trim();
    return this.rows.filter((row) => (all || row.count) && isNamed(row, srchnmtms));
  }

  search(words: string): void {
    this.srchnmtms = words;
    this.reach = portion;
  }

  checkout(): void {
    this.chckt = true;
    this.search('');
  }

  viewlist(): void {
    this.chckt = false;
    this.reach = portion;
  }
}
