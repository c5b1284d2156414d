import { Component, input, model, output } from '@angular/core';
import type { Check } from '../../rules/checks';
import { type Fault, type Rule, keeps } from '../../rules/typed';
import { TextField } from '../fields/text-field';
import { ProfileRow } from './profile-row';

/** A row that is typed: what it looks like, what may be typed, and what is said of anything else. */
export interface TypedRow {
  label: string;
  /** While the row is open, where it's another one. */
  fieldLabel?: string;
  /** A picture of assets/img. */
  picture: string;
  placeholder?: string;
  /** Stands in place of an empty value. */
  hint?: string;
  type?: 'text' | 'email' | 'tel' | 'url';
  capitals?: boolean;
  /** How many characters can be typed. */
  limit?: number;
  /** An empty text isn't saved. */
  needed?: boolean;
  rule?: Rule;
  /** What is said below the field of each fault. */
  lines?: Partial<Record<Fault | 'empty', string>>;
  /** What is said when a text can't be saved. */
  refusal?: string;
}

/** Whether a text may be saved, and what is said otherwise. */
export function rowCheck(row: TypedRow, text: string | null | undefined): Check {
  return [(!row.needed || !!text) && keeps(text, row.rule ?? {}), row.refusal ?? ''];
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
      [hint]="words.hint ?? ''"
      (save)="save.emit()"
    >
      <ng-template>
        <app-text-field
          [label]="words.fieldLabel ?? words.label"
          [hint]="words.placeholder ?? ''"
          [type]="words.type ?? 'text'"
          [capitals]="!!words.capitals"
          [limit]="words.limit"
          [rule]="words.rule ?? {}"
          [texts]="words.lines ?? {}"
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
