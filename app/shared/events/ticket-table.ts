/*
 * Lists each ticket class as a block of labelled values, with an early-bird date or seat count
 * depending on ffrtyp. The classes come from the post, and afterDiscount works out the offer price
 * for one class at a time. Missing values are rendered as empty text, and the style rule for an
 * empty dd then hides the entry together with its label. A dd must therefore hold nothing but its
 * interpolation: a blank left beside it would keep the label visible.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { Ticketed } from '../../../api/posts';
import { isGiven, same } from '../../rules/codes';
import { priceText } from '../../rules/money';
import { offerRuns, priceOf, ticketClasses } from '../../rules/tickets';
import { ScriptProvider } from '../../services/script.provider';

/** The ticket classes of an event with what each costs, now and without the early-bird offer. */
@Component({
  selector: 'app-ticket-table',
  template: `
    @for (each of classes(); track each.value) {
      <dl>
        <div>
          <dt>Class Name</dt>
          <dd class="strong">{{ each.name }}</dd>
        </div>
        <div>
          <dt>Seat Count</dt>
          <dd>{{ each.seats }}</dd>
        </div>
        <div>
          <dt>Price Per Seat</dt>
          <dd>{{ each.price ? priceText(each.price) + '/-' : '' }}</dd>
        </div>
        @if (post().ffrtyp === 'date') {
          <div>
            <dt>Early Bird Date</dt>
            <dd class="date">{{ scrpt.formatDate(post().erlybrddt ?? '') }}</dd>
          </div>
        }
        @if (post().ffrtyp === 'seat') {
          <div>
            <dt>Early Bird Seat</dt>
            <dd>{{ each.earlySeats }}</dd>
          </div>
        }
        @if (offered()) {
          <div class="wide">
            <dt>Price After Discount</dt>
            <dd class="strong">{{ afterDiscount(each) }}</dd>
          </div>
        }
      </dl>
    }
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    /* As many facts side by side as there is room for */
    dl {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(6.6em, 1fr));
      gap: 8px;
      margin: 0;
      padding: 10px 0;
      border-top: 1px solid var(--line);
      font-size: 0.9375rem;
      line-height: 1.35;
    }

    /* Hides a label without a value. */
    div:has(dd:empty) {
      display: none;
    }

    /* With a large font there is only one column, so nothing may span two. */
    @container (min-width: 13em) {
      .wide {
        grid-column: span 2;
      }
    }

    /* The end of a card needs no line. */
    :host(:not(:last-child)) dl:last-child {
      border-bottom: 1px solid var(--line);
    }

    :host(:last-child) dl:last-child {
      padding-bottom: 0;
    }

    dt {
      color: var(--ink-soft);
      font-size: 0.8125rem;
    }

    dd {
      margin: 0;
      overflow-wrap: anywhere;
    }

    .date {
      white-space: nowrap;
    }

    .strong {
      font-weight: 600;
    }
  `,
})
export class TicketTable {
  protected readonly scrpt = inject(ScriptProvider);
  protected readonly priceText = priceText;

  readonly post = input.required<Ticketed>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();

  protected readonly classes = computed(() => ticketClasses(this.post()));
  /**
   * Decides for the whole post whether the discount entry is drawn. The class and the day are
   * looked at only in afterDiscount, which can still leave the entry empty and so hidden.
   */
  protected readonly offered = computed(() => same(this.post().erlybrdffr, 1));

  /**
   * The parameter type is derived from ticketClasses, so it follows any change to what that
   * function returns.
   */
  protected afterDiscount(each: ReturnType<typeof ticketClasses>[number]): string {
    if (!this.post().ffrtyp) return '';
    // Whether the offer runs is asked for this class and this day, so two classes of one event can
    // differ. priceOf gets the answer as a flag and picks the price by it.
    const price = priceOf(each, offerRuns(this.post(), this.today(), each));
    // If priceText gives 400, the entry reads "₹400/-". Without a price the whole text is left
    // out, as a lone "₹/-" would keep the entry visible.
    return isGiven(price) ? `₹${priceText(price)}/-` : '';
  }
}
