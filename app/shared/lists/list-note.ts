import { Component, ElementRef, Injector, afterNextRender, effect, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pauseTaps } from '../../services/overlays';
import type { ListLoad } from './list-load';
import { LoadNote } from './load-note';
import { Portions } from './portions';

type NotedList = Pick<
  ListLoad<unknown>,
  'answered' | 'failed' | 'isEmpty' | 'load' | 'rows' | 'reach' | 'showRow' | 'holdRows'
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
  private readonly injector = inject(Injector);
  private scroller?: HTMLElement;

  readonly list = input.required<NotedList>();

  constructor() {
    const content = inject(IonContent);
    void content.getScrollElement().then((scroller) => (this.scroller = scroller));
    effect(() => {
      const list = this.list();
      list.showRow = (place) => {
        list.reach = Math.max(list.reach, place + 1);
        this.onceRendered(() => this.show(place));
      };
      list.holdRows = () => this.hold();
    });
  }

  private get rows(): Element[] {
    const parts = [...this.note.parentElement!.children];
    return parts.slice(0, parts.indexOf(this.note)).filter(({ slot }) => slot !== 'fixed');
  }

  private show(place: number): void {
    const { rows } = this;
    (rows[place] ?? rows.at(-1))?.scrollIntoView();
    pauseTaps();
  }

  /**
   * Scrolls by as much as the row in the middle of the screen is going to move. Browsers don't do that at the top of a
   * list, and Safari never does.
   */
  private hold(): void {
    const row = this.rows.find((row) => row.getBoundingClientRect().bottom > innerHeight / 2);
    if (!row) return;
    const top = () => row.getBoundingClientRect().top;
    const before = top();
    this.onceRendered(() => {
      if (row.isConnected) this.scroller!.scrollTop += top() - before;
      // The list may be too short to scroll that far, or the row may have gone.
      if (Math.round(top() - before)) pauseTaps();
    });
  }

  private onceRendered(run: () => void): void {
    afterNextRender(run, { injector: this.injector });
  }
}
