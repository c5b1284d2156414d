/*
 * Lays out the price of one row as a calculation: the discount and the reduced amount if there is
 * a discount, the tax if there is one, and in any case the total. `row` and `count` go through
 * `priced`, and the amounts in the template come from that one result, so the lines belong to the
 * same calculation.
 */
import { Component, computed, input } from '@angular/core';
import type { PricedRow } from '../../api/common';
import { same } from '../rules/codes';
import { priceText } from '../rules/money';
import { hasDiscount, priced } from '../rules/prices';

/** How the price of a chosen item or service is calculated: discount, tax and total. */
@Component({
  selector: 'app-price-lines',
  template: `
    @if (discounted()) {
      <div>
        <dt>
          <img src="assets/imgs/discount_icon.png" alt="" />
          @if (row().dscnttyp === 'prz') {
            Discount by Price(₹{{ priceText(row().dscntprz) }}/-)
          } @else {
            Discount by Percentage({{ row().dscntprcntg }}%)
          }
        </dt>
        <dd>₹{{ amounts().itmdscnt }}/-</dd>
      </div>
      <div>
        <dt>
          <img src="assets/imgs/discount_icon.png" alt="" />
          Amount After Discount
        </dt>
        <dd>₹{{ amounts().dscprice }}/-</dd>
      </div>
    }
    @if (taxed()) {
      <div>
        <dt>
          <img src="assets/imgs/bank.png" alt="" />
          GST & Tax ({{ row().gst }}%)
        </dt>
        <dd>₹{{ amounts().gstvalue }}/-</dd>
      </div>
    }
    <div class="total">
      <dt>Total Amount</dt>
      <dd>₹{{ amounts().price }}/-</dd>
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-top: 10px;
      padding-top: 10px;
      border-top: 1px dashed var(--line);
      font-size: 0.875rem;
    }

    /* An amount goes below its words where large letters leave no room for both. */
    div {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      gap: 0 12px;
      padding: 3px 0;
    }

    dt {
      flex: 1 1 8rem;
    }

    img {
      width: 18px;
      height: 18px;
      margin-inline-end: 4px;
      vertical-align: text-bottom;
    }

    dd {
      margin: 0 0 0 auto;
      white-space: nowrap;
    }

    .total {
      font-weight: 600;
    }
  `,
})
export class PriceLines {
  readonly row = input.required<PricedRow>();
  /**
   * A parent that binds no count, such as the rate card, gets the price of one.
   */
  readonly count = input(1);

  protected readonly priceText = priceText;
  /**
   * Recalculated only when an input gets a new value. A change inside the same row object isn't
   * noticed, so a new number has to come in through `count`.
   */
  protected readonly amounts = computed(() => priced(this.row(), this.count()));
  protected readonly discounted = computed(() => hasDiscount(this.row()));
  /**
   * `!!` drops an empty or missing `gst`, but the text '0' is truthy, so zero needs the comparison
   * with `same`.
   */
  protected readonly taxed = computed(() => !same(this.row().gst, 0) && !!this.row().gst);
}
