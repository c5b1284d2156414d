import { Component, inject, input, output } from '@angular/core';
import { ScriptProvider } from '../../services/script.provider';
import { SearchSelect } from '../fields/search-select';
import type { Ability } from './ability';

const most = 5;

/** What a student knows, at most five entries of a kind. */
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
      [canAdd]="!!ability().list.rows"
      [entries]="ability().list.rows"
      [note]="ability().list.note"
      [chosen]="ability().chosen"
      (chosenChange)="choose($event)"
      (opened)="ability().list.load()"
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
  /** What to say of more than five. */
  readonly limitText = input.required<string>();
  /** What the user chose, unless it is too much. */
  readonly taken = output<readonly Row[]>();
  /** The user wants to add what the list lacks. */
  readonly add = output<{ close(): void }>();

  /** The record keeps what it had while the field shows too many. */
  choose(rows: readonly Row[]): void {
    this.ability().chosen = rows;
    if (rows.length > most) this.scrpt.presentToast(this.limitText());
    else this.taken.emit(rows);
  }
}
