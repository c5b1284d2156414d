import { Component, model } from '@angular/core';
import { RequestText } from '../sending/request-text';

/** The field for the text of a blood request, which donors read. */
@Component({
  selector: 'app-blood-text',
  template: '<app-request-text heading="Enter your Blood Request" [limit]="500" [(text)]="text" />',
  host: { class: 'card' },
  imports: [RequestText],
})
export class BloodText {
  readonly text = model.required<string>();
}
