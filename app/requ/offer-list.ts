import type { PricedRow } from '../../api/common';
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

  take(rows: readonly Row[], countOf: (row: Row) => number = () => 0): void {
    this.rows = rows.map((row) => ({ ...row, count: countOf(row) })).sort(byName);
    this.hasDiscounts = rows.some(hasDiscount);
  }

  get wanted(): Counted<Row>[] {
    return this.rows.filter(({ count }) => count);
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
