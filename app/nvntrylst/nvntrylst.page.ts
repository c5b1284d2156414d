/*
 * Shows what one order contains and costs. The signed-in kind decides whether items or services
 * are asked for; the reply becomes a bill, whose cards go to the list while its sums and note stay
 * in a field beside it. Loading starts when the inputs are set, and the same inputs feed both the
 * question to the server and the calculation of the bill.
 */
import { Component, type OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { Digit } from '../../api/common';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { signedInKind, storedUser } from '../services/sign-in';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { freshPicture, renewPictures } from '../shared/pictures/fresh-picture';
import { Picture } from '../shared/pictures/picture';
import { type Bill, type Card, type Ordered, asAgreed, itemBill, serviceBill } from './ordered';

/**
 * The items or services of one order, with what they cost. Opened as a modal with the members of `Ordered`, and with the
 * order's total.
 */
@Component({
  selector: 'app-nvntrylst',
  templateUrl: './nvntrylst.page.html',
  styles: `
    app-picture {
      width: 96px;
      margin: 0 auto 8px;
    }

    .total {
      font-size: 1.0625rem;
      font-weight: 600;
    }
  `,
  imports: [Fact, Header, IonContent, ListNote, Picture],
})
export class NvntrylstPage implements OnInit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);

  readonly nvntryid = input.required<Digit>();
  readonly count = input.required<Digit | null>();
  readonly frdlvry = input.required<Digit>();
  readonly dlvrymnt = input.required<Digit | null>();
  readonly deliverytype = input.required<Digit>();
  /** The total that was agreed for the order. */
  readonly amt = input.required<Digit | null>();

  /**
   * Read once when the page is created. It picks the request and the picture folder together, so
   * the ids of the cards always belong to the folder they are looked up in.
   */
  protected readonly ofServices = signedInKind() === 'serviceCustomer';
  /**
   * The function is only stored here. It reads required inputs, which throw when read before
   * Angular has set them, so the first load waits for ngOnInit.
   */
  protected readonly list = new ListLoad<Card>(() => (this.ofServices ? this.rtcrdlst() : this.nvntrylst()));
  /**
   * Stays undefined until a reply with rows has arrived, so it must not be read as if it came with
   * the page.
   */
  protected bill?: Bill;

  ngOnInit(): void {
    renewPictures();
    void this.list.load();
  }

  protected pictureOf({ id, picture }: Card): string | undefined {
    const folder = this.ofServices ? this.scrpt.rtcrd_itmsimg : this.scrpt.nvntry_itmsimg;
    return picture ? freshPicture(`${folder}${id}.png`) : undefined;
  }

  private get ordered(): Ordered {
    // A count of null becomes "", which itemBill reads as 0 for every id.
    return {
      // The server may send a single id or count as a number.
      nvntryid: String(this.nvntryid()),
      count: String(this.count() ?? ''),
      frdlvry: this.frdlvry(),
      dlvrymnt: this.dlvrymnt(),
      deliverytype: this.deliverytype(),
    };
  }

  private async nvntrylst(): Promise<Card[] | undefined> {
    const mapid = storedUser('shopper')?.mapid;
    const merData = { mapid, shopid: '2', fllttl: '', ...this.ordered } as const;
    const { nvntryData } = await this.authService.postData(merData, 'nvntrylst');
    // Without nvntryData the result is undefined and bill keeps its value. An empty array is
    // truthy, so it still makes a bill, with no cards.
    return nvntryData && this.show(itemBill(nvntryData, this.ordered));
  }

  private async rtcrdlst(): Promise<Card[] | undefined> {
    // The service request takes the same values under other names, while serviceBill below needs
    // them under the names of Ordered.
    const { nvntryid: rtcrdid, count, frdlvry: frvst, dlvrymnt: vstmnt, deliverytype: hmvst } = this.ordered;
    const srvcid = storedUser('serviceCustomer')!.srvccusid;
    const srvcData = { srvcid, srvctypeid: '', rtcrdid, count, fllttl: '', frvst, vstmnt, hmvst } as const;
    const { rtcrdData } = await this.authService.srvcpostData(srvcData, 'rtcrdlst');
    return rtcrdData && this.show(serviceBill(rtcrdData, this.ordered));
  }

  private show(bill: Bill): Card[] {
    // With a total of ₹100 today, an agreed 122 replaces the last line and adds a note, while 101
    // changes nothing. The cards keep today's prices either way.
    this.bill = asAgreed(bill, this.amt());
    return bill.cards;
  }
}
