/*
 * Lists the terms of an event as labelled facts, each left out when the post has nothing for it.
 * The computed members hand the post, and for the discount also the day, to the shared rule
 * functions, and the template tests their results before it draws a fact. The price after discount
 * goes to the ticket amount component, which works out the figure itself.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { EventDetails } from '../../../api/posts';
import { discountText, foodLines, isCancelled, paymentLogos } from '../../rules/event-terms';
import { hasDiscountedPrice, hasPrice } from '../../rules/tickets';
import { ScriptProvider } from '../../services/script.provider';
import { Fact } from '../page/fact';
import { TicketAmount } from './ticket-amount';

/** An event's discount, payment modes, food and status, and the last days to register and pay. */
@Component({
  selector: 'app-event-facts',
  template: `
    @let post = this.post();
    @if (post.dscnttyp) {
      <app-fact label="Discount Percentage/Price :">{{ discount() }}</app-fact>
    }
    @if (hasDiscountedPrice(post) && !post.totalvalue2 && hasPrice(post, '', today())) {
      <app-fact main label="Price Per Seat After Discount :">
        <app-ticket-amount [post]="post" [today]="today()" />
      </app-fact>
    }
    @if (logos().length) {
      <app-fact label="Mode of Payment :">
        @for (logo of logos(); track logo.name) {
          <img [src]="logo.picture" [alt]="logo.name" />
        }
      </app-fact>
    }
    @if (food().length) {
      <app-fact label="Food & Refreshments :">
        @for (line of food(); track line) {
          <div>{{ line }}</div>
        }
      </app-fact>
    }
    @if (cancelled()) {
      <app-fact label="Event Status :"><strong>Organizer cancelled this Event</strong></app-fact>
    }
    @if (post.prrgs) {
      <app-fact label="Prior Registration :">{{ post.prrgs === 'Yes' ? 'Yes' : 'N/A' }}</app-fact>
    }
    @if (post.prrgs === 'Yes' && post.prrdt) {
      <app-fact label="Prior Registration Date :">{{ scrpt.formatDate(post.prrdt) }}</app-fact>
    }
    @if (post.pydt) {
      <app-fact label="Pay On/Before :">{{ scrpt.formatDate(post.pydt) }}</app-fact>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    img {
      width: 34px;
      height: 34px;
      margin-inline-end: 6px;
      vertical-align: middle;
    }

    strong {
      color: var(--ion-color-danger);
    }
  `,
  imports: [Fact, TicketAmount],
})
export class EventFacts {
  protected readonly scrpt = inject(ScriptProvider);
  /**
   * A template reaches only members of its class, so the imported functions are held as fields.
   * The template asks hasPrice about the class '', which is also the default class of the ticket
   * amount, so the check and the price shown concern the same class.
   */
  protected readonly hasDiscountedPrice = hasDiscountedPrice;
  protected readonly hasPrice = hasPrice;

  /**
   * For prrgs, "Yes" shows as it is and any other text as "N/A"; empty gives no fact. The
   * registration date needs both "Yes" and a prrdt.
   */
  readonly post = input.required<EventDetails>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();
  /** True if this component says that the event was cancelled. False on pages that show the status elsewhere. */
  readonly status = input(true);
  /** The text for a discount without an early-bird offer. */
  readonly noOffer = input('');

  /**
   * The fallback shows only for a post with a dscnttyp, because the template tests that first.
   * With the default '' the label then stands without a text.
   */
  protected readonly discount = computed(() => discountText(this.post(), this.today()) || this.noOffer());
  protected readonly logos = computed(() => paymentLogos(this.post()));
  protected readonly food = computed(() => foodLines(this.post()));
  /**
   * With status false this is false whatever the post says, so the page itself has to tell of a
   * cancellation.
   */
  protected readonly cancelled = computed(() => this.status() && isCancelled(this.post()));
}
