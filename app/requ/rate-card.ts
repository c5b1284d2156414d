import { Component, inject, input, output } from '@angular/core';
import type { RateRow } from '../../api/services';
import { ScriptProvider } from '../services/script.provider';
import { same } from '../shared/codes';
import { PhotoViewer } from '../shared/photo-viewer';
import { TickBox } from '../shared/tick-box';
import { PriceLines } from './price-lines';
import type { Counted } from './prices';
import { freshPicture } from './profile';

/** One service of a professional's rate card, to be ticked. */
@Component({
  selector: 'app-rate-card',
  template: `
    <div class="item">
      @if (!available) {
        <span class="gone">N/A</span>
      } @else if (canChoose()) {
        <app-tick-box [name]="row().items" [ticked]="!!row().count" (toggled)="selection.emit()" />
      }
      <div class="text">
        <strong>
          {{ row().items }}
          @if (row().itemslng) {
            &nbsp;/ {{ row().itemslng }}
          }
        </strong>
        @if (!available) {
          <span>N/A</span>
        }
        <span class="price">₹{{ row().orgamt }}/-</span>
        <span class="note">
          <img src="assets/imgs/noofpies.png" alt="" />
          No. of Hours {{ row().hrs }}
        </span>
      </div>
      @if (picture; as source) {
        <button type="button" class="picture" aria-label="Picture" (click)="viewer.presentImage(source)">
          <img [src]="source" alt="" loading="lazy" />
        </button>
      } @else {
        <img class="picture" src="assets/imgs/img_na.png" alt="" />
      }
    </div>
    <app-price-lines [row]="row()" />
  `,
  styleUrl: './item-card.css',
  host: { class: 'card' },
  imports: [PriceLines, TickBox],
})
export class RateCard {
  private readonly scrpt = inject(ScriptProvider);
  protected readonly viewer = inject(PhotoViewer);

  readonly row = input.required<Counted<RateRow>>();
  readonly open = input.required<boolean>();
  readonly canChoose = input.required<boolean>();
  readonly selection = output();

  protected get available(): boolean {
    return this.open() && same(this.row().flag, 1);
  }

  protected get picture(): string | undefined {
    const { itmsimg, rtcrdid } = this.row();
    return itmsimg ? freshPicture(`${this.scrpt.rtcrd_itmsimg}${rtcrdid}.png`) : undefined;
  }
}
