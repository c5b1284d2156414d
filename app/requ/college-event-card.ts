import { Component, computed, inject, input } from '@angular/core';
import type { CollegeEvent } from '../../api/college';
import { ScriptProvider } from '../services/script.provider';
import { same } from '../shared/codes';
import { discountText, foodLines, paymentLogos } from '../shared/event-terms';
import { Fact } from '../shared/fact';
import { Pictures } from '../shared/pictures';
import { TicketTable } from '../shared/ticket-table';
import { TypedLink } from '../shared/typed-link';
import { posterPictures } from './posters';

/** What a college offers students. */
@Component({
  selector: 'app-college-event-card',
  templateUrl: './college-event-card.html',
  styleUrl: './post.css',
  imports: [Fact, Pictures, TicketTable, TypedLink],
})
export class CollegeEventCard {
  protected readonly scrpt = inject(ScriptProvider);

  readonly post = input.required<CollegeEvent>();
  readonly today = input.required<string>();

  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.stdvntpstr_imgs + this.post().vntid, this.post()),
  );
  protected readonly paid = computed(() => same(this.post().pdvnt, 1));
  protected readonly discount = computed(() => discountText(this.post(), this.today()));
  protected readonly logos = computed(() => paymentLogos(this.post()));
  protected readonly food = computed(() => foodLines(this.post()));
}
