import { Component, input, model } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import type { Digit } from '../../../api/common';
import { put, textIn } from './typed-text';

/** A labelled field for a whole number, such as a number of seats. An empty field gives 0. */
@Component({
  selector: 'app-count-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <ion-input
        fill="outline"
        type="tel"
        inputmode="numeric"
        [attr.aria-label]="label()"
        [value]="count()"
        (ionInput)="type($event.target)"
      >
        <span slot="end">{{ unit() }}</span>
      </ion-input>
    </div>
  `,
  styles: ':host { display: block; }',
  imports: [IonInput],
})
export class CountField {
  readonly label = input.required<string>();
  /** How many digits can be typed. */
  readonly limit = input.required<number>();
  /** Stands behind the number. */
  readonly unit = input('');
  readonly count = model.required<Digit | null | undefined>();

  protected type(field: HTMLIonInputElement): void {
    const digits = textIn(field).replace(/[\s,]/g, '');
    const count = parseInt(put(field, digits, String(this.count() ?? ''), this.limit()), 10) || 0;
    // Angular doesn't update the field if `count` stays the same, so letters that were typed would stay in it.
    field.value = count;
    this.count.set(count);
  }
}
