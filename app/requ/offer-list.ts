import type { PricedRow } from '../../api/common';
import { same } from '../rules/codes';
import { isNamed } from '../rules/item-names';
import { type Counted, byName, hasDiscount, totals } from '../rules/prices';
import { portion } from '../shared/lists/portions';
import { noExtra } from './extra-request';

/** The items of a shop or the services of a professional, with the number that the customer wants of each. */
export class OfferList<Row extends PricedRow = PricedRow> {
  rows: readonly Counted<Row>[] = [];
  /** True if any row has a discount. */
  hasDiscounts = false;
  /** The request for something that isn't in the list. */
  extra = noExtra;
  /** True at the checkout, false while the customer chooses. */
  chckt = false;
  srchnmtms = '';
  /** How many of the shown rows are rendered. */
  reach = portion;

  /**
   * Takes the rows that were loaded. Those that the customer has chosen stay chosen if they are available. If the order
   * `isPaid`, all of them stay, even those that are gone from the list.
   */
  take(rows: readonly Row[], id: keyof Row, isPaid = false): void {
    const counts = new Map<unknown, number>(this.wanted.map((row) => [row[id], row.count]));
    const countOf = (row: Row) => ((isPaid || same(row.flag, 1)) && counts.get(row[id])) || 0;
    const isListed = (row: Row) => rows.some((now) => now[id] === row[id]);
    const kept = isPaid ? this.wanted.filter((row) => !isListed(row)) : [];
    const gone = kept.map((row) => ({ ...row, flag: 2 }));
    this.rows = [...rows.map((row) => ({ ...row, count: countOf(row) })), ...gone].sort(byName);
    this.hasDiscounts = rows.some(hasDiscount);
  }

  /** What is kept if the phone drops the page. */
  get choice() {
    const { wanted: rows, extra, chckt } = this;
    return { rows, extra, chckt };
  }

  get wanted(): Counted<Row>[] {
    return this.rows.filter(({ count }) => count);
  }

  /** False only for a paid order, which keeps its items when they are not available any more. */
  get isAvailable(): boolean {
    return this.wanted.every(({ flag }) => same(flag, 1));
  }

  get totals() {
    return totals(this.rows);
  }

  /** The rows to show. At the checkout, these are only the chosen ones, unless the customer searches. */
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
