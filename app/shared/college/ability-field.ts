import { Component, inject, input, output } from '@angular/core';
import { passes } from '../../rules/checks';
import { ScriptProvider } from '../../services/script.provider';
import { SearchSelect } from '../fields/search-select';
import type { Ability } from './ability';

/** The field for a student's languages, skills or courses, five at most. */
@Component({
  selector: 'app-ability-field',
  template: `
    <app-search-select
      #field
      [label]="label()"
      [heading]="heading()"
      [hint]="hint()"
      [text]="ability().member"
      [multiple]="true"
      [canAdd]="!!ability().list.rows()"
      [list]="ability().list"
      [chosen]="ability().chosen"
      (chosenChange)="choose($event)"
      (add)="add.emit(field)"
    />
  `,
  imports: [SearchSelect],
})
export class AbilityField<Row extends object> {
  private readonly scrpt = inject(ScriptProvider);

  readonly ability = input.required<Ability<Row>>();
  readonly label = input.required<string>();
  readonly heading = input<string>();
  readonly hint = input.required<string>();
  /** Emits the chosen rows, unless there are too many. */
  readonly taken = output<readonly Row[]>();
  /** Emits when the user wants to add an entry that the list lacks. `close` closes the opened list. */
  readonly add = output<{ close(): void }>();

  choose(rows: readonly Row[]): void {
    const ability = this.ability();
    ability.chosen = rows;
    if (passes(this.scrpt, () => [ability.limit()])) this.taken.emit(rows);
  }
}
