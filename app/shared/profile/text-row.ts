import { Component, input, model, output } from '@angular/core';
import type { Question } from '../fields/form-field';
import { TextField } from '../fields/text-field';
import { ProfileRow } from './profile-row';

/** The texts and the rule of a row that is typed. */
export interface TypedRow extends Question {
  /** The label while the row is open, where it's another one. */
  fieldLabel?: string;
  /** Stands in place of an empty value. */
  blank?: string;
}

/** One line of a profile that is typed. */
@Component({
  selector: 'app-text-row',
  template: `
    @let words = row();
    <app-profile-row
      [name]="name()"
      [label]="words.label"
      [picture]="words.picture"
      [value]="text()"
      [hint]="words.blank ?? ''"
      (save)="save.emit()"
    >
      <ng-template>
        <app-text-field
          [label]="words.fieldLabel ?? words.label"
          [hint]="words.hint ?? ''"
          [type]="words.type ?? 'text'"
          [capitals]="!!words.capitals"
          [limit]="words.limit"
          [rule]="words.rule ?? {}"
          [texts]="words.lines ?? {}"
          [needed]="words.needed ?? ''"
          [(text)]="text"
        />
      </ng-template>
    </app-profile-row>
  `,
  styleUrl: './row.css',
  imports: [ProfileRow, TextField],
})
export class TextRow {
  readonly name = input.required<string>();
  readonly row = input.required<TypedRow>();
  readonly text = model.required<string | null>();
  readonly save = output();
}
