import { Component, computed, input, model } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';

export interface Choice {
  text: string;
  value: string;
}

/** A labelled select for a short list. The user chooses one entry, or with `multiple` several. */
@Component({
  selector: 'app-choice-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <ion-select
        fill="outline"
        [interface]="multiple() ? 'alert' : 'action-sheet'"
        [attr.aria-label]="label()"
        [interfaceOptions]="dialog()"
        [placeholder]="hint()"
        [multiple]="multiple()"
        [disabled]="disabled()"
        [compareWith]="same"
        [value]="value()"
        (ionChange)="value.set($event.detail.value)"
      >
        @if (optional() && value()) {
          <ion-select-option value="">{{ hint() }}</ion-select-option>
        }
        @for (choice of choices(); track choice.value) {
          <ion-select-option [value]="choice.value" [disabled]="choice.value === fixed()">{{
            choice.text
          }}</ion-select-option>
        }
      </ion-select>
      <ng-content />
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    /* Ionic would fade a disabled field, but its value must stay readable. */
    ion-select.select-disabled {
      --background: var(--paper);
      opacity: 1;
    }
  `,
  imports: [IonSelect, IonSelectOption],
})
export class ChoiceField<Value extends Digit | null | readonly string[]> {
  readonly label = input.required<string>();
  /** The heading of the opened list, where it isn't the label. */
  readonly heading = input<string>();
  readonly hint = input('Select');
  readonly choices = input.required<readonly Choice[]>();
  readonly multiple = input(false);
  readonly disabled = input(false);
  /** With `multiple`, the entry that can't be deselected. */
  readonly fixed = input<string>();
  /** True if the user can go back to no choice. */
  readonly optional = input(false);
  readonly value = model.required<Value>();

  protected readonly same = same;
  protected readonly dialog = computed(() => ({ header: this.heading() ?? this.label() }));
}
