import { Component, computed, input } from '@angular/core';
import type { Digit } from '../../api/common';
import { rupees } from '../rules/money';
import type { Totals } from '../rules/prices';

/** The sums of an order under its items. */
@Component({
  selector: 'app-bill',
  template: `
    @if (total()) {
      <div>
        <span>Amount</span>
        <span>₹&nbsp;{{ totals().itmorgttl1 }}/-</span>
      </div>
    }
    @if (totals().itmdscttl1) {
      <div>
        <span>Overall Discount&nbsp;:</span>
        <span>- ₹&nbsp;{{ totals().itmdscttl1 }}/-</span>
      </div>
    }
    @if (total()) {
      <div>
        <span>GST & Tax&nbsp;:</span>
        <span>₹&nbsp;{{ totals().itmorggst1 }}/-</span>
      </div>
      @if (withFee() && (free() || hasFee())) {
        <div>
          <span>{{ feeLabel() }}</span>
          <span>₹&nbsp;{{ free() ? 'Free Delivery' : rupees(fee()) + '/-' }}</span>
        </div>
      }
      <div class="total">
        <span>Total Amount:</span>
        <span>₹&nbsp;{{ total() }}/-</span>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      font-size: 0.875rem;
    }

    div {
      display: flex;
      justify-content: space-between;
      gap: 8px;
      padding: 2px 0;
    }

    span + span {
      white-space: nowrap;
    }

    .total {
      padding-top: 6px;
      font-size: 1.0625rem;
      font-weight: 600;
    }

    /* The keyboard is open, or the letters are large: the items need the room. */
    @media (max-height: 30em) {
      div:not(.total) {
        display: none;
      }
    }
  `,
})
export class Bill {
  protected readonly rupees = rupees;
  protected readonly hasFee = computed(() => Number(this.fee()) > 0);

  readonly totals = input.required<Totals>();
  readonly total = input.required<number>();
  readonly feeLabel = input.required<string>();
  readonly fee = input.required<Digit>();
  readonly free = input.required<boolean>();
  readonly withFee = input.required<boolean>();
}
