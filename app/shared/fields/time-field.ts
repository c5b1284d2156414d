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
  /** Not a `model`, because the page may refuse the chosen time. The field shows only what the page holds. */
  readonly time = input.required<string>();
  readonly timeChange = output<string>();

  protected readonly earliest = computed(() => (this.first() ? this.onAnyDay(this.first()) : undefined));
  protected readonly latest = computed(() => (this.last() ? this.onAnyDay(this.last()) : undefined));

  /** Adds the same day to all times, because the wheels can only compare full dates. */
  protected onAnyDay(time: string): string {
    return `2000-01-01T${time}`;
  }
}
