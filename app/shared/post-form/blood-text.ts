import { Component, model } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonTextarea } from '@ionic/angular/ion-textarea';

/** What else donors should know. */
@Component({
  selector: 'app-blood-text',
  template: `
    <h2>Enter your Blood Request</h2>
    <p class="note">Maximum(162 Characters)</p>
    <div class="field">
      <ion-textarea
        aria-label="Enter your Blood Request"
        fill="outline"
        autoGrow
        [rows]="4"
        [maxlength]="162"
        [(ngModel)]="text"
      />
    </div>
  `,
  styles: `
    .note {
      margin: 0 0 8px;
    }
  `,
  host: { class: 'card' },
  imports: [FormsModule, IonTextarea],
})
export class BloodText {
  readonly text = model.required<string>();
}
