import { Component, input, model } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonTextarea } from '@ionic/angular/ion-textarea';

/** The field for the text of a request or a post. */
@Component({
  selector: 'app-request-text',
  template: `
    <h2 class="heading">{{ heading() }}</h2>
    <p class="note">Maximum(162 Characters)</p>
    <div class="field">
      <ion-textarea
        [attr.aria-label]="heading()"
        fill="outline"
        autoGrow
        [rows]="3"
        [maxlength]="limit()"
        [(ngModel)]="text"
      />
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    h2 {
      margin-bottom: 0;
    }

    .note {
      margin: 4px 0 8px;
    }

    /* The field is three lines high from the start, so that what follows doesn't move when Ionic has rendered it. */
    ion-textarea {
      display: block;
      min-height: calc(3lh + 26px);
    }
  `,
  imports: [FormsModule, IonTextarea],
})
export class RequestText {
  readonly heading = input.required<string>();
  /** How many characters can be typed. Some posts allow more than the note above the field says. */
  readonly limit = input(162);
  readonly text = model.required<string>();
}
