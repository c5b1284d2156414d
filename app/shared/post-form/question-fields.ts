import { Component, booleanAttribute, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { Questions } from '../../../api/posts';

const names = ['qust1', 'qust2', 'qust3', 'qust4', 'qust5'] as const;

export function noQuestions(): Questions {
  return { qust1: '', qust2: '', qust3: '', qust4: '', qust5: '' };
}

/**
 * The fields for up to five questions to participants; each appears once the one before has a text. A form starts with
 * `noQuestions()`, which is filled here. Projected content: an introduction.
 */
@Component({
  selector: 'app-question-fields',
  template: `
    <p><ng-content /></p>
    @if (mayHaveAnswers()) {
      <p>If you change a question, the answers that have come already will show below the new words.</p>
    }
    @for (name of names; track name) {
      @if (isOffered($index)) {
        @let text = 'Write your Question ' + ($index + 1) + ' Here?' + ($index ? '(Optional)' : '');
        <div class="field">
          <span class="label" aria-hidden="true">{{ text }}</span>
          <ion-textarea
            fill="outline"
            autoGrow
            [attr.aria-label]="text"
            [rows]="1"
            [maxlength]="250"
            [ngModel]="questions()[name]"
            (ngModelChange)="questions()[name] = $event.trim() && $event"
          />
        </div>
      }
    }
  `,
  styles: `
    p {
      margin: 0 0 12px;
      line-height: 1.4;
    }

    /* Centres a single line in its field. */
    ion-textarea {
      --padding-top: 15px;
      --padding-bottom: 11px;
    }
  `,
  host: { class: 'card' },
  imports: [FormsModule, IonTextarea],
})
export class QuestionFields {
  readonly questions = input.required<Partial<Questions>>();
  /**
   * True if people may have answered the questions already. The server keeps an answer by the number of its question,
   * so it stays if the question changes.
   */
  readonly mayHaveAnswers = input(false, { transform: booleanAttribute });

  protected readonly names = names;

  /** True if the field is shown. One with a text stays, even if an earlier question is emptied. */
  protected isOffered(index: number): boolean {
    const hasWords = (name: keyof Questions) => /\S/.test(this.questions()[name] ?? '');
    return hasWords(names[index]) || names.slice(0, index).every(hasWords);
  }
}
