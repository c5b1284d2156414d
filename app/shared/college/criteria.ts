/*
 * Lists criteria as labelled facts under a fixed heading, in the order in which the parent gives
 * them.
 */
import { Component, input } from '@angular/core';
import type { Criterion } from '../../rules/criteria';
import { Fact } from '../page/fact';

/** The eligibility criteria of a poster or an event. */
@Component({
  selector: 'app-criteria',
  template: `
    <h2>Eligibility Criteria is shown below</h2>
    @for (criterion of rows(); track criterion.label) {
      <app-fact [label]="criterion.label">{{ criterion.value }}</app-fact>
    }
  `,
  host: { class: 'card' },
  imports: [Fact],
})
export class Criteria {
  /**
   * Labels have to be unique, because the loop tracks rows by them.
   */
  readonly rows = input.required<readonly Criterion[]>();
}
