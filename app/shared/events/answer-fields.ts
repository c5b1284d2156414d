import { Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { Answers, Questions } from '../../../api/posts';
import type { Check } from '../../rules/checks';
import { questionsOf } from '../../rules/event-terms';
import { KeptForm } from '../sending/kept-form';

export const noAnswers = (): Answers => ({ ansr1: '', ansr2: '', ansr3: '', ansr4: '', ansr5: '' });

/** The organiser's questions to those who apply, with a field for each answer. Empty if there are no questions. */
@Component({
  selector: 'app-answer-fields',
  template: `
    @if (asked().length) {
      <section class="card">
        <p class="note">
          <ng-content>
            Mandatory for Participants to provide an Answer for the below Question(s), before Applying.
          </ng-content>
        </p>
        @for (question of asked(); track question.number) {
          <div class="field" [attr.field]="question.answer">
            <span class="label">Q{{ question.number }}. {{ question.text }}</span>
            @if (closed()) {
              {{ answers()[question.answer] }}
            } @else {
              <ion-input
                required
                fill="outline"
                [attr.aria-label]="question.text"
                [maxlength]="250"
                [placeholder]="'A' + question.number + ' . Type Your Answer'"
                [(ngModel)]="answers()[question.answer]"
              />
            }
          </div>
        }
      </section>
    }
  `,
  styles: `
    .note {
      margin-top: 0;
    }

    .field {
      overflow-wrap: anywhere;
    }
  `,
  imports: [FormsModule, IonInput],
})
export class AnswerFields {
  readonly questions = input.required<Questions>();
  /** The record that takes what the user types. */
  readonly answers = input(noAnswers());
  /** True if the user can only read the questions and his answers, because he can't apply, or has applied already. */
  readonly closed = input(false, { transform: booleanAttribute });

  protected readonly asked = computed(() => questionsOf(this.questions()));
}

/** The answers of a page that shows one event. They survive when the phone drops it. */
export function ownAnswers(): Answers {
  const answers = noAnswers();
  const before = inject(KeptForm).keep('answers', () => (hasAnswers(answers) ? answers : undefined));
  return Object.assign(answers, before);
}

export const hasAnswers = (answers: Answers) => Object.values(answers).some(Boolean);

/** The check that every question is answered. */
export function answersCheck(questions: Questions, answers: Answers, otherwise: string): Check {
  const open = questionsOf(questions).find(({ answer }) => !answers[answer].trim());
  return [!open, otherwise, open?.answer];
}
