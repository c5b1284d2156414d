import { Component, computed, input, model, output, viewChild } from '@angular/core';
import { type PickList, rowsOf } from '../lists/pick-list';
import { Needed } from './needed';
import { SearchSelect } from './search-select';

/** A field for one name from a list that the server has. The record holds the bare name. */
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
        [entries]="list().rows"
        [note]="list().note"
        [chosen]="chosen()"
        (chosenChange)="name.set($event[0]?.[member()] ?? '')"
        (opened)="list().load()"
        (add)="add.emit()"
      />
    </app-needed>
  `,
  imports: [Needed, SearchSelect],
})
export class PickField<Member extends string> {
  readonly list = input.required<PickList<Record<Member, string>>>();
  /** The member of a row that names it. */
  readonly member = input.required<Member>();
  readonly name = model.required<string>();
  readonly label = input.required<string>();
  /** The heading of the opened list, where it isn't the label. */
  readonly heading = input<string>();
  readonly hint = input.required<string>();
  readonly canAdd = input(false);
  /** Said below a field that must not stay empty. */
  readonly needed = input('');
  /** The user has tried to go on. */
  readonly tried = input(false);
  /** The user wants to add what the list lacks. */
  readonly add = output();

  private readonly select = viewChild.required(SearchSelect);
  protected readonly chosen = computed(() => rowsOf(this.member(), this.name()));

  /** Chooses a name that joins the list. */
  take(name: string): void {
    const row = { [this.member()]: name } as Record<Member, string>;
    this.list().add(row);
    this.name.set(name);
    this.select().close();
  }
}
