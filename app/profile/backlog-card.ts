/*
 * Shows a student's answers about backlogs and lets them be edited in place. The handlers write
 * straight into the record that the template reads, so the answers are already there when `save`
 * tells the parent. Each handler also empties the answers to the questions after its own, so that
 * none outlives the answer it depended on.
 */
import { Component, inject, input, output } from '@angular/core';
import { backlogCounts, backlogLevels, yesNo } from '../shared/college/student-choices';
import { type Choice, ChoiceField } from '../shared/fields/choice-field';
import { Fact } from '../shared/page/fact';
import { EditHeading } from '../shared/profile/edit-heading';
import { ProfileRows } from '../shared/profile/profile-rows';
import { type StudentRecord, listText } from './student-record';

/** The texts for the codes of school classes. Only the registration asks for backlogs at school. */
const schoolLevels = { twel: '12th', ten: '10th' };

/** The card for a student's backlogs. Each answer decides which question follows. */
@Component({
  selector: 'app-backlog-card',
  template: `
    @let answers = record();
    <app-edit-heading text="Backlog Details" row="hstryrrs" (edit)="open()" (save)="save.emit()" />
    @if (rows.isOpen('hstryrrs')) {
      <app-choice-field
        label="Cleared Exams in First Attempt from 10th"
        [choices]="yesNo"
        [value]="answers.hstryrrs"
        (valueChange)="clrarr($event)"
      />
      @if (answers.hstryrrs === 'no') {
        <app-choice-field
          label="In which Qualification you had Backlog(s)"
          hint="Backlog(s) History"
          [multiple]="true"
          [choices]="offered"
          [value]="hstrybcklg"
          (valueChange)="clrbcklg($event)"
        />
        <app-choice-field
          label="Do you have Backlog in Current Degree?"
          heading="Backlog in Current Degree"
          hint="Backlog in Current Degree"
          [choices]="yesNo"
          [value]="answers.crntlrrprsntdg"
          (valueChange)="clrar($event)"
        />
      }
      @if (answers.crntlrrprsntdg === 'yes') {
        <app-choice-field label="Total Number of Backlogs" [choices]="counts" [(value)]="answers.ttlnmbrrs" />
      }
    } @else {
      <app-fact label="Cleared Exams in First Attempt from 10th">{{ answers.hstryrrs }}</app-fact>
      @if (answers.hstryrrs === 'no') {
        <app-fact label="In which Qualification you had Backlog(s)">{{
          listText(answers.hstrybcklg, schoolLevels)
        }}</app-fact>
        <app-fact label="Do you have Backlog in Current Degree?">{{ answers.crntlrrprsntdg }}</app-fact>
      }
      @if (answers.crntlrrprsntdg === 'yes') {
        <app-fact label="Total Number of Backlogs">{{ answers.ttlnmbrrs }}</app-fact>
      }
    }
  `,
  host: { class: 'card' },
  imports: [ChoiceField, EditHeading, Fact],
})
export class BacklogCard {
  readonly record = input.required<StudentRecord>();
  readonly save = output();

  protected readonly rows = inject(ProfileRows);
  protected readonly yesNo = yesNo;
  protected readonly counts = backlogCounts;
  protected readonly schoolLevels = schoolLevels;
  protected readonly listText = listText;

  /** The levels that the field offers, and those of them that are chosen. */
  protected offered: readonly Choice[] = [];
  /**
   * The record holds the same levels as one text with commas. `clrarr` and `clrbcklg` must change
   * both together, or the field and the saved text would differ.
   */
  protected hstrybcklg: readonly string[] = [];

  /**
   * Prepares both lists from the record before the row opens, because the field shows its choices
   * from them.
   */
  protected open(): void {
    const { dgrgrdt, hstrybcklg } = this.record();
    // Splitting an empty text gives one empty level, which the filter removes.
    this.hstrybcklg = (hstrybcklg ?? '').split(',').filter(Boolean);
    // A level without an entry offers nothing of its own. The set below drops duplicates: if UG
    // remains here and 'ten,UG' is stored, UG and ten are offered once each.
    const levels = (backlogLevels[dgrgrdt] ?? [])
      .map(({ value }) => value)
      .filter((level) => !(level in schoolLevels));
    // School classes that the student named at registration are offered, too, so that they can be deselected.
    this.offered = [...new Set([...levels, ...this.hstrybcklg])].map((value) => ({
      text: listText(value, schoolLevels),
      value,
    }));
    this.rows.edit('hstryrrs');
  }

  protected clrarr(hstryrrs: string | null): void {
    this.hstrybcklg = [];
    // The input can't be set from here, so the answers are assigned into the object that it holds.
    Object.assign(this.record(), { hstryrrs, hstrybcklg: '', crntlrrprsntdg: '', ttlnmbrrs: '' });
  }

  protected clrbcklg(chosen: readonly string[]): void {
    this.hstrybcklg = chosen;
    // The commas that `join` puts in are those at which `open` splits. Emptying `crntlrrprsntdg`
    // also hides the question for the number, which shows only after 'yes'.
    Object.assign(this.record(), { hstrybcklg: chosen.join(), crntlrrprsntdg: '', ttlnmbrrs: '' });
  }

  /**
   * The number is emptied for either answer, so that a 'no' never carries an old one.
   */
  protected clrar(crntlrrprsntdg: string | null): void {
    Object.assign(this.record(), { crntlrrprsntdg, ttlnmbrrs: '' });
  }
}
