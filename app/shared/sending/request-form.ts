import { Component, input, model } from '@angular/core';
import { ImageSlots } from '../pictures/image-slots';
import { RequestText } from './request-text';

/** The fields for a customer's request, or an organiser's event: up to three pictures and a text. */
@Component({
  selector: 'app-request-form',
  template: `
    <div class="head">
      <h2 class="heading">{{ imageHeading() }}</h2>
      <ng-content />
    </div>
    <app-image-slots [removal]="removal()" [empty]="empty()" [(images)]="images" />
    <app-request-text [heading]="textHeading()" [limit]="textLimit()" [(text)]="text" />
  `,
  styles: `
    .head {
      display: flex;
      align-items: start;
      justify-content: space-between;
    }

    app-request-text {
      margin-top: 20px;
    }
  `,
  host: { field: 'request' },
  imports: [ImageSlots, RequestText],
})
export class RequestForm {
  readonly imageHeading = input('Upload your Request Image');
  readonly textHeading = input('Enter your Request Details');
  readonly images = model.required<readonly string[]>();
  /** The words of the button that removes a picture. */
  readonly removal = input('Remove this Image');
  /** The picture of assets/imgs that an empty slot shows. */
  readonly empty = input('bill-img');
  readonly textLimit = input(162);
  readonly text = model.required<string>();
}
