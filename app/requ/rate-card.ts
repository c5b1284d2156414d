import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkbox, squareOutline } from 'ionicons/icons';
import type { RateRow } from '../../api/services';
import { ScriptProvider } from '../services/script.provider';
import { same } from '../shared/codes';
import { PhotoViewer } from '../shared/photo-viewer';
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
        <button
          type="button"
          class="tick"
          role="checkbox"
          [attr.aria-checked]="!!row().count"
          [attr.aria-label]="row().items"
          (click)="selection.emit()"
        >
          <ion-icon [name]="row().count ? 'checkbox' : 'square-outline'" aria-hidden="true" />
        </button>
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
  styles: `
    .tick {
      margin: -8px 0 -8px -8px;
      padding: 8px;
      border: 0;
      color: var(--ion-color-primary);
      background: none;
      font-size: 28px;
      line-height: 0;
    }
  `,
  host: { class: 'card' },
  imports: [IonIcon, PriceLines],
})
export class RateCard {
  private readonly scrpt = inject(ScriptProvider);
  protected readonly viewer = inject(PhotoViewer);

  readonly row = input.required<Counted<RateRow>>();
  readonly open = input.required<boolean>();
  readonly canChoose = input.required<boolean>();
  readonly selection = output();

  constructor() {
    addIcons({ checkbox, squareOutline });
  }

  protected get available(): boolean {
    return this.open() && same(this.row().flag, 1);
  }

  protected get picture(): string | undefined {
    const { itmsimg, rtcrdid } = this.row();
    return itmsimg ? freshPicture(`${this.scrpt.rtcrd_itmsimg}${rtcrdid}.png`) : undefined;
  }
}
