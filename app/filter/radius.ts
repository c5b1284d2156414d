import { Component, inject } from '@angular/core';
import { ChoiceField } from '../shared/fields/choice-field';
import { FilterForm } from './filter-form';

@Component({
  selector: 'app-radius',
  template: `
    <app-choice-field
      label="Search Radius"
      [choices]="[
        { value: '10', text: '10 KM' },
        { value: '20', text: '20 KM' },
        { value: '30', text: '30 KM' },
        { value: '40', text: '40 KM' },
        { value: '50', text: '50 KM' },
      ]"
      [(value)]="fltr.srchkms"
    />
  `,
  imports: [ChoiceField],
})
export class Radius {
  protected readonly fltr = inject(FilterForm).fltr;
}
