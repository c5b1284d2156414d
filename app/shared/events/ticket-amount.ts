/*
 * Shows what a ticket costs on a given day and, while an early-bird offer runs, how long that
 * price holds. Both texts are computed from the same post, class and day, so they change together.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { Ticketed } from '../../../api/posts';
import { isGiven } from '../../rules/codes';
import { priceText } from '../../rules/money';
import { chosenClass, offerRuns, ticketPrice } from '../../rules/tickets';
import { ScriptProvider } from '../../services/script.provider';

/** Today's price of a ticket in one class, and until when it is valid. */
@Component({
  selector: 'app-ticket-amount',
  template: `
    ₹{{ price() }}/-
    @if (valid()) {
      <span>{{ valid() }}</span>
    }
  `,
  styles: `
    span {
      display: inline-block;
      color: var(--ion-color-danger);
      font-size: 0.8125rem;
      font-weight: 400;
    }
  `,
})
export class TicketAmount {
  private readonly scrpt = inject(ScriptProvider);

  readonly post = input.required<Ticketed>();
  readonly today = input.required<string>();
  readonly prcclss = input('');

  protected readonly price = computed(() =>
    priceText(ticketPrice(this.post(), this.prcclss(), this.today())),
  );
  protected readonly valid = computed(() => {
    // Without a day there is no note, but the price is still worked out.
    if (!this.today()) return '';
    const post = this.post();
    const chosen = chosenClass(post, this.prcclss());
    if (!isGiven(chosen.afterDiscount) || !offerRuns(post, this.today(), chosen)) return '';
    if (post.ffrtyp === 'date') return `(Valid Till ${this.scrpt.formatDate(post.erlybrddt!)})`;
    // An offer of type "date" has returned above, so any other type counts seats: 20 early seats
    // give "(Valid Till First 20 Seat(s).)", and an empty count gives no note.
    return chosen.earlySeats ? `(Valid Till First ${chosen.earlySeats} Seat(s).)` : '';
  });
}
