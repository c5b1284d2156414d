import { Component, computed, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { Answers, Questions } from '../../../api/posts';
import type { Check } from '../../rules/checks';
import { questionsOf } from '../../rules/event-terms';

/** What an organiser wants to know of those who apply. */
@Component({
  selector: 'app-questions-form',
  template: `
    <p class="note"><ng-content /></p>
    @for (question of asked(); track question.number) {
      <div class="field" [attr.field]="question.answer">
        <span class="label">Q{{ question.number }}. {{ question.text }}</span>
        @if (closed()) {
          {{ answers()[question.answer] }}
        } @else {
          <ion-input
            fill="outline"
            [attr.aria-label]="question.text"
            [maxlength]="250"
            [placeholder]="'A' + question.number + ' . Type Your Answer'"
            [(ngModel)]="answers()[question.answer]"
          />
        }
      </div>
    }
  `,
  styles: `
    .note {
      margin-top: 0;
    }
  `,
  host: { class: 'card' },
  imports: [FormsModule, IonInput],
})
export class QuestionsForm {
  readonly questions = input.required<Questions>();
  /** The record that takes what the user types. */
  readonly answers = input.required<Answers>();
  /** The answers can only be read any more. */
  readonly closed = input(false);

  protected readonly asked = computed(() => questionsOf(this.questions()));
}

export const noAnswers = (): Answers => ({ ansr1: '', ansr2: '', ansr3: '', ansr4: '', ansr5: '' });

/** Whether there is something to lose. */
export const hasAnswers = (answers: Answers) => Object.values(answers).some(Boolean);

/** Whether there is something to answer, while the user can apply, or to read of what was answered. */
export function showsQuestions(questions: Questions, answers: Answers, canApply: boolean): boolean {
  return hasAnswers(answers) || (canApply && !!questionsOf(questions).length);
}

/** Each question wants an answer. */
export function answersCheck(questions: Questions, answers: Answers, otherwise: string): Check {
  const open = questionsOf(questions).find(({ answer }) => !answers[answer].trim());
  return [!open, otherwise, open?.answer];
}
