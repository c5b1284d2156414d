import { Component, input, output, signal } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModal } from '@ionic/angular/ion-modal';
import { addIcons } from 'ionicons';
import { calendarOutline, timeOutline } from 'ionicons/icons';

/** What the day picker and the time picker have in common: a labelled text that opens the wheels. */
@Component({
  selector: 'app-wheel-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <button
        type="button"
        class="choice"
        [disabled]="disabled()"
        [attr.aria-label]="label() + ', ' + (text() || hint())"
        (click)="open.set(true)"
      >
        <span [class.empty-choice]="!text()">{{ text() || hint() }}</span>
        <ion-icon [name]="wheels() === 'time' ? 'time-outline' : 'calendar-outline'" aria-hidden="true" />
      </button>
    </div>

    <ion-modal [isOpen]="open()" (didDismiss)="open.set(false)">
      <ng-template>
        <ion-datetime
          locale="en-IN"
          hourCycle="h23"
          minuteValues="0,15,30,45"
          [presentation]="wheels()"
          [preferWheel]="true"
          [showDefaultButtons]="true"
          cancelText="Cancel"
          doneText="OK"
          [min]="first()"
          [max]="last()"
          [value]="value()"
          (ionChange)="choose($event.detail.value)"
        />
      </ng-template>
    </ion-modal>
  `,
  styles: `
    :host {
      display: block;
    }

    .choice ion-icon {
      width: 1.125rem;
    }

    /* A disabled field would be faded, but its value must stay readable. */
    .choice:disabled {
      background: var(--paper);
      opacity: 1;
    }

    ion-modal {
      --width: fit-content;
      --height: fit-content;
      --border-radius: 14px;
    }

    /* Ionic's wheels are wider than small phones. */
    ion-datetime {
      min-width: min(350px, 94vw);
    }
  `,
  imports: [IonDatetime, IonIcon, IonModal],
})
export class WheelField {
  readonly wheels = input.required<'date' | 'month-year' | 'year' | 'time'>();
  readonly label = input.required<string>();
  readonly hint = input.required<string>();
  readonly text = input.required<string>();
  // The first and the last value that the wheels offer, and the one that they show: "2000-05-07" or "2000-05-07T10:15".
  readonly first = input<string>();
  readonly last = input<string>();
  readonly value = input<string>();
  readonly disabled = input(false);
  readonly chosen = output<string>();

  protected readonly open = signal(false);

  constructor() {
    addIcons({ calendarOutline, timeOutline });
  }

  protected choose(value: string | string[] | null | undefined): void {
    if (typeof value !== 'string') return;
    const last = this.last();
    // When the month changes, Ionic's wheels may come to stand on a later day than the last one that they offer.
    this.chosen.emit(last && value > last ? last : value);
  }
}
