/*
 * Wraps an Ionic select with a visible label and binds its value both ways. A pick in the dialog
 * sets the value model, which tells the parent, and a value from the parent shows up in the
 * select. Focus and blur are passed on as events, and projected content stands below the select.
 */
import { Component, computed, input, model, output } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';

export interface Choice {
  text: string;
  /**
   * Identifies the entry in the loop of the template, so it has to be unique within a list.
   */
  value: string;
}

/** A labelled choice of one entry from a short list, which opens in a dialog. */
@Component({
  selector: 'app-choice-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <ion-select
        fill="outline"
        interface="alert"
        [attr.aria-label]="label()"
        [interfaceOptions]="dialog()"
        [placeholder]="placeholder()"
        [value]="value()"
        (ionChange)="value.set($event.detail.value)"
        (ionFocus)="entered.emit()"
        (ionBlur)="left.emit()"
      >
        @for (choice of choices(); track choice.value) {
          <ion-select-option [value]="choice.value">{{ choice.text }}</ion-select-option>
        }
      </ion-select>
      <ng-content />
    </div>
  `,
  styles: ':host { display: block; }',
  imports: [IonSelect, IonSelectOption],
  // What belongs to the field inside only.
  host: { '[attr.placeholder]': 'null', '[attr.title]': 'null' },
})
export class ChoiceField {
  readonly label = input.required<string>();
  /** The heading of the dialog. */
  readonly title = input.required<string>();
  readonly placeholder = input('');
  readonly choices = input.required<readonly Choice[]>();
  /**
   * Null means that nothing is chosen, and then the placeholder shows.
   */
  readonly value = model.required<string | null>();
  readonly entered = output();
  readonly left = output();

  /**
   * Computed, so that the select gets the same object until the title changes, not a new one at
   * each check.
   */
  protected readonly dialog = computed(() => ({ header: this.title() }));
}
