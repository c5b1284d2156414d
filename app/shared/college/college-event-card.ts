import { Component, booleanAttribute, computed, inject, input } from '@angular/core';
import type { CollegeEvent } from '../../../api/college';
import { seatPrice } from '../../rules/event-terms';
import { ScriptProvider } from '../../services/script.provider';
import { EventFacts } from '../events/event-facts';
import { EventLinks } from '../events/event-links';
import { TicketTable } from '../events/ticket-table';
import { Contact } from '../page/contact';
import { Fact } from '../page/fact';
import { Joined } from '../page/joined.pipe';
import { When } from '../page/when';
import { Pictures } from '../pictures/pictures';
import { posterPictures } from '../pictures/posters';
import { PaidOrFree } from './paid-or-free';

/** The event of a college, as students see it. Projected content: the eligibility criteria. */
@Component({
  selector: 'app-college-event-card',
  templateUrl: './college-event-card.html',
  styleUrl: '../page/post.css',
  imports: [Contact, EventFacts, EventLinks, Fact, Joined, PaidOrFree, Pictures, TicketTable, When],
})
export class CollegeEventCard {
  protected readonly scrpt = inject(ScriptProvider);

  readonly post = input.required<CollegeEvent>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();
  /** Whether the time has a line of its own. */
  readonly timeApart = input(false, { transform: booleanAttribute });
  /** The text for a discounted price without an early-bird offer. */
  readonly noOffer = input('');

  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.stdvntpstr_imgs + this.post().vntid, this.post()),
  );
  protected readonly price = computed(() => seatPrice(this.post()));
  /** The discounted price is left out, because the table of ticket classes shows it. */
  protected readonly terms = computed<CollegeEvent>(() => ({ ...this.post(), totalvalue: '' }));
}
