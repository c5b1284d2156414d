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
  /** The text for the value, where the value is a code. */
  readonly text = input<string>();
  readonly opened = output();
  /** The toast when the row is saved empty. Without it, the row just closes. */
  readonly refusal = input('');
  readonly save = output();
}
