import { Component, ElementRef, Injector, afterNextRender, effect, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pauseTaps } from '../../services/overlays';
import type { ListLoad } from './list-load';
import { LoadNote } from './load-note';
import { Portions, most } from './portions';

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

  private get rowInMiddle(): Element | undefined {
    return this.rows.find((row) => row.getBoundingClientRect().bottom > innerHeight / 2);
  }

  private show(place: number): void {
    const { rows } = this;
    (rows[place] ?? rows.at(-1))?.scrollIntoView();
    pauseTaps();
  }

  /**
   * Keeps the row in the middle of the screen in its place, because browsers don't do that at the top of a list, and
   * Safari never does. If it has gone, the row that is there now shows from its beginning.
   */
  private hold(): () => void {
    const list = this.list();
    const { rows, rowInMiddle: middle } = this;
    const { length } = list.rows;
    const tops = new Map(rows.map((row) => [row, topOf(row)]));
    return () => {
      // New rows may push the one in the middle down, and it has to be rendered there, too.
      const more = list.rows.length - length;
      if (length && more > 0 && more <= most) list.reach += more;
      this.onceRendered(() => {
        const now = this.rowInMiddle;
        if (middle?.isConnected) this.scroller!.scrollTop += topOf(middle) - tops.get(middle)!;
        else if (middle && now && topOf(now) < topOf(this.scroller!)) now.scrollIntoView();
        // A tap could hit another row than the one that the user means. A row that has gone has its top at 0.
        if (rows.some((row) => Math.round(topOf(row) - tops.get(row)!))) pauseTaps();
      });
    };
  }

  private onceRendered(run: () => void): void {
    afterNextRender(run, { injector: this.injector });
  }
}

function topOf(element: Element): number {
  return element.getBoundingClientRect().top;
}
