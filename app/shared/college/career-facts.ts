/*
 * Lays out one post as labelled facts. The request content falls back to N/A, while salary and
 * duration are left out when empty. A duration of 'NA' stands alone; any other is joined with its
 * unit, so '6' and 'Months' give '6 Months'.
 */
import { Component, computed, input } from '@angular/core';
import type { CareerPost } from '../../../api/college';
import { postedAs, salaryText } from '../../rules/careers';
import { Fact } from '../page/fact';
import { When } from '../page/when';

/** What a company's poster tells students of the interview and of the work. */
@Component({
  selector: 'app-career-facts',
  template: `
    @let post = this.post();
    <app-fact label="Request Content :">{{ post.reqcontent || 'N/A' }}</app-fact>
    <app-fact label="Posted As :">{{ postedAs() }}</app-fact>
    <app-fact label="Interview Date :">
      <app-when [day]="post.intrvwdt" [start]="post.startdt" [end]="post.enddt" />
    </app-fact>
    @if (post.slry) {
      <app-fact label="Salary :">{{ salary() }}</app-fact>
    }
    @if (post.drtn) {
      <app-fact label="Duration :">{{
        post.drtn === 'NA' ? 'NA' : [post.drtn, post.durmnthrwk].join(' ')
      }}</app-fact>
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
  imports: [Fact, When],
})
export class CareerFacts {
  readonly post = input.required<CareerPost>();

  /**
   * Runs only when the template reads it, so not for a post without slry.
   */
  protected readonly salary = computed(() => salaryText(this.post()));
  /**
   * Inside the arrow function, the bare name means the imported function, not this field.
   */
  protected readonly postedAs = computed(() => postedAs(this.post()));
}
