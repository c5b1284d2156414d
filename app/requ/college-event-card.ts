/*
 * Shows a college event to students with its pictures, price and tickets. What depends on the post
 * is computed from the input, so it is worked out again only after the post has changed. The day
 * comes from the parent as `today`, so this card reads no clock.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { CollegeEvent } from '../../api/college';
import { ScriptProvider } from '../services/script.provider';
import { same } from '../rules/codes';
import { seatPrice } from '../rules/event-terms';
import { Contact } from '../shared/page/contact';
import { EventFacts } from '../shared/events/event-facts';
import { EventLinks } from '../shared/events/event-links';
import { Fact } from '../shared/page/fact';
import { Pictures } from '../shared/pictures/pictures';
import { TicketTable } from '../shared/events/ticket-table';
import { posterPictures } from '../shared/pictures/posters';

/** What a college offers students. */
@Component({
  selector: 'app-college-event-card',
  templateUrl: './college-event-card.html',
  styleUrl: './post.css',
  imports: [Contact, EventFacts, EventLinks, Fact, Pictures, TicketTable],
})
export class CollegeEventCard {
  protected readonly scrpt = inject(ScriptProvider);

  /**
   * Must be set by the parent; reading it in a plain field initialiser would throw.
   */
  readonly post = input.required<CollegeEvent>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();

  /**
   * The folder and the event's `vntid` are joined directly, without a separator in between.
   */
  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.stdvntpstr_imgs + this.post().vntid, this.post()),
  );
  protected readonly price = computed(() => seatPrice(this.post()));
  protected readonly paid = computed(() => same(this.post().pdvnt, 1));
}
