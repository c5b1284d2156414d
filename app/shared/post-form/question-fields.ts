import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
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
          <ion-input
            fill="outline"
            [attr.aria-label]="text"
            [maxlength]="250"
            [placeholder]="text"
            [(ngModel)]="questions()[name]"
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
  `,
  host: { class: 'card' },
  imports: [FormsModule, IonInput],
})
export class QuestionFields {
  readonly questions = input.required<Questions>();

  protected readonly names = names;

  /** A question stays as long as it has words. */
  protected isOffered(index: number): boolean {
    return !!this.questions()[names[index]] || names.slice(0, index).every((name) => this.questions()[name]);
  }
}
