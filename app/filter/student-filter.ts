/*
 * Lets a student choose the radius and the type of posts, both kept in the shared `FilterForm`,
 * and closes the filter through `form.filter()`. The chosen type, such as "2" for events, goes
 * into `fltr.ctg`; the reply's own `ctg` is 2 whatever the choice.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { ChoiceField } from '../shared/fields/choice-field';
import { FilterForm } from './filter-form';
import { Radius } from './radius';

@Component({
  selector: 'app-student-filter',
  template: `
    <section class="card">
      <app-radius />
      <app-choice-field
        label="Post Type"
        [choices]="[
          { value: '1', text: 'All Post' },
          { value: '2', text: 'Events Only' },
          { value: '3', text: 'Careers Only' },
        ]"
        [(value)]="form.fltr.ctg"
      />
      <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
    </section>
  `,
  imports: [ChoiceField, IonButton, Radius],
})
export class StudentFilter {
  protected readonly form = inject(FilterForm);
}
