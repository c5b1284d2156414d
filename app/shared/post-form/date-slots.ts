/*
 * Draws a card for each offered slot and keeps the days and times in the two-way `slots` model,
 * which the parent binds. A picked day goes through `changeDate` and a picked time through
 * `changeTime`; both write through `change`, while a removal waits for a confirmation. The fields
 * open in sequence: the start time needs a day, the end time needs a start, and a day is locked
 * while the slot after it has one. The range of days is fixed when the component is created, but
 * the earliest start is worked out again as the slots change.
 */
import { Component, computed, inject, input, model } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { trashOutline } from 'ionicons/icons';
import { localDay } from '../../rules/dates';
import { earliestEnd, endFault, latestStart, nextQuarter, usualEnd } from '../../rules/times';
import { ScriptProvider } from '../../services/script.provider';
import { DateField } from '../fields/date-field';
import { TimeField } from '../fields/time-field';
import { Confirm } from '../sending/confirm';
import { type DateSlot, earliestDay, isOffered, withoutSlot } from './slots';

/** The texts of the date slots: the heading of the first, the heading of the others, and the label of each date. */
export interface DateWords {
  heading: string;
  optional: string;
  /**
   * Indexed by the slot's position. The card's accessible name adds the position plus one, so the
   * second slot reads "Event Date (Optional) 2" with the default words.
   */
  dates: readonly [string, string, string, string, string];
}

const another = 'Event Date (Optional)';

export const eventDateWords: DateWords = {
  heading: 'Select Event Date(s) [max 5 dates]',
  optional: 'Select Event Date(s) [Optional]',
  dates: ['Event Date', another, another, another, another],
};

/**
 * The fields for up to five days with their times, from today to three months ahead. A form starts with `fiveSlots()`,
 * binds `slots`, checks them with `slotChecks` and sends `dateRows`.
 */
@Component({
  selector: 'app-date-slots',
  template: `
    @for (slot of slots(); track $index) {
      @if (isOffered(slots(), $index, year1)) {
        <section class="card" role="group" [attr.aria-label]="words().dates[$index] + ' ' + ($index + 1)">
          <div class="head">
            <h2>{{ $index ? words().optional : words().heading }}</h2>
            @if ($index && slot.date) {
              <button type="button" aria-label="Remove Date" (click)="deletedate($index)">
                <ion-icon name="trash-outline" aria-hidden="true" />
              </button>
            }
          </div>
          @let first = earliestDay(slots(), $index, year);
          <app-date-field
            [attr.field]="'date' + ($index + 1)"
            hint="Select Date"
            [label]="words().dates[$index]"
            [first]="first"
            [last]="year1"
            [start]="first"
            [disabled]="!!slots()[$index + 1]?.date"
            [day]="slot.date"
            (dayChange)="changeDate($index, $event)"
          />
          @if (slot.date) {
            <div class="pair">
              <app-time-field
                [attr.field]="'start' + ($index + 1)"
                label="Start Time"
                [first]="$index ? '' : earliestStart()"
                [last]="latestStart"
                [time]="slot.start"
                (timeChange)="changeTime($index, { start: $event })"
              />
              @if (slot.start) {
                <app-time-field
                  [attr.field]="'end' + ($index + 1)"
                  label="End Time"
                  [first]="earliestEnd(slot.start)"
                  [start]="usualEnd(slot.start)"
                  [time]="slot.end"
                  (timeChange)="changeTime($index, { end: $event })"
                />
              }
            </div>
          }
        </section>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .head {
      display: flex;
      align-items: start;
      justify-content: space-between;
      gap: 12px;
    }

    .head button {
      flex: none;
      margin: -12px -12px 0 0;
      padding: 12px;
      border: 0;
      color: var(--ion-color-danger);
      background: none;
      font-size: 20px;
      line-height: 0;
    }

    /* Cancels the bottom margin of the fields, because they are the last in the card. */
    .pair {
      margin-bottom: -14px;
    }
  `,
  imports: [DateField, IonIcon, TimeField],
})
export class DateSlots {
  private readonly scrpt = inject(ScriptProvider);
  private readonly confirm = inject(Confirm);

  readonly words = input.required<DateWords>();
  /**
   * Must hold at least one slot, because `earliestStart` reads the first without a check. The
   * array is readonly: a change replaces it, which is what makes the signal notify its readers.
   */
  readonly slots = model.required<readonly DateSlot[]>();
  /** True if a start time today must be later than now. */
  readonly isAhead = input(true);

  // The first and the last day that can be chosen.
  protected readonly year = localDay(this.scrpt.newdate());
  /**
   * Holds a whole day, not a year. It is filled in the constructor because `setMonth` changes a
   * date in place and doesn't return the date.
   */
  protected readonly year1: string;

  /**
   * Empty means no lower limit. The template uses this for the first slot only, as later slots
   * can't be today once the first is taken.
   */
  protected readonly earliestStart = computed(() => {
    const now = this.scrpt.newdate();
    return this.isAhead() && this.slots()[0].date === localDay(now) ? nextQuarter(now) : '';
  });

  protected readonly isOffered = isOffered;
  protected readonly earliestDay = earliestDay;
  protected readonly latestStart = latestStart;
  protected readonly earliestEnd = earliestEnd;
  protected readonly usualEnd = usualEnd;

  constructor() {
    addIcons({ trashOutline });
    const inThreeMonths = this.scrpt.newdate();
    // A month past December carries into the next year: month index 10 (November) plus 3 is 13,
    // which becomes February.
    inThreeMonths.setMonth(inThreeMonths.getMonth() + 3);
    this.year1 = localDay(inThreeMonths);
  }

  protected changeDate(index: number, date: string): void {
    // An empty date skips the comparison, since several slots may be empty at once. The slot's own
    // position is left out, so picking its present day again is no duplicate.
    if (date && this.slots().some((slot, other) => other !== index && slot.date === date)) {
      this.scrpt.presentToast('You have already selected this date!!');
      // The times go along with the rejected day: if the first slot has 5 May and the second picks
      // it too, the second ends with no day, start or end.
      this.change(index, { date: '', start: '', end: '' });
    } else {
      // The day must be stored before the next check, because `earliestStart` reads it from
      // `slots`. On a day other than today it gives an empty string, and no start sorts before
      // that.
      this.change(index, { date });
      // The start time was chosen for another day. If the day is today now, that time may have passed.
      if (!index && this.slots()[0].start < this.earliestStart()) this.change(0, { start: '', end: '' });
    }
  }

  protected changeTime(index: number, time: Partial<DateSlot>): void {
    // The new time is merged in before the check, so a changed start is also tested against the
    // end chosen earlier.
    const slot = { ...this.slots()[index], ...time };
    const fault = endFault(slot.start, slot.end);
    if (fault) this.scrpt.presentToast(fault);
    // On a fault the start is kept and the end is emptied, whichever of the two was changed.
    this.change(index, fault ? { ...slot, end: '' } : slot);
  }

  protected async deletedate(index: number): Promise<void> {
    const blank = index < 4 ? ' ' : '';
    const message = `Are you sure you want to remove this date${blank}?`;
    if (await this.confirm.ask({ header: 'Remove Date', message })) {
      // The slots are read after the answer, so changes made while the question was open are kept.
      this.slots.set(withoutSlot(this.slots(), index));
    }
  }

  private change(index: number, members: Partial<DateSlot>): void {
    // Builds a new array and a new object for the changed slot; the other slots keep their
    // objects. Members that aren't passed keep their values.
    this.slots.update((slots) =>
      slots.map((slot, other) => (other === index ? { ...slot, ...members } : slot)),
    );
  }
}
