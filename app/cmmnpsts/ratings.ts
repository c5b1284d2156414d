import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { Digit, Rating } from '../../api/common';
import { ScriptProvider } from '../services/script.provider';
import { Portions, portion } from '../shared/lists/portions';

const words: Partial<Record<Digit, string>> = {
  1: 'Bad',
  2: 'Not Bad',
  3: 'Good',
  4: 'Great',
  5: 'Excellent',
};
const tints: Partial<Record<Digit, string>> = {
  1: '#e82026',
  2: '#f8724e',
  3: '#f3ae3d',
  4: '#86d34f',
  5: '#2eb435',
};

/** What customers said about a shop or a professional, without their names. */
@Component({
  selector: 'app-ratings',
  template: `
    <ion-content class="paper">
      @for (review of fdrtng()?.slice(0, reach); track $index) {
        <div class="card review" [style.--tint]="tints[review.rating]">
          <div>
            <h2>Anonymous</h2>
            <p>{{ review.ratetext || words[review.rating] }}</p>
          </div>
          <div class="rating">
            <time>{{ scrpt.formatDate(review.datefdbck || currentDate) }}</time>
            <strong>{{ review.rating }} ★</strong>
          </div>
        </div>
      } @empty {
        <div class="card empty">No Reviews</div>
      }
      <app-portions [total]="fdrtng()?.length ?? 0" [(reach)]="reach" />
    </ion-content>
  `,
  styles: `
    .review {
      display: flex;
      justify-content: space-between;
      gap: 12px;
      box-shadow: 0 0 8px var(--tint, rgb(23 50 58 / 10%));
    }

    h2 {
      margin: 0 0 6px;
    }

    p {
      margin: 0;
      overflow-wrap: anywhere;
    }

    .rating {
      display: flex;
      flex: none;
      flex-direction: column;
      align-items: flex-end;
      gap: 6px;
    }

    time {
      color: var(--ink-soft);
      font-size: 0.875rem;
    }
  `,
  host: { class: 'view' },
  imports: [IonContent, Portions],
})
export class Ratings {
  protected readonly scrpt = inject(ScriptProvider);

  readonly fdrtng = input<readonly Rating[] | null>();

  protected reach = portion;
  protected readonly words = words;
  protected readonly tints = tints;
  /** Stands in for a date that the server doesn't know. */
  protected readonly currentDate = this.scrpt.newdate();
}
