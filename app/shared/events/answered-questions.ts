import { Component, booleanAttribute, computed, input } from '@angular/core';
import type { Answers, Questions } from '../../../api/posts';
import { questionsOf } from '../../rules/event-terms';

/** The questions of a post, with one person's answers. The heading goes inside. */
@Component({
  selector: 'app-answered-questions',
  template: `
    <h2><ng-content /></h2>
    <dl>
      @for (question of asked(); track question.number) {
        <dt>Q{{ question.number }}. {{ question.text }}</dt>
        @let answer = record()[question.answer];
        @if (answer || full()) {
          <dd>{{ mark() }}{{ question.number }}. {{ answer }}</dd>
        }
      }
    </dl>
  `,
  styles: `
    dl {
      margin: 0;
      line-height: 1.45;
      overflow-wrap: anywhere;
    }

    dt {
      color: var(--ink-soft);
    }

    dd {
      margin: 2px 0 12px;
    }

    dd:last-child {
      margin-bottom: 0;
    }
  `,
  host: { class: 'card' },
})
export class AnsweredQuestions {
  readonly record = input.required<Questions & Answers>();
  /** The text before the number of an answer. */
  readonly mark = input('A');
  /** True if a question without an answer has an empty line for it. */
  readonly full = input(false, { transform: booleanAttribute });

  protected readonly asked = computed(() => questionsOf(this.record()));
}
