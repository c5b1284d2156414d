import { Component, computed, inject, input } from '@angular/core';
import type { EventPostRecord } from '../../api/events';
import { Outside } from '../phone/outside';
import { ScriptProvider } from '../services/script.provider';
import { settings } from '../settings';
import { same } from '../shared/codes';
import { discountText, foodLines, paymentLogos } from '../shared/event-terms';
import { Fact } from '../shared/fact';
import { Pictures } from '../shared/pictures';
import { TicketAmount } from '../shared/ticket-amount';
import { TicketTable } from '../shared/ticket-table';
import { TypedLink } from '../shared/typed-link';
import { genders, occuparry } from './eligibility';
import { posterPictures } from './posters';

/** Everything that an organiser tells of an event, and who the organiser is. */
@Component({
  selector: 'app-event-card',
  templateUrl: './event-card.html',
  styleUrl: './post.css',
  imports: [Fact, Pictures, TicketAmount, TicketTable, TypedLink],
})
export class EventCard {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly outside = inject(Outside);

  readonly post = input.required<EventPostRecord>();
  readonly today = input.required<string>();

  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.vntpstr_imgs + this.post().vntid, this.post()),
  );
  protected readonly paid = computed(() => same(this.post().pdvnt, 1));
  protected readonly cancelled = computed(() => same(this.post().active, 2));
  protected readonly discount = computed(() => discountText(this.post(), this.today()));
  protected readonly oneDiscountedClass = computed(
    () => !!this.post().totalvalue && !this.post().totalvalue2,
  );
  protected readonly logos = computed(() => paymentLogos(this.post()));
  protected readonly food = computed(() => foodLines(this.post()));
  protected readonly genders = computed(() => genders(this.post().elgblgndr ?? ''));
  protected readonly occupations = computed(() => occuparry(this.post().elgblccptn ?? ''));
  protected readonly specialNeeds = computed(() => (this.post().elgblspclnds ?? '').replace(/,\s*/g, ', '));
  protected readonly organiserActive = computed(() => same(this.post().usractive, 1));
  protected readonly organiserDeleted = computed(() => same(this.post().usractive, 3));
  protected readonly created = computed(() => {
    const date = new Date(this.post().reqdt);
    return isNaN(date.getTime()) ? '' : `${this.scrpt.formatDate(date)} ${date.toTimeString().slice(0, 5)}`;
  });

  protected showVenue(): void {
    this.outside.open(`${settings.mapPlace}${this.post().vntlt},${this.post().vntlng}`);
  }
}
