import { Component, input, model, output } from '@angular/core';
import { type Choice, ChoiceField } from '../fields/choice-field';
import { ProfileRow } from './profile-row';

/** One line of a profile that is chosen from a short list. */
@Component({
  selector: 'app-choice-row',
  template: `
    <app-profile-row
      [name]="name()"
      [label]="label()"
      [picture]="picture()"
      [value]="text() ?? value()"
      [isBlank]="!value()"
      [refusal]="refusal()"
      (opened)="opened.emit()"
      (save)="save.emit()"
    >
      <ng-template>
        <app-choice-field [label]="label()" [choices]="choices()" [(value)]="value" />
      </ng-template>
    </app-profile-row>
  `,
  styleUrl: './row.css',
  imports: [ChoiceField, ProfileRow],
})
export class ChoiceRow {
  readonly name = input.required<string>();
  readonly label = input.required<string>();
  /** A picture of assets/img. */
  readonly picture = input.required<string>();
  readonly choices = input.required<readonly Choice[]>();
  readonly value = model.required<string | null>();
  /** What the value is called, where it's a code. */
  readonly text = input<string>();
  readonly opened = output();
  /** Said when the row is saved empty. Without it such a row closes: there is nothing to save. */
  readonly refusal = input('');
  readonly save = output();
}
