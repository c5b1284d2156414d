import { Component, computed, input, output } from '@angular/core';
import { WheelField } from './wheel-field';

/** A labelled time of the day in quarter hours, chosen from wheels and held as "10:15". */
@Component({
  selector: 'app-time-field',
  template: `
    <app-wheel-field
      wheels="time"
      [label]="label()"
      [hint]="hint()"
      [text]="time()"
      [first]="earliest()"
      [last]="latest()"
      [value]="onAnyDay(time() || start() || first() || '09:00')"
      (chosen)="timeChange.emit($event.slice(11, 16))"
    />
  `,
  imports: [WheelField],
})
export class TimeField {
  readonly label = input.required<string>();
  readonly hint = input('');
  // The earliest and the latest time that are offered.
  readonly first = input('');
  readonly last = input('');
  /** Where the wheels stand while no time is chosen, if not at the earliest one. */
  readonly start = input('');
  /** What shows is what the page holds, which may refuse a time. */
  readonly time = input.required<string>();
  readonly timeChange = output<string>();

  protected readonly earliest = computed(() => (this.first() ? this.onAnyDay(this.first()) : undefined));
  protected readonly latest = computed(() => (this.last() ? this.onAnyDay(this.last()) : undefined));

  /** The wheels compare times of one and the same day. */
  protected onAnyDay(time: string): string {
    return `2000-01-01T${time}`;
  }
}
