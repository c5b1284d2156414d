/*
 * Asks a shopper for the radius and the delivery type, and keeps both in the shared `FilterForm`.
 * OK closes it by `form.filter()`, which needs no checks from here, while the nested phone search
 * closes it with a number instead.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { ChoiceField } from '../shared/fields/choice-field';
import { FilterForm } from './filter-form';
import { PhoneSearch } from './phone-search';
import { Radius } from './radius';

@Component({
  selector: 'app-shop-filter',
  template: `
    <section class="card">
      <app-radius />
      <app-choice-field
        label="Delivery Type"
        [choices]="[
          { value: '1', text: 'Door Delivery' },
          { value: '0', text: 'Pickup' },
        ]"
        [(value)]="form.fltr.dly"
      />
      <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
    </section>
    <app-phone-search [cusphone]="cusphone()" />
  `,
  imports: [ChoiceField, IonButton, PhoneSearch, Radius],
})
export class ShopFilter {
  /**
   * Used by the phone search alone, to refuse the user's own number.
   */
  readonly cusphone = input.required<string>();

  protected readonly form = inject(FilterForm);
}
