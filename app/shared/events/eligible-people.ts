/*
 * Renders the limits on who may come to an event as labelled facts. Genders, ages and occupations
 * are computed from the post, so they follow when a new record is passed in, while special needs
 * are read from the post in the template. The eligibility helpers parse genders and ages;
 * occupation codes are matched here.
 */
import { Component, computed, input } from '@angular/core';
import type { EventPostRecord } from '../../../api/events';
import { Fact } from '../page/fact';
import { ageLimits, gendersOf, spacedList, occupobjj } from './eligibility';

/**
 * Sets the order on screen, whatever the order in the post. A code that isn't listed here is
 * dropped.
 */
const occupations = ['std', 'emp', 'semp', 'ntwrk'];

/** Who may come to an event; a limit that isn't set has no line. */
@Component({
  selector: 'app-eligible-people',
  template: `
    @if (genders().length) {
      <app-fact [label]="'Eligible Gender' + colon()">
        @for (gender of genders(); track gender) {
          <div>{{ gender }}</div>
        }
      </app-fact>
    }
    @if (ages().length) {
      <app-fact [label]="'Eligible Age Limit' + colon()">{{ ages().join('-') }}</app-fact>
    }
    @if (occupations().length) {
      <app-fact [label]="'Eligible Occupation' + colon()">
        @for (occupation of occupations(); track occupation) {
          <div>{{ occupation }}</div>
        }
      </app-fact>
    }
    @if (post().elgblspclnds; as needs) {
      <app-fact [label]="'Eligible Special Needs' + colon()">{{ spacedList(needs) }}</app-fact>
    }
  `,
  imports: [Fact],
})
export class EligiblePeople {
  readonly post = input.required<EventPostRecord>();
  /** The text after each label; empty if the labels around have no colon. */
  readonly colon = input(' :');

  protected readonly spacedList = spacedList;
  protected readonly ages = computed(() => ageLimits(this.post()));
  protected readonly genders = computed(() => gendersOf(this.post().elgblgndr ?? ''));
  protected readonly occupations = computed(() => {
    const listed = (this.post().elgblccptn ?? '').split(/, */);
    // An unset value was split into [''], which matches no code, so the fact stays away. "emp,
    // std" gives std before emp, and "All" anywhere selects all four.
    return occupations.filter((code) => listed.includes('All') || listed.includes(code)).map(occupobjj);
  });
}
