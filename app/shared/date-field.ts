/*
 * Shows a day on a button that opens a modal with wheels. The click sets `open`, the picker's
 * change goes through `choose` into the `day` model, and `text` follows from that model. The
 * parent therefore gets a plain date without a time, whatever the picker adds.
 */
import { Component, computed, input, model, signal } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModal } from '@ionic/angular/ion-modal';
import { addIcons } from 'ionicons';
import { calendarOutline } from 'ionicons/icons';
import { dayText } from './dates';

/** A labelled day, chosen from wheels. It is held as "2000-05-07" and shown as 07-May-2000. */
@Component({
  selector: 'app-date-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <button
        type="button"
        class="choice"
        [attr.aria-label]="label() + ', ' + text()"
        (click)="open.set(true)"
      >
        <span [class.empty-choice]="!day()">{{ text() }}</span>
        <ion-icon name="calendar-outline" aria-hidden="true" />
      </button>
    </div>

    <ion-modal [isOpen]="open()" (didDismiss)="open.set(false)">
      <ng-template>
        <ion-datetime
          presentation="date"
          [preferWheel]="true"
          [showDefaultButtons]="true"
          cancelText="Cancel"
          doneText="OK"
          [value]="day() || start()"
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
      width: 18px;
    }

    ion-modal {
      --width: fit-content;
      --height: fit-content;
      --border-radius: 14px;
    }
  `,
  imports: [IonDatetime, IonIcon, IonModal],
  // What belongs to the field inside only.
  host: { '[attr.placeholder]': 'null' },
})
export class DateField {
  readonly label = input.required<string>();
  /**
   * Shown, and read out after the label, while `day` yields no text.
   */
  readonly placeholder = input('');
  /** Where the wheels stand while no day is chosen; today, unless told otherwise. */
  readonly start = input<string>();
  /**
   * Both null and an empty text mean that no day is chosen.
   */
  readonly day = model.required<string | null>();

  /**
   * Has to return to false when the modal is dismissed; otherwise the next click would set true
   * again, change nothing and open nothing.
   */
  protected readonly open = signal(false);
  protected readonly text = computed(() => dayText(this.day() ?? '') || this.placeholder());

  constructor() {
    // Registers the icon under the name "calendar-outline", which the template uses.
    addIcons({ calendarOutline });
  }

  /**
   * The picker's value may also be a list or missing, and then the day stays as it was. From
   * "2000-05-07T13:45:00" the first ten characters are kept, "2000-05-07".
   */
  protected choose(value: string | string[] | null | undefined): void {
    if (typeof value === 'string') this.day.set(value.slice(0, 10));
  }
}
