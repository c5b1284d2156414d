/*
 * Shows a profile value as a row and, when opened, lets the user pick another from a `NameList` or
 * add one. A pick is written to `value` at once, while `save` only tells the parent that the row
 * is to be saved; nothing is sent from here. Adding is offered only when `rows()` of the list
 * gives something, and an empty array counts as such.
 */
import { Component, inject, input, model, output } from '@angular/core';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { PickField } from '../shared/fields/pick-field';
import { ProfileRow } from '../shared/profile/profile-row';
import type { NameList } from './name-list';

/** One line of a profile that is chosen from a list of the server, to which the user may add. */
@Component({
  selector: 'app-name-row',
  template: `
    <app-profile-row [name]="name()" [label]="label()" [icon]="icon()" [value]="value()" (save)="save.emit()">
      <ng-template>
        <app-pick-field
          #field
          hint="Select"
          [label]="label()"
          [member]="list().member"
          [list]="list()"
          [canAdd]="!!list().rows()"
          [name]="value() ?? ''"
          (nameChange)="value.set($event)"
          (add)="additions.addName(list().flag, field)"
        />
      </ng-template>
    </app-profile-row>
  `,
  styleUrl: '../shared/profile/row.css',
  imports: [PickField, ProfileRow],
})
export class NameRow<Member extends string> {
  protected readonly additions = inject(AskAddition);

  readonly name = input.required<string>();
  readonly label = input.required<string>();
  readonly icon = input.required<string>();
  readonly list = input.required<NameList<Member>>();
  /**
   * A model, so a two-way binding hands each pick to the parent before `save` fires. Null and
   * undefined are allowed, and the field then shows an empty name.
   */
  readonly value = model.required<string | null | undefined>();
  readonly save = output();
}
