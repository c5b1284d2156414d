/*
 * Fetches the poster named by the page's parameters, and shows the reply through the common list
 * page, though one poster is expected. The load starts on entering the page, and refreshing is
 * turned off.
 */
import { Component, inject } from '@angular/core';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { OfficerPoster } from '../shared/college/officer-poster';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { PageLifecycle } from '../shared/page/page-lifecycle';

/** A poster that a company has sent to a placement officer. */
@Component({
  selector: 'app-ordhistory-received-poster',
  template: `
    <app-list-page title="Request Details" [refreshable]="false">
      <article *appRow="let poster of list; by: 'pstrid'"><app-officer-poster [post]="poster" /></article>
      There is no such request.
    </app-list-page>
  `,
  host: { class: 'view' },
  imports: [ListPage, ListRow, OfficerPoster],
})
export class ReceivedPoster {
  private readonly authService = inject(AuthServiceProvider);
  private readonly opened = inject(PageLifecycle).parameters;

  /**
   * Gives the list page the `requestData` of the reply unchanged, even if it is missing.
   */
  protected readonly list = new ListLoad(async () => {
    // The page's `plcrecid` is sent under the name `pstrid`, and its `phone` as `plcphn`. A
    // missing parameter goes out as null.
    const question = { pstrid: this.opened.plcrecid ?? null, plcphn: this.opened.phone ?? null };
    return (await this.authService.mgspostData(question, 'plcrechistory')).requestData;
  });

  constructor() {
    this.list.loadOnEntry();
  }
}
