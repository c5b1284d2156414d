/*
 * Loads the accounts that the signed-in shopper has with shops and hands them to a list page.
 * ListLoad holds the rows and calls requestsent whenever it needs them, starting from the page's
 * entry.
 */
import { Component, inject } from '@angular/core';
import type { ShopAccount } from '../../api/orders';
import { balanceText } from '../rules/money';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { storedIdentity } from '../services/sign-in';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { PhoneLink } from '../shared/page/phone-link';
import { PicturedFact } from '../shared/page/pictured-fact';
import { MapLink } from '../shared/places/map-link';

/** What a customer owes each shop, or has to get from it. */
@Component({
  selector: 'app-status-two-shop-balances',
  templateUrl: './shop-balances.html',
  styles: `
    .card {
      display: grid;
      gap: 14px;
    }

    h2 {
      margin: 0;
    }
  `,
  host: { class: 'view' },
  imports: [ListPage, ListRow, MapLink, PhoneLink, PicturedFact],
})
export class ShopBalances {
  private readonly authService = inject(AuthServiceProvider);

  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly balanceText = balanceText;
  protected readonly list = new ListLoad<ShopAccount>(() => this.requestsent());

  constructor() {
    this.list.loadOnEntry();
  }

  /**
   * Asks for the identity anew at each load. In spite of the method's name, the question sent is
   * "chkmerbln", and the rows come back as AcctbsdcusData, which may be undefined.
   */
  private async requestsent(): Promise<ShopAccount[] | undefined> {
    const { id: userid, phone: cusphone } = storedIdentity('shopper');
    return (await this.authService.postData({ userid, cusphone }, 'chkmerbln')).AcctbsdcusData;
  }
}
