/*
 * Shows one service with its name, price, hours and picture, and the price calculation below. The
 * card never changes the row: a tap on the tick line emits `selection`, the parent changes
 * `count`, and the tick is drawn from that. A service that isn't available shows N/A in place of
 * the tick line, so it can't be ticked.
 */
import { Component, inject, input, output } from '@angular/core';
import type { RateRow } from '../../api/services';
import { same } from '../rules/codes';
import { nameOf } from '../rules/item-names';
import { priceText } from '../rules/money';
import type { Counted } from '../rules/prices';
import { ScriptProvider } from '../services/script.provider';
import { TickLine } from '../shared/fields/tick-line';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { Picture } from '../shared/pictures/picture';
import { PriceLines } from './price-lines';

/** One service of a professional's rate card, to be ticked. */
@Component({
  selector: 'app-rate-card',
  template: `
    <div class="item">
      @if (!available) {
        <span class="gone">N/A</span>
      } @else if (canChoose()) {
        <app-tick-line whole [name]="row().items" [ticked]="!!row().count" (toggled)="selection.emit()" />
      }
      <div class="text">
        <strong>{{ nameOf(row()) }}</strong>
        @if (!available) {
          <span>N/A</span>
        }
        <span class="price">₹{{ priceText(row().orgamt) }}/-</span>
        <span class="note">
          <img src="assets/imgs/noofpies.png" alt="" />
          No. of Hours {{ row().hrs }}
        </span>
      </div>
      <app-picture [source]="picture" />
    </div>
    <app-price-lines [row]="row()" />
  `,
  styleUrl: './item-card.css',
  host: { class: 'card' },
  imports: [Picture, PriceLines, TickLine],
})
export class RateCard {
  private readonly scrpt = inject(ScriptProvider);
  protected readonly priceText = priceText;
  protected readonly nameOf = nameOf;

  readonly row = input.required<Counted<RateRow>>();
  readonly open = input.required<boolean>();
  readonly canChoose = input.required<boolean>();
  readonly selection = output();

  /**
   * Both conditions count: if `open` is false, the card shows N/A whatever its `flag` is, and with
   * `open` true a row still needs the `flag` 1.
   */
  protected get available(): boolean {
    return this.open() && same(this.row().flag, 1);
  }

  /**
   * `itmsimg` only tells whether there is a picture. The file is named after the row's id:
   * `rtcrdid` 12 gives '12.png'.
   */
  protected get picture(): string | undefined {
    const { itmsimg, rtcrdid } = this.row();
    return itmsimg ? freshPicture(`${this.scrpt.rtcrd_itmsimg}${rtcrdid}.png`) : undefined;
  }
}
