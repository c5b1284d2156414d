/*
 * Loads one service order by the id in the page's parameters and shows it as a story, which the
 * user can rate or open to see the services ordered. The load also keeps the order itself in
 * srvcitem, because the story is all that the record holds and srvcView needs the order's own
 * fields. A rating goes through the Sender and is then merged into the loaded story.
 */
import { Component, inject } from '@angular/core';
import type { OrderRating, ServiceOrder } from '../../api/orders';
import { NvntrylstPage } from '../nvntrylst/nvntrylst.page';
import { inSeconds } from '../rules/order-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { RecordLoad } from '../shared/lists/record-load';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Sender } from '../shared/sending/sender';
import { OrderStory } from './order-story';
import { type Story, serviceStory } from './stories';

/** One order of a service professional. */
@Component({
  selector: 'app-ordhistory-visit-history',
  template: `
    <app-order-story
      itemsButton="View Ordered Services"
      [story]="story"
      [rate]="srvcrating"
      (items)="srvcView()"
    />
  `,
  host: { class: 'view' },
  imports: [OrderStory],
})
export class VisitHistory {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly lifecycle = inject(PageLifecycle);
  private srvcitem?: ServiceOrder;

  protected readonly story = new RecordLoad(() => this.srvcorderdetails());

  private readonly sender = new Sender(this.story);

  constructor() {
    this.story.loadOnEntry();
  }

  protected readonly srvcrating = (rating: OrderRating) =>
    this.sender.send(() => ({
      post: () => this.authService.srvcpostData(rating, 'rating'),
      // Merges into the feedback object already in the story, so the story must have one for a
      // rating to be possible.
      done: () => Object.assign(this.story.record!.feedback!, rating),
      thanks: 'Thanks for your Feedback',
    }));

  protected srvcView(): void {
    // Renames the order's fields to those passed to the list page, such as frvst to frdlvry. It
    // needs srvcitem, so it may run only after a load.
    const { rtcrdid: nvntryid, count, frvst, vstmnt, hmvst, amt } = this.srvcitem!;
    const order = { nvntryid, count, frdlvry: frvst, dlvrymnt: vstmnt, deliverytype: hmvst, amt };
    void this.scrpt.presentModal(NvntrylstPage, order);
  }

  private async srvcorderdetails(): Promise<Story> {
    const trnsid = this.lifecycle.parameters.id ?? null;
    const { orderHistoryData } = await this.authService.srvcpostData({ trnsid }, 'orderdetails');
    // Covers both a missing list and an empty one; only the first order is used.
    if (!orderHistoryData?.[0]) throw new Error('The server has no such order');
    const [order] = orderHistoryData;
    this.srvcitem = order;
    const folders = { pictures: this.scrpt.trnsctn_imgs_srvc, icons: this.scrpt.srvctype_icons };
    return serviceStory(order, inSeconds(this.scrpt.newdate()), folders);
  }
}
