import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Choice } from './choice';
import { FilterForm } from './filter-form';
import { PhoneSearch } from './phone-search';
import { Radius } from './radius';

@Component({
  selector: 'app-service-filter',
  template: `
    <section class="card">
      <app-radius />
      <app-choice
        label="Service Type"
        [options]="[
          ['0', 'I am ready to visit Service Professional to their Premise'],
          ['1', 'I want Service Professional to visit my Premise'],
        ]"
        [(value)]="form.fltr.dly"
      />
      <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
    </section>
    <app-phone-search [cusphone]="cusphone()" />
  `,
  imports: [Choice, IonButton, PhoneSearch, Radius],
})
export class ServiceFilter {
  readonly cusphone = input.required<string>();

  protected readonly form = inject(FilterForm);
}
