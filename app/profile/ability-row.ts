import { Component, booleanAttribute, inject, input, output } from '@angular/core';
import { AskAddition } from '../cmmnpsts/ask-addition';
import type { Ability } from '../shared/college/ability';
import { AbilityField } from '../shared/college/ability-field';
import { ProfileRow } from '../shared/profile/profile-row';

/** The row for a student's languages, skills or courses. The profile holds them as one text. */
@Component({
  selector: 'app-ability-row',
  template: `
    <app-profile-row
      [name]="name()"
      [label]="label()"
      [icon]="icon()"
      [value]="text()"
      (opened)="ability().start(text())"
      (save)="save.emit()"
    >
      <ng-template>
        <app-ability-field
          #field
          hint="Select"
          [label]="fieldLabel() ?? label()"
          [heading]="heading()"
          [ability]="ability()"
          (add)="additions.addAbility(ability(), field, closesOnAdd() ? $event : undefined)"
        />
      </ng-template>
    </app-profile-row>
  `,
  styleUrl: '../shared/profile/row.css',
  imports: [AbilityField, ProfileRow],
})
export class AbilityRow<Row extends object> {
  protected readonly additions = inject(AskAddition);

  readonly name = input.required<string>();
  readonly label = input.required<string>();
  /** The label while the row is open, where it's another one. */
  readonly fieldLabel = input<string>();
  /** The heading of the opened list, where it isn't the label. */
  readonly heading = input<string>();
  readonly icon = input.required<string>();
  /** Whether the list closes once the user has added to it. */
  readonly closesOnAdd = input(false, { transform: booleanAttribute });
  readonly ability = input.required<Ability<Row>>();
  readonly text = input.required<string>();
  readonly save = output();
}
