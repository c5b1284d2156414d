/*
 * Edits the marks of one degree record in place: the two-way bindings write straight into the
 * object passed as `degree`, so the parent sees the changes without any output. `received` decides
 * whether a percentage is asked for, and `present` adds the semester within that part; the year of
 * passing is asked for in either case. Hiding a part doesn't clear what the record already holds.
 */
import { Component, inject, input } from '@angular/core';
import { ScriptProvider } from '../../services/script.provider';
import { ChoiceField } from '../fields/choice-field';
import { DateField } from '../fields/date-field';
import { Needed } from '../fields/needed';
import { PercentField } from './percent-field';
import { semesters } from './student-choices';

interface Marks {
  /**
   * The digits before the decimal point; an empty text counts as not filled.
   */
  percent: string;
  /**
   * The digits after the point. They may stay empty, because only `percent` is tested for being
   * filled.
   */
  decimal: string;
  /**
   * An ordinal such as "3rd", from `semesters`.
   */
  prcnttill: string;
  yrpsng: string;
}

/** The fields for the percentage and the year of passing of a degree. */
@Component({
  selector: 'app-degree-marks',
  template: `
    @let marks = degree();
    @if (received()) {
      <app-needed field="prcnt" text="Percentage is Required." [filled]="!!marks.percent" [tried]="tried()">
        <app-percent-field [(percent)]="marks.percent" [(decimal)]="marks.decimal" />
      </app-needed>
      @if (present()) {
        <app-needed
          field="prcnttill"
          text="Till Which Semester You had Received Percentage is Required."
          [filled]="!!marks.prcnttill"
          [tried]="tried()"
        >
          <app-choice-field
            label="Till Semester"
            heading="Till Which Semester You had Received Percentage?"
            [choices]="semesters"
            [(value)]="marks.prcnttill"
          />
        </app-needed>
      }
    }
    <app-needed
      field="yrpsng"
      text="Year of Passing is Required."
      [filled]="!!marks.yrpsng"
      [tried]="tried()"
    >
      <app-date-field
        label="Year of Passing"
        hint="Select Year of Passing"
        precision="year"
        [first]="yearFromNow(-15)"
        [last]="yearFromNow(6)"
        [(day)]="marks.yrpsng"
      />
    </app-needed>
  `,
  styles: ':host { display: block; }',
  imports: [ChoiceField, DateField, Needed, PercentField],
})
export class DegreeMarks {
  /** The record that is filled here. */
  readonly degree = input.required<Marks>();
  /** True if the student is still at this degree. The percentage then counts up to a semester. */
  readonly present = input.required<boolean>();
  /** True if the student has a percentage already. */
  readonly received = input.required<boolean>();
  readonly tried = input.required<boolean>();

  /**
   * Templates reach only members of the class, hence this copy of the import.
   */
  protected readonly semesters = semesters;
  private readonly year = inject(ScriptProvider).newdate().getFullYear();

  /**
   * Counts from the year in which the component was created: in 2021, -15 gives "2006" and 6 gives
   * "2027".
   */
  protected yearFromNow(years: number): string {
    return String(this.year + years);
  }
}
