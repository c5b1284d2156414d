/*
 * Lists the orders that a customer has sent, for shop customers and service customers alike. The
 * kind of sign-in is read once, when the component is created, and selects both the explanatory
 * text and the request to the server. The list calls the matching loader, which posts the stored
 * id and phone and turns each returned row into the common shape that the template shows.
 */
import { Component, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { listed } from '../rules/listed';
import { inSeconds } from '../rules/order-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { signedInKind, storedIdentity } from '../services/sign-in';
import { CardOpener } from '../shared/lists/card-opener';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { StampedCard } from '../shared/lists/stamped-card';
import { type OrderRow, serviceRow, shopRow } from './order-rows';

/** Everything that a customer has sent to shops, or to professionals. */
@Component({
  selector: 'app-status-customer-status',
  templateUrl: './customer-status.html',
  styleUrl: './customer-status.css',
  host: { class: 'view' },
  imports: [CardOpener, ListPage, ListRow, StampedCard],
})
export class CustomerStatus {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  /**
   * Fields are initialised from top to bottom, so this one must stay above `purpose`, which reads
   * it at once.
   */
  private readonly ofServices = signedInKind() === 'serviceCustomer';
  protected readonly purpose = this.ofServices
    ? 'Latest Status of each Request/Service is displayed in this page!!'
    : 'Latest Status of each Request/Order is displayed in this page.';
  /**
   * The choice sits inside the function, so a request is made only when the list calls it.
   */
  protected readonly list = new ListLoad(() =>
    this.ofServices ? this.srvcrequestsent() : this.requestsent(),
  );

  constructor() {
    this.list.loadOnEntry();
  }

  protected history(id: Digit): void {
    this.pages.openOnline('/ordhistory', { id });
  }

  private async requestsent(): Promise<OrderRow[]> {
    const { id: userid, phone: cusphone } = storedIdentity('shopper');
    const { reqsentData } = await this.authService.postData({ userid, cusphone }, 'requestsent');
    // The clock is read once, after the reply, so that all rows are judged against the same
    // moment.
    const now = inSeconds(this.scrpt.newdate());
    return listed(reqsentData).map((row) => shopRow(row, now, this.scrpt.shoptype_icons));
  }

  private async srvcrequestsent(): Promise<OrderRow[]> {
    const { id: userid, phone: cusphone } = storedIdentity('serviceCustomer');
    // The operation has the same name as for shops; only the posting method tells the two apart.
    const { reqsentData } = await this.authService.srvcpostData({ userid, cusphone }, 'requestsent');
    const now = inSeconds(this.scrpt.newdate());
    return listed(reqsentData).map((row) => serviceRow(row, now, this.scrpt.srvctype_icons));
  }
}
