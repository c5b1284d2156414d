/*
 * Lists the questions of an event read-only, under a note that they must be answered before
 * applying.
 */
import { Component, computed, input } from '@angular/core';
import type { Questions } from '../../../api/posts';
import { questionsOf } from '../../rules/event-terms';

/** What those who apply will be asked, for whoever doesn't apply. Nothing stands there without questions. */
@Component({
  selector: 'app-question-list',
  template: `
    @if (asked().length) {
      <section class="card">
        <p class="note">
          Mandatory for Participants to provide an Answer for the below Question(s), before Applying.
        </p>
        @for (question of asked(); track question.number) {
          <p>Q{{ question.number }}. {{ question.text }}</p>
        }
      </section>
    }
  `,
  styles: `
    p {
      margin: 0;
      overflow-wrap: anywhere;
    }

    p + p {
      margin-top: 10px;
    }
  `,
})
export class QuestionList {
  readonly questions = input.required<Questions>();

  /**
   * Runs again only when the input gets another object; a question changed in place wouldn't show.
   * The numbers come with the questions and serve as track keys, so they must differ within one
   * event.
   */
  protected readonly asked = computed(() => questionsOf(this.questions()));
}
