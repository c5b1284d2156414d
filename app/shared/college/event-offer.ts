import { Component, computed, input } from '@angular/core';
import type { CollegeEvent } from '../../../api/college';
import { seatPrice } from '../../rules/event-terms';
import { EventFacts } from '../events/event-facts';
import { EventLinks } from '../events/event-links';
import { TicketTable } from '../events/ticket-table';
import { Fact } from '../page/fact';

/** The prices, terms and links of a college's event, as placement officers see them. */
@Component({
  selector: 'app-event-offer',
  template: `
    @if (price(); as price) {
      <app-fact label="Price per Seat :">{{ price }}</app-fact>
    }
    @if (post().tcktnm) {
      <app-ticket-table [post]="post()" [today]="today()" />
    }
    <app-event-facts [post]="terms()" [today]="today()" [status]="status()" />
    <app-event-links
      video="Click Here for Videos"
      website="Click Here to visit Event Website"
      [post]="post()"
    />
  `,
  styles: `
    :host {
      display: block;
    }

    app-ticket-table {
      margin: 8px 0;
    }
  `,
  imports: [EventFacts, EventLinks, Fact, TicketTable],
})
export class EventOffer {
  readonly post = input.required<CollegeEvent>();
  /** As 2021-05-07. If it is empty, early-bird offers show even when they are over. */
  readonly today = input('');
  /** Whether to tell that the event was cancelled. */
  readonly status = input(true);

  /** Empty for several ticket classes, because the table shows their prices. */
  protected readonly price = computed(() => {
    const post = this.post();
    return post.stamt2 || post.stamt21 ? '' : seatPrice(post);
  });
  /** Without the last days to register and to pay, because they concern only those who apply. */
  protected readonly terms = computed<CollegeEvent>(() => ({
    ...this.post(),
    prrgs: '',
    prrdt: null,
    pydt: null,
  }));
}
