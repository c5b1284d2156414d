/*
 * Asks a customer for the radius and for who visits whom, and writes both to the shared
 * `FilterForm`. OK closes the filter through `form.filter()` with `ctg` 2 and adds no checks of
 * its own. The phone search below is the other way out and closes the same form with `ctg` 1.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { ChoiceField } from '../shared/fields/choice-field';
import { FilterForm } from './filter-form';
import { PhoneSearch } from './phone-search';
import { Radius } from './radius';

@Component({
  selector: 'app-service-filter',
  template: `
    <section class="card">
      <app-radius />
      <app-choice-field
        label="Service Type"
        [choices]="[
          { value: '0', text: 'I am ready to visit Service Professional to their Premise' },
          { value: '1', text: 'I want Service Professional to visit my Premise' },
        ]"
        [(value)]="form.fltr.dly"
      />
      <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
    </section>
    <app-phone-search [cusphone]="cusphone()" />
  `,
  imports: [ChoiceField, IonButton, PhoneSearch, Radius],
})
export class ServiceFilter {
  /**
   * Just handed on to the phone search, which compares the typed number with it.
   */
  readonly cusphone = input.required<string>();

  protected readonly form = inject(FilterForm);
}
