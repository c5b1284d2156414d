/*
 * Edits the criteria for students directly in the record of the shared `FilterForm`, with choices
 * from the `StudentLists` that an enclosing component provides. Handlers store a choice and may
 * show a message, but the limits become binding in `stdfilter()`. That method checks the
 * connection and the limits, prepares the record, checks the number of backlogs and then closes
 * the filter.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonRange } from '@ionic/angular/ion-range';
import type { Degree, Specialization } from '../../api/college-basics';
import { same } from '../rules/codes';
import { passingYears } from '../rules/student-search';
import { ChoiceField } from '../shared/fields/choice-field';
import { SearchSelect } from '../shared/fields/search-select';
import { PickList } from '../shared/lists/pick-list';
import { FilterForm } from './filter-form';
import { asksNeeds, criteriaChecks, isDual, offersDegrees, prepareCriteria } from './student-criteria.rules';
import { StudentLists } from './student-lists';

/** The criteria for the students to whom an event is sent. */
@Component({
  selector: 'app-student-criteria',
  templateUrl: './student-criteria.html',
  styleUrl: './student-criteria.css',
  imports: [ChoiceField, IonButton, IonCheckbox, IonRange, SearchSelect],
})
export class StudentCriteriaForm {
  private readonly form = inject(FilterForm);
  protected readonly lists = inject(StudentLists);

  protected readonly fltr = this.form.fltr;
  protected readonly same = same;
  protected readonly asksNeeds = asksNeeds;
  protected readonly isDual = isDual;
  protected readonly offersDegrees = offersDegrees;
  protected readonly years = new PickList(async () => passingYears(new Date()));
  /**
   * `list` is the key in `lists.details` and `name` the field of the criteria. They differ for
   * languages: "lng" and "lngs".
   */
  protected readonly details = [
    { label: 'Course', list: 'crs', name: 'crs' },
    { label: 'Languages', list: 'lng', name: 'lngs' },
    { label: 'Skill Set', list: 'skllst', name: 'skllst' },
  ] as const;
  /**
   * The semesters "1" to "12", as strings because `prcnttill` is one.
   */
  protected readonly semesters = new PickList(async () =>
    Array.from({ length: 12 }, (_, index) => String(index + 1)),
  );

  protected hgstdgrfn(): void {
    this.fltr.hgstdgr = same(this.fltr.hgstdgr, 1) ? 0 : 1;
  }

  protected selectdgr(): void {
    // Switches the mode alone. Choices of the second combination stay until `prepareCriteria`
    // drops them for a single one.
    this.fltr.seldgr = isDual(this.fltr) ? 'General' : 'Dual';
  }

  protected degreeData(qualifications: readonly string[]): void {
    // Offline, the old choice stays. Only a new array makes the control show it again.
    this.fltr.stdntgrdt = this.form.online() ? qualifications : [...this.fltr.stdntgrdt];
  }

  protected select(combination: 'stdntd' | 'stdntd1', degrees: readonly Degree[]): void {
    this.fltr[combination] = degrees;
    this.lists.select(this.fltr.stdntd);
  }

  protected selectsz(combination: 'stdnts' | 'stdnts1', specializations: readonly Specialization[]): void {
    this.fltr[combination] = specializations;
    // Only the combination in use is limited here: with "Dual", `stdnts1` gives true === true and
    // counts, while `stdnts` gives true === false and doesn't.
    const counts = isDual(this.fltr) === (combination === 'stdnts1');
    this.form.passes([
      [!counts || specializations.length <= 5, 'Maximum 5 Selection allowed in Specialization type'],
    ]);
  }

  protected stdfilter(): void {
    if (!this.form.online() || !this.form.passes(criteriaChecks(this.fltr))) return;
    // Changes the shared record in place, so it waits until the limits hold. What it clears stays
    // cleared even if the next check keeps the filter open.
    prepareCriteria(this.fltr);
    const { stdntarnm, stdntar } = this.fltr;
    // "current" needs a number: "3" holds and an empty string doesn't. The other settings need
    // none.
    const numbered = stdntarnm !== 'current' || !!stdntar;
    if (!this.form.passes([[numbered, 'Please Select Any One Number of Backlogs']])) return;
    this.form.close({ ctg: 2, fltr: this.fltr });
  }
}
