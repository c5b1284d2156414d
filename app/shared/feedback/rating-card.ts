import { Component, inject, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { Digit } from '../../../api/common';
import { passes } from '../../rules/checks';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { ScriptProvider } from '../../services/script.provider';
import { Leaving } from '../page/leaving';
import { Stars } from './stars';

/** A rating of an order, an event or a donation. */
export interface Feedback {
  rating: number;
  ratetext: string;
}

export interface FeedbackWords {
  noStar: string;
  tooLong: string;
  /** How many characters the text may have. */
  most: number;
  submit: string;
}

/** Shows the rating that the user has given, or lets him give one. */
@Component({
  selector: 'app-rating-card',
  template: `
    @if (!rating() && !ratetext()) {
      <app-stars [(stars)]="feedback.rating" />
      @if (open()) {
        <div class="field">
          <ion-textarea
            aria-label="Comments"
            fill="outline"
            [rows]="2"
            [placeholder]="placeholder()"
            [maxlength]="limit()"
            [(ngModel)]="feedback.ratetext"
          />
        </div>
        <ion-button expand="block" (click)="submit()">
          {{ words().submit }}
        </ion-button>
      }
    } @else {
      <p class="given" [attr.aria-label]="rating() + ' of 5 stars'">
        <span aria-hidden="true">{{ '★'.repeat(+(rating() ?? 0)) }}</span>
      </p>
      @if (open() && ratetext()) {
        <p>{{ ratetext() }}</p>
      }
    }
  `,
  styles: `
    p {
      margin: 0;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    .given {
      color: #c77700;
      font-size: 26px;
    }

    .field {
      margin-top: 8px;
    }
  `,
  host: { class: 'card' },
  imports: [FormsModule, IonButton, IonTextarea, Stars],
})
export class RatingCard {
  private readonly scrpt = inject(ScriptProvider);
  private readonly connectivity = inject(ConnectivityProvider);

  // The rating that the user has given before, if any.
  readonly rating = input.required<Digit | null>();
  readonly ratetext = input.required<string | null>();
  /** True if the other side still has an account. Otherwise no text shows, and no rating can be sent. */
  readonly open = input(true);
  readonly placeholder = input('');
  /** How many characters the text field accepts; null for any number. */
  readonly limit = input<number | null>(null);
  readonly words = input.required<FeedbackWords>();
  /** Sends the rating, and tells how it ended. */
  readonly send = input.required<(feedback: Feedback) => Promise<unknown>>();

  protected readonly feedback: Feedback = { rating: 0, ratetext: '' };

  constructor() {
    inject(Leaving).askIf(() => !this.rating() && !!this.feedback.ratetext.trim());
  }

  protected submit(): void {
    const { noStar, tooLong, most } = this.words();
    const right = passes(this.scrpt, () => [
      this.connectivity.onlineCheck,
      [this.feedback.rating > 0, noStar],
      [this.feedback.ratetext.length <= most, tooLong],
    ]);
    if (right) void this.send()({ ...this.feedback });
  }
}
