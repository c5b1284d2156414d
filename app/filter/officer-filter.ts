/*
 * Lets a placement officer choose the radius and, depending on `fltr.ctg`, the rest of the search.
 * On start the opener's criteria are copied into the shared form, and from then on the template
 * follows that record. With 1 an OK button closes the filter through `form.filter()`; with 2 the
 * student criteria appear, which close it themselves. `StudentLists` is provided here, so the
 * lists loaded here are those that the nested form shows.
 */
import { Component, type OnInit, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Digit } from '../../api/common';
import { same } from '../rules/codes';
import { type StudentSearch, criteriaOf } from '../rules/student-search';
import { ChoiceField } from '../shared/fields/choice-field';
import { FilterForm } from './filter-form';
import { Radius } from './radius';
import { StudentCriteriaForm } from './student-criteria';
import { StudentLists } from './student-lists';

@Component({
  selector: 'app-officer-filter',
  template: `
    <section class="card">
      <app-radius />
      @if (reqfrm() === 'mappage_both') {
        <app-choice-field
          label="Do you Want to send ?"
          [choices]="[
            { value: '1', text: 'Career request to Company' },
            { value: '2', text: 'Event request to College Students' },
          ]"
          [value]="fltr.ctg"
          (valueChange)="onSelectctg($event)"
        />
      }
      @if (same(fltr.ctg, 2)) {
        <app-choice-field
          label="Events For"
          [choices]="[
            { value: '1', text: 'Students' },
            { value: '2', text: 'Differently-able Students' },
            { value: '3', text: 'Transgender Students' },
          ]"
          [(value)]="fltr.stdctg"
        />
      }
      @if (same(fltr.ctg, 1)) {
        <ion-button expand="block" class="main-button" (click)="form.filter()">OK</ion-button>
      }
    </section>
    @if (same(fltr.ctg, 2)) {
      <app-student-criteria />
    }
  `,
  imports: [ChoiceField, IonButton, Radius, StudentCriteriaForm],
  providers: [StudentLists],
})
export class OfficerFilter implements OnInit {
  /** The opener's criteria, which the form starts with. */
  readonly current = input.required<StudentSearch>();
  /**
   * "mappage_both" if the map tab has opened the filter. Only there, the officer chooses between companies and
   * students.
   */
  readonly reqfrm = input('');

  protected readonly form = inject(FilterForm);
  private readonly lists = inject(StudentLists);

  protected readonly fltr = this.form.fltr;
  protected readonly same = same;

  /**
   * The required input `current` can't be read in the constructor yet, so the copying waits until
   * here.
   */
  ngOnInit(): void {
    this.lists.load();
    const { ctg, srchkms = '' } = this.current();
    // Later sources win, so `ctg` and `srchkms` of the opener replace what `criteriaOf` may return
    // for them.
    Object.assign(this.fltr, criteriaOf(this.current()), { ctg, srchkms });
  }

  protected onSelectctg(ctg: Digit): void {
    this.fltr.ctg = ctg;
    // Preselects 1, students, when a kind of search is chosen and no group is set. A group such as
    // 3 stays.
    if (ctg && !this.fltr.stdctg) this.fltr.stdctg = 1;
  }
}
