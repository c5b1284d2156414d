/*
 * Edits two members of a student's record in place, so the parent sees each change at once. The
 * school input names the members to use, which lets one template serve both classes. A save emits
 * just the name of the changed member; checking, joining and sending are left to the parent.
 */
import { Component, input, output } from '@angular/core';
import { PercentField } from '../shared/college/percent-field';
import { DateRow } from '../shared/profile/date-row';
import { ProfileRow } from '../shared/profile/profile-row';
import { type School, type StudentRecord, percentParts } from './student-record';

/** The card for the percentage and the year of class 12 or class 10. */
@Component({
  selector: 'app-school-card',
  template: `
    @let marks = record();
    @let names = school();
    <h2>{{ heading() }}</h2>
    <app-profile-row
      icon="ribbon-outline"
      label="Percentage"
      [name]="names.prcnt"
      [value]="marks[names.prcnt] === '0.00' ? '' : marks[names.prcnt]"
      (opened)="split()"
      (save)="save.emit(names.prcnt)"
    >
      <ng-template>
        <app-percent-field [(percent)]="marks[names.percent]" [(decimal)]="marks[names.decimal]" />
      </ng-template>
    </app-profile-row>
    <app-date-row
      icon="calendar-outline"
      label="Year of passing"
      precision="year"
      [name]="names.yrpsng"
      [(day)]="marks[names.yrpsng]"
      (save)="save.emit(names.yrpsng)"
    />
  `,
  host: { class: 'card' },
  imports: [DateRow, PercentField, ProfileRow],
})
export class SchoolCard {
  readonly heading = input.required<string>();
  readonly school = input.required<School>();
  readonly record = input.required<StudentRecord>();
  readonly save = output<School['prcnt' | 'yrpsng']>();

  /**
   * Runs when the row opens, because the field edits two parts while the record stores one text.
   */
  protected split(): void {
    const { prcnt, percent, decimal } = this.school();
    const parts = percentParts(this.record()[prcnt]);
    // A stored "78.50" fills the parts with "78" and "50". For an empty text or "0.00" there are
    // no parts, and the record stays as it is.
    if (parts) Object.assign(this.record(), { [percent]: parts.percent, [decimal]: parts.decimal });
  }
}
