/*
 * Offers the search radii and binds the choice to `srchkms` of the injected `FilterForm`, so a
 * filter that shows it passes nothing in or out.
 */
import { Component, inject } from '@angular/core';
import { ChoiceField } from '../shared/fields/choice-field';
import { radii } from '../shared/fields/radii';
import { FilterForm } from './filter-form';

@Component({
  selector: 'app-radius',
  template: `<app-choice-field label="Search Radius" [choices]="radii" [(value)]="fltr.srchkms" />`,
  imports: [ChoiceField],
})
export class Radius {
  protected readonly fltr = inject(FilterForm).fltr;
  protected readonly radii = radii;
}
