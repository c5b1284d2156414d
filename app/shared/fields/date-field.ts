import { Component, computed, input, output } from '@angular/core';
import { dayText } from '../../rules/dates';
import { WheelField } from './wheel-field';

/** How much of "2000-05-07" is held, and from where on 07-May-2000 is shown. */
const parts = {
  day: { wheels: 'date', held: 10, shown: 0 },
  month: { wheels: 'month-year', held: 7, shown: 3 },
  year: { wheels: 'year', held: 4, shown: 7 },
} as const;

/** A labelled day, month or year, chosen from wheels. A day is held as "2000-05-07" and shown as 07-May-2000. */
@Component({
  selector: 'app-date-field',
  template: `
    <app-wheel-field
      [wheels]="part().wheels"
      [label]="label()"
      [placeholder]="placeholder()"
      [text]="text()"
      [first]="first()"
      [last]="last()"
      [disabled]="disabled()"
      [value]="day() || start()"
      (chosen)="dayChange.emit($event.slice(0, part().held))"
    />
  `,
  imports: [WheelField],
  // What belongs to the field inside only.
  host: { '[attr.placeholder]': 'null' },
})
export class DateField {
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly first = input<string>();
  readonly last = input<string>();
  /** Where the wheels stand while no day is chosen; today, unless told otherwise. */
  readonly start = input<string>();
  readonly disabled = input(false);
  readonly precision = input<keyof typeof parts>('day');
  /** What shows is what the page holds, which may refuse a day. */
  readonly day = input.required<string | null>();
  readonly dayChange = output<string>();

  protected readonly part = computed(() => parts[this.precision()]);
  protected readonly text = computed(() => {
    const day = this.day();
    return day ? dayText(day + '-01-01'.slice(day.length - 4)).slice(this.part().shown) : '';
  });
}
