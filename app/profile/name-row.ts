import { Component, computed, input, model, output } from '@angular/core';
import { SearchSelect } from '../shared/fields/search-select';
import { ProfileRow } from '../shared/profile/profile-row';
import type { NameList } from './name-list';

/** One line of a profile that is chosen from a list of the server, to which the user may add. */
@Component({
  selector: 'app-name-row',
  template: `
    <app-profile-row [name]="name()" [label]="label()" [icon]="icon()" [value]="value()" (save)="save.emit()">
      <ng-template>
        <app-search-select
          #select
          [label]="label()"
          [text]="list().member"
          [entries]="list().rows"
          [note]="list().note"
          [canAdd]="!!list().rows"
          [chosen]="chosen()"
          (chosenChange)="value.set($event[0]?.[list().member] ?? '')"
          (opened)="list().load()"
          (add)="add(select)"
        />
      </ng-template>
    </app-profile-row>
  `,
  styleUrl: '../shared/profile/row.css',
  imports: [ProfileRow, SearchSelect],
})
export class NameRow<Member extends string> {
  readonly name = input.required<string>();
  readonly label = input.required<string>();
  readonly icon = input.required<string>();
  readonly list = input.required<NameList<Member>>();
  readonly value = model.required<string | null | undefined>();
  readonly save = output();

  protected readonly chosen = computed(() => {
    const name = this.value();
    return name ? [this.list().entryOf(name)] : [];
  });

  protected async add(select: { close(): void }): Promise<void> {
    const name = await this.list().addName();
    if (!name) return;
    this.value.set(name);
    select.close();
  }
}
