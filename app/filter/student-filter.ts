import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Choice } from './choice';
import { FilterForm } from './filter-form';
import { Radius } from './radius';

@Component({
  selector: 'app-student-filter',
  template: `
    <section class="card">
      <app-radius />
      <app-choice
        label="Post Type"
        [options]="[
          ['1', 'All Post'],
          ['2', 'Events Only'],
          ['3', 'Careers Only'],
        ]"
        [(value)]="form.fltr.ctg"
      />
      <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
    </section>
  `,
  imports: [Choice, IonButton, Radius],
})
export class StudentFilter {
  protected readonly form = inject(FilterForm);
}
