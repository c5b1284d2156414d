import { Component, input, model } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { ImageSlots } from '../pictures/image-slots';

/** What a customer shows and tells of a wish, or an organiser of an event: up to three pictures and a text. */
@Component({
  selector: 'app-request-form',
  template: `
    <div class="head">
      <h2 class="heading">{{ imageHeading() }}</h2>
      <ng-content />
    </div>
    <app-image-slots [removal]="removal()" [empty]="empty()" [(images)]="images" />
    <h2 class="heading details">{{ textHeading() }}</h2>
    <p class="note">Maximum(162 Characters)</p>
    <div class="field">
      <ion-textarea
        [attr.aria-label]="textHeading()"
        fill="outline"
        autoGrow
        [rows]="3"
        [maxlength]="162"
        [(ngModel)]="text"
      />
    </div>
  `,
  styles: `
    .head {
      display: flex;
      align-items: start;
      justify-content: space-between;
    }

    .details {
      margin: 20px 0 0;
    }

    .note {
      margin: 4px 0 8px;
    }

    /* Its place from the start: what follows must not move once it is drawn. */
    ion-textarea {
      display: block;
      min-height: 83px;
    }
  `,
  imports: [FormsModule, ImageSlots, IonTextarea],
})
export class RequestForm {
  readonly imageHeading = input('Upload your Request Image');
  readonly textHeading = input('Enter your Request Details');
  readonly images = model.required<readonly string[]>();
  /** The words of the button that removes a picture. */
  readonly removal = input('Remove this Image');
  /** The picture of assets/imgs that an empty slot shows. */
  readonly empty = input('bill-img');
  readonly text = model.required<string>();
}
