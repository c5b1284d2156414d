import { Component, computed, input, model, output, viewChild } from '@angular/core';
import { type PickList, rowsOf } from '../lists/pick-list';
import { Needed } from './needed';
import { SearchSelect } from './search-select';

/** A field for one name from a list that the server has. `name` is only the text, not the row of the list. */
@Component({
  selector: 'app-pick-field',
  template: `
    <app-needed [text]="needed()" [filled]="!needed() || !!name()" [tried]="tried()">
      <app-search-select
        [label]="label()"
        [heading]="heading()"
        [hint]="hint()"
        [text]="member()"
        [canAdd]="canAdd()"
        [list]="list()"
        [chosen]="chosen()"
        (chosenChange)="name.set($event[0]?.[member()] ?? '')"
        (add)="add.emit()"
      />
    </app-needed>
  `,
  imports: [Needed, SearchSelect],
})
export class PickField<Member extends string> {
  readonly list = input.required<PickList<Record<Member, string>>>();
  /** The member of a row that holds its name. */
  readonly member = input.required<Member>();
  readonly name = model.required<string>();
  readonly label = input.required<string>();
  /** The heading of the opened list, where it isn't the label. */
  readonly heading = input<string>();
  readonly hint = input.required<string>();
  readonly canAdd = input(false);
  /** The error text below an empty field. Without it, the field is optional. */
  readonly needed = input('');
  /** True once the user has tried to go on: then the error also shows below an untouched field. */
  readonly tried = input(false);
  /** Emits when the user wants to add an entry that the list lacks. */
  readonly add = output();

  private readonly select = viewChild.required(SearchSelect);
  protected readonly chosen = computed(() => rowsOf(this.member(), this.name()));

  /** Adds a name to the list, and chooses it. */
  take(name: string): void {
    const row = { [this.member()]: name } as Record<Member, string>;
    this.list().add(row);
    this.name.set(name);
    this.select().close();
  }
}
