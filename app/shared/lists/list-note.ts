import { Component, input } from '@angular/core';
import type { ListLoad } from './list-load';
import { LoadNote } from './load-note';
import { Portions } from './portions';

type NotedList = Pick<ListLoad<unknown>, 'answered' | 'failed' | 'isEmpty' | 'load' | 'rows' | 'reach'>;

/** Stands below the rows of a list, and has more of them drawn as the user comes near. What the page is for goes inside. */
@Component({
  selector: 'app-list-note',
  template: `
    <app-load-note [load]="list()"><ng-content /></app-load-note>
    <app-portions [total]="list().rows.length" [(reach)]="list().reach" />
  `,
  styles: ':host { display: contents; }',
  imports: [LoadNote, Portions],
})
export class ListNote {
  readonly list = input.required<NotedList>();
}
