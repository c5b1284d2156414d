import { Component, computed, inject, input } from '@angular/core';
import type { CareerPost } from '../../../api/college';
import { postedAs, salaryText } from '../../rules/careers';
import { ScriptProvider } from '../../services/script.provider';
import { Fact } from '../page/fact';

/** What a company's poster tells students of the interview and of the work. */
@Component({
  selector: 'app-career-facts',
  template: `
    @let post = this.post();
    <app-fact label="Request Content :">{{ post.reqcontent || 'N/A' }}</app-fact>
    <app-fact label="Posted As :">{{ postedAs() }}</app-fact>
    <app-fact label="Interview Date :">
      {{ scrpt.formatDate(post.intrvwdt) }} @
      <span>{{ post.startdt }} - {{ post.enddt }}</span>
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

    span {
      display: inline-block;
    }
  `,
  imports: [Fact],
})
export class CareerFacts {
  protected readonly scrpt = inject(ScriptProvider);

  readonly post = input.required<CareerPost>();

  protected readonly salary = computed(() => salaryText(this.post()));
  protected readonly postedAs = computed(() => postedAs(this.post()));
}
