/*
 * Writes a day and its times as one text, and hides its own element when there is neither a day
 * nor a time.
 */
import { Component, computed, input } from '@angular/core';
import { dayText } from '../../rules/dates';
import { joined } from '../../rules/texts';

/** A day and its times, which stay together on one line: "05-May-2021 @ 09:00 - 10:00". */
@Component({
  selector: 'app-when',
  template: '{{ dayText(day()) }} <span class="whole">{{ times() }}</span>',
  host: { '[hidden]': '!day() && !times()' },
})
export class When {
  readonly day = input.required<string | null | undefined>();
  readonly start = input.required<string | null | undefined>();
  readonly end = input.required<string | null | undefined>();
  readonly mark = input(' - ');

  protected readonly dayText = dayText;
  protected readonly times = computed(() => {
    const times = joined([this.start(), this.end()], this.mark());
    // The sign needs both sides. Without a day, the result is just "09:00 - 10:00"; without times,
    // no lone sign follows the day.
    return times && this.day() ? `@ ${times}` : times;
  });
}
