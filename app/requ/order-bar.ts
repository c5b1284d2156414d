import { Component, computed, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Digit } from '../../api/common';
import { priceText } from '../rules/money';
import { Actions } from '../shared/page/actions';
import type { OfferList } from './offer-list';

/**
 * The footer below a list of items or services: the sums, and the buttons that lead to the checkout and back. Further
 * buttons can go inside. It shows even before anything is chosen: if it appeared on the first tap, it would cover the
 * tapped item.
 */
@Component({
  selector: 'app-order-bar',
  template: `
    @let chckt = list().chckt;
    @let totals = list().totals;
    @let isEmpty = !chosen() && !list().extra.open;
    <app-actions [note]="why()">
      @if (canChoose() && (total() || !(chckt || why()))) {
        <dl above>
          <div>
            <dt>Amount</dt>
            <dd>₹&nbsp;{{ totals.itmorgttl1 }}/-</dd>
          </div>
          @if (totals.itmdscttl1 || (!chckt && list().hasDiscounts)) {
            <div>
              <dt>Overall Discount&nbsp;:</dt>
              <dd>- ₹&nbsp;{{ totals.itmdscttl1 || '0.00' }}/-</dd>
            </div>
          }
          <div>
            <dt>GST & Tax&nbsp;:</dt>
            <dd>₹&nbsp;{{ totals.itmorggst1 }}/-</dd>
          </div>
          @if (atHome() && (free() || hasFee())) {
            <div>
              <dt>{{ feeLabel() }}</dt>
              <dd>₹&nbsp;{{ free() ? 'Free Delivery' : priceText(fee()) + '/-' }}</dd>
            </div>
          }
          <div class="total">
            <dt>Total Amount:</dt>
            <dd>₹&nbsp;{{ total() }}/-</dd>
          </div>
        </dl>
      }
      @if (canChoose() && !chckt) {
        <ion-button [disabled]="isEmpty" (click)="checkout.emit()">Checkout</ion-button>
      }
      @if (canChoose() && chckt) {
        <ion-button fill="outline" (click)="viewlist.emit()">View List</ion-button>
      }
      <ng-content />
    </app-actions>
  `,
  styles: `
    dl {
      margin-top: 0;
      font-size: 0.875rem;
    }

    div {
      display: flex;
      justify-content: space-between;
      gap: 8px;
      padding: 2px 0;
    }

    dd {
      margin: 0;
      white-space: nowrap;
    }

    .total {
      padding-top: 6px;
      font-size: 1.0625rem;
      font-weight: 600;
    }

    /* If the keyboard is open, or the font is large, only the total shows, because the items need the room. */
    @media (max-height: 30em) {
      div:not(.total) {
        display: none;
      }
    }
  `,
  imports: [Actions, IonButton],
})
export class OrderBar {
  /** Why the customer can't order. */
  readonly why = input.required<string>();
  readonly list = input.required<OfferList>();
  /** Whether there is something that the customer can choose. */
  readonly canChoose = input.required<boolean>();
  /** True if the customer has chosen something that can be ordered. */
  readonly chosen = input.required<boolean>();
  readonly total = input.required<number>();
  /** True for a delivery, or a visit at the customer's place. The next members say what that costs. */
  readonly atHome = input.required<boolean>();
  readonly feeLabel = input.required<string>();
  readonly fee = input.required<Digit>();
  readonly free = input.required<boolean>();
  readonly checkout = output();
  readonly viewlist = output();

  protected readonly priceText = priceText;
  protected readonly hasFee = computed(() => Number(this.fee()) > 0);
}
