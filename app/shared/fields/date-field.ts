import { Component, input, output } from '@angular/core';
import { dayText } from '../../rules/dates';
import { WheelField } from './wheel-field';

/** A labelled day, chosen from wheels. It is held as "2000-05-07" and shown as 07-May-2000. */
@Component({
  selector: 'app-date-field',
  template: `
    <app-wheel-field
      wheels="date"
      [label]="label()"
      [placeholder]="placeholder()"
      [text]="dayText(day() ?? '')"
      [first]="first()"
      [last]="last()"
      [disabled]="disabled()"
      [value]="day() || start()"
      (chosen)="dayChange.emit($event.slice(0, 10))"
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
  /** What shows is what the page holds, which may refuse a day. */
  readonly day = input.required<string | null>();
  readonly dayChange = output<string>();

  protected readonly dayText = dayText;
}
