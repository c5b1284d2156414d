import { Component, inject } from '@angular/core';
import { Choice } from './choice';
import { FilterForm } from './filter-form';

@Component({
  selector: 'app-radius',
  template: `
    <app-choice
      label="Search Radius"
      [options]="[
        ['10', '10 KM'],
        ['20', '20 KM'],
        ['30', '30 KM'],
        ['40', '40 KM'],
        ['50', '50 KM'],
      ]"
      [(value)]="fltr.srchkms"
    />
  `,
  imports: [Choice],
})
export class Radius {
  protected readonly fltr = inject(FilterForm).fltr;
}
