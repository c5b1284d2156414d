import { Component, computed, input, output } from '@angular/core';
import { dayText } from '../../rules/dates';
import { WheelField } from './wheel-field';

/**
 * For each precision: the kind of wheels, how many characters of "2000-05-07" are held, and from which character on
 * "07-May-2000" is shown.
 */
const parts = {
  day: { wheels: 'date', held: 10, shown: 0 },
  month: { wheels: 'month-year', held: 7, shown: 3 },
  year: { wheels: 'year', held: 4, shown: 7 },
} as const;

export type DatePart = keyof typeof parts;

/** The text for a day, a month or a year: "07-May-2000", "May-2000" or "2000". */
export function datePartText(day: string | null, part: DatePart): string {
  if (!day || part === 'day') return dayText(day);
  const { held, shown } = parts[part];
  return dayText(day.slice(0, held) + '-01-01'.slice(held - 4)).slice(shown);
}

/** A labelled day, month or year, chosen from wheels. A day is held as "2000-05-07" and shown as 07-May-2000. */
@Component({
  selector: 'app-date-field',
  template: `
    <app-wheel-field
      [wheels]="part().wheels"
      [label]="label()"
      [hint]="hint()"
      [text]="text()"
      [first]="first()"
      [last]="last()"
      [disabled]="disabled()"
      [value]="day() || start()"
      (chosen)="dayChange.emit($event.slice(0, part().held))"
    />
  `,
  imports: [WheelField],
})
export class DateField {
  readonly label = input.required<string>();
  readonly hint = input('');
  readonly first = input<string>();
  readonly last = input<string>();
  /** Where the wheels stand while no day is chosen; today, unless told otherwise. */
  readonly start = input<string>();
  readonly disabled = input(false);
  readonly precision = input<DatePart>('day');
  /** Not a `model`, because the page may refuse the chosen day. The field shows only what the page holds. */
  readonly day = input.required<string | null>();
  readonly dayChange = output<string>();

  protected readonly part = computed(() => parts[this.precision()]);
  protected readonly text = computed(() => datePartText(this.day(), this.precision()));
}
