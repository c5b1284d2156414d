import { Component, input, model } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { Digit } from '../../api/common';
import { same } from '../shared/codes';

/** A question with a few fixed answers, one of them or with `multiple` several. */
@Component({
  selector: 'app-choice',
  template: `
    <div class="field">
      <span class="label">{{ label() }}</span>
      <ion-select
        fill="outline"
        placeholder="Select"
        [aria-label]="label()"
        [interfaceOptions]="{ header: label() }"
        [multiple]="multiple()"
        [compareWith]="same"
        [value]="value()"
        (ionChange)="value.set($event.detail.value)"
      >
        @if (optional() && value()) {
          <ion-select-option value="">Select</ion-select-option>
        }
        @for (option of options(); track option[0]) {
          <ion-select-option [value]="option[0]">{{ option[1] }}</ion-select-option>
        }
      </ion-select>
    </div>
  `,
  imports: [IonSelect, IonSelectOption],
})
export class Choice<Value extends Digit | null | readonly string[]> {
  readonly label = input.required<string>();
  /** Pairs of a value and its text, in the order in which they are offered. */
  readonly options = input.required<readonly (readonly [value: string, text: string])[]>();
  readonly multiple = input(false);
  /** An answer can be taken back. */
  readonly optional = input(false);
  readonly value = model.required<Value>();

  protected readonly same = same;
}
