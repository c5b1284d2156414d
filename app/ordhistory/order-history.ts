/*
 * Loads one shop order by the `id` among the page's parameters, and turns it into the `Story` that
 * `OrderStory` draws. The raw order is kept beside the story, because the list of ordered items
 * needs fields that the story leaves out. Ratings come back from `OrderStory` and are posted here,
 * through a `Sender` on the same load.
 */
import { Component, inject } from '@angular/core';
import type { OrderRating, ShopOrderRecord } from '../../api/orders';
import { NvntrylstPage } from '../nvntrylst/nvntrylst.page';
import { inSeconds } from '../rules/order-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { RecordLoad } from '../shared/lists/record-load';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Sender } from '../shared/sending/sender';
import { OrderStory } from './order-story';
import { type Story, shopStory } from './stories';

/** One order of a shop. */
@Component({
  selector: 'app-ordhistory-order-history',
  template: `
    <app-order-story itemsButton="View Ordered Items" [story]="story" [rate]="rating" (items)="View()" />
  `,
  host: { class: 'view' },
  imports: [OrderStory],
})
export class OrderHistory {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly lifecycle = inject(PageLifecycle);
  /**
   * Set by `orderdetails` before it returns the story, so it is there whenever a story has been
   * loaded. `View` relies on that.
   */
  private item?: ShopOrderRecord;

  protected readonly story = new RecordLoad(() => this.orderdetails());

  private readonly sender = new Sender(this.story);

  constructor() {
    this.story.loadOnEntry();
  }

  protected readonly rating = (rating: OrderRating) =>
    this.sender.send(() => ({
      post: () => this.authService.postData(rating, 'rating'),
      // `shopStory` fills `feedback` only for an order that is done, so the `!` holds only as long
      // as no other order can be rated.
      done: () => Object.assign(this.story.record!.feedback!, rating),
      thanks: 'Thanks for your Feedback',
    }));

  protected View(): void {
    const { nvntryid, count, frdlvry, dlvrymnt, deliverytype, amt } = this.item!;
    // Picks the members that the modal gets, so the rest of the order isn't passed along.
    const order = { nvntryid, count, frdlvry, dlvrymnt, deliverytype, amt };
    void this.scrpt.presentModal(NvntrylstPage, order);
  }

  private async orderdetails(): Promise<Story> {
    const trnsid = this.lifecycle.parameters.id ?? null;
    const { orderHistoryData: order } = await this.authService.postData({ trnsid }, 'orderdetails');
    if (!order) throw new Error('The server has no such order');
    this.item = order;
    const folders = { pictures: this.scrpt.trnsctn_imgs_shops, icons: this.scrpt.shoptype_icons };
    // The time goes in as seconds, and is taken once per load: the states in the story stay as
    // they were until the next one.
    return shopStory(order, inSeconds(this.scrpt.newdate()), folders);
  }
}
