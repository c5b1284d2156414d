/*
 * Draws a form from a list of field descriptions: a select if a field has choices, else date
 * wheels if it has wheels, else a text field. Answers are read from the record through valueOf and
 * textOf, and written back by answer, which then emits the field's name. The record is shared with
 * the parent, which sees each change in its own object. A wrapper around each field gets the error
 * text and whether the field is filled.
 */
import { Component, input, output } from '@angular/core';
import { ChoiceField } from './choice-field';
import { DateField } from './date-field';
import type { FormField } from './form-field';
import { Needed } from './needed';
import { TextField } from './text-field';

/** The fields of a form, one below the other. What is chosen and typed goes straight into the record. */
@Component({
  selector: 'app-form-fields',
  template: `
    @for (field of fields(); track field.name) {
      @if (!field.when || field.when(record())) {
        <app-needed
          [attr.field]="field.name"
          [class.pictured]="field.picture"
          [text]="field.needed ?? ''"
          [filled]="!field.needed || !!valueOf(field)?.length"
          [tried]="tried()"
        >
          @if (field.picture) {
            <img [src]="'assets/img/' + field.picture + '.png'" alt="" />
          }
          @if (field.choices) {
            <app-choice-field
              [label]="field.label"
              [heading]="field.heading"
              [hint]="field.hint ?? 'Select'"
              [choices]="field.choices"
              [multiple]="!!field.multiple"
              [value]="valueOf(field)"
              (valueChange)="answer(field, $event)"
            />
          } @else if (field.wheels) {
            <app-date-field
              [label]="field.label"
              [hint]="field.hint ?? ''"
              [precision]="field.wheels.precision ?? 'day'"
              [start]="field.wheels.start"
              [last]="field.wheels.last"
              [day]="textOf(field)"
              (dayChange)="answer(field, $event)"
            />
          } @else {
            <app-text-field
              [label]="field.label"
              [hint]="field.hint ?? ''"
              [type]="field.type ?? 'text'"
              [capitals]="!!field.capitals"
              [limit]="field.limit"
              [rule]="field.rule ?? {}"
              [texts]="field.lines ?? {}"
              [text]="textOf(field)"
              (textChange)="answer(field, $event)"
            />
          }
        </app-needed>
      }
    }
  `,
  styles: ':host { display: block; }',
  imports: [ChoiceField, DateField, Needed, TextField],
})
export class FormFields<Answers extends object> {
  /**
   * Names must be unique, since they are both track keys and members of the record. A field whose
   * `when` turns false disappears, but its answer stays in the record.
   */
  readonly fields = input.required<readonly FormField<Answers>[]>();
  /**
   * Written in place, so it must not be frozen. The signal keeps the same object, so a computed
   * that reads only record() wouldn't run again after an answer; the template calls the methods
   * below instead.
   */
  readonly record = input.required<Answers>();
  /** True once the user has tried to go on: then errors also show below untouched fields. */
  readonly tried = input.required<boolean>();
  /** Emits the name of the field whose answer has changed. */
  readonly changed = output<keyof Answers>();

  protected valueOf({ name }: FormField<Answers>): string | readonly string[] | null {
    // Null and undefined become '', so an unset answer counts as not filled. The cast isn't
    // checked: a number has no length and would count as not filled too.
    return (this.record()[name] ?? '') as string | readonly string[];
  }

  protected textOf(field: FormField<Answers>): string {
    // Only a cast, for the date and text fields. A list would pass through unchanged, so a field
    // that holds one needs choices.
    return this.valueOf(field) as string;
  }

  protected answer({ name }: FormField<Answers>, value: unknown): void {
    // The value is unknown because the three kinds of field emit different types; nothing here
    // checks that it fits the member.
    Object.assign(this.record(), { [name]: value });
    // Comes after the write, so a listener already finds the new answer in the record.
    this.changed.emit(name);
  }
}
