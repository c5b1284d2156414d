import { Component, ElementRef, Injector, afterNextRender, effect, inject, input } from '@angular/core';
import { pauseTaps } from '../../services/overlays';
import type { ListLoad } from './list-load';
import { LoadNote } from './load-note';
import { Portions } from './portions';

type NotedList = Pick<
  ListLoad<unknown>,
  'answered' | 'failed' | 'isEmpty' | 'load' | 'rows' | 'reach' | 'showRow'
>;

/** The end of a list: renders more rows as the user scrolls, or says why there are none. Text for that goes inside. */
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
  private readonly note = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly list = input.required<NotedList>();

  constructor() {
    const injector = inject(Injector);
    effect(() => {
      this.list().showRow = (place) => afterNextRender(() => this.show(place), { injector });
    });
  }

  private show(place: number): void {
    const parts = [...this.note.parentElement!.children];
    const rows = parts.slice(0, parts.indexOf(this.note)).filter(({ slot }) => slot !== 'fixed');
    (rows[place] ?? rows.at(-1))?.scrollIntoView();
    pauseTaps();
  }
}
