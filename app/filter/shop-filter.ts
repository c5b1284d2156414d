import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Choice } from './choice';
import { FilterForm } from './filter-form';
import { PhoneSearch } from './phone-search';
import { Radius } from './radius';

@Component({
  selector: 'app-shop-filter',
  template: `
    <section class="card">
      <app-radius />
      <app-choice
        label="Delivery Type"
        [options]="[
          ['1', 'Door Delivery'],
          ['0', 'Pickup'],
        ]"
        [(value)]="form.fltr.dly"
      />
      <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
    </section>
    <app-phone-search [cusphone]="cusphone()" />
  `,
  imports: [Choice, IonButton, PhoneSearch, Radius],
})
export class ShopFilter {
  readonly cusphone = input.required<string>();

  protected readonly form = inject(FilterForm);
}
