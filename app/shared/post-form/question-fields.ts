import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { Questions } from '../../../api/posts';

const names = ['qust1', 'qust2', 'qust3', 'qust4', 'qust5'] as const;

export function noQuestions(): Questions {
  return { qust1: '', qust2: '', qust3: '', qust4: '', qust5: '' };
}

/**
 * Up to five questions to those who take part, one after the other. The words that ask for them go inside. A form starts
 * with `noQuestions()`, which is filled here.
 */
@Component({
  selector: 'app-question-fields',
  template: `
    <p><ng-content /></p>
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

    /* A single line stands in the middle. */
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

  protected readonly names = names;

  /** A question stays as long as it has words. */
  protected isOffered(index: number): boolean {
    const hasWords = (name: keyof Questions) => /\S/.test(this.questions()[name] ?? '');
    return hasWords(names[index]) || names.slice(0, index).every(hasWords);
  }
}
