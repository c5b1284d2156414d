import { Component, computed, input, output } from '@angular/core';
import { dayText } from '../../rules/dates';
import { WheelField } from './wheel-field';

/** How much of "2000-05-07" is held, and from where on 07-May-2000 is shown. */
const parts = {
  day: { wheels: 'date', held: 10, shown: 0 },
  month: { wheels: 'month-year', held: 7, shown: 3 },
  year: { wheels: 'year', held: 4, shown: 7 },
} as const;

export type DatePart = keyof typeof parts;

/** What is shown of a day, or of the month or the year that is held of it. */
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
  /** What shows is what the page holds, which may refuse a day. */
  readonly day = input.required<string | null>();
  readonly dayChange = output<string>();

  protected readonly part = computed(() => parts[this.precision()]);
  protected readonly text = computed(() => datePartText(this.day(), this.precision()));
}
