import { NgTemplateOutlet } from '@angular/common';
import { Component, Directive, type OnInit, TemplateRef, contentChild, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Header } from '../page/header';
import type { ListLoad } from './list-load';
import { ListNote } from './list-note';
import { Refresher } from './refresher';

/** The template for the rows of a list page, and the member that identifies a row. */
@Directive({ selector: '[appRow]' })
export class ListRow<Row> implements OnInit {
  readonly appRowOf = input.required<ListLoad<Row>>();
  readonly appRowBy = input.required<keyof Row>();
  readonly template = inject<TemplateRef<{ $implicit: Row }>>(TemplateRef);

  ngOnInit(): void {
    this.appRowOf().by = this.appRowBy();
  }

  static ngTemplateContextGuard<Row>(_: ListRow<Row>, context: unknown): context is { $implicit: Row } {
    return !!context;
  }
}

/**
 * A page that shows one list. The text for an empty list goes inside, and so do the segments of a `KindLoad`:
 *
 *     <app-list-page title="Status">
 *       <app-segments [segments]="kinds" [chosen]="list.kind" (choose)="change($event)" />
 *       <section *appRow="let event of list; by: 'vntid'" class="card">{{ event.vntname }}</section>
 *       All your events are displayed in this page
 *     </app-list-page>
 */
@Component({
  selector: 'app-list-page',
  template: `
    <app-header [title]="title()">
      <ng-content select="app-segments" ngProjectAs="[below]" />
    </app-header>
    <ion-content class="paper">
      @let list = rows().appRowOf();
      @if (refreshable()) {
        <app-refresher [refresh]="doRefresh" />
      }
      @for (row of list.drawn; track row[rows().appRowBy()]) {
        <ng-container [ngTemplateOutlet]="rows().template" [ngTemplateOutletContext]="{ $implicit: row }" />
      }
      <app-list-note [list]="list"><ng-content /></app-list-note>
    </ion-content>
  `,
  host: { class: 'view' },
  imports: [Header, IonContent, ListNote, NgTemplateOutlet, Refresher],
})
export class ListPage {
  readonly title = input.required<string>();
  /** True if the list has pull-to-refresh. */
  readonly refreshable = input(true);
  protected readonly rows = contentChild.required<ListRow<Record<string, unknown>>>(ListRow);

  protected readonly doRefresh = () => this.rows().appRowOf().refresh();
}
