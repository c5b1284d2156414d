import { Component, inject } from '@angular/core';
import type { ShopAnswer, ShopReply } from '../../api/orders';
import { Payments } from '../cmmnpsts/payments';
import { accountCodes, same } from '../rules/codes';
import { listed } from '../rules/listed';
import { noShopAccount, payeeAccounts, policyCodes, takesMoney } from '../rules/payment';
import { Alerts } from '../services/alerts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { ListLoad, gone } from '../shared/lists/list-load';
import { shopReply } from './reply';
import { ReplyAnswers, noAnswer } from './reply-answers';
import { type OpenReply, ReplyList } from './reply-list';

/** The replies of shops to a customer, who denies them, or accepts and pays. */
@Component({
  selector: 'app-order-shop-replies',
  template: `
    <app-reply-list
      title="Order Details"
      purpose="All Confirmed Order Status is displayed in the page."
      [list]="list"
    />
  `,
  host: { class: 'view' },
  imports: [ReplyList],
})
export class ShopReplies {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(Alerts);
  private readonly payments = new Payments();
  /** The orders behind the list, as they were last loaded. */
  private orders: readonly ShopReply[] = [];

  protected readonly list = new ListLoad<OpenReply>(() => this.orderview());
  private readonly answers = new ReplyAnswers(this.list);

  constructor() {
    this.list.onLoaded = () => this.payments.goOn(this.list, (trnsid) => this.proceed(trnsid));
    this.answers.loadOnEntry();
  }

  private async orderview(): Promise<OpenReply[] | undefined> {
    const { orderedData } = await this.authService.postData(this.orderData(), 'orderview');
    const folders = { pictures: this.scrpt.trnsctn_imgs_shops, icons: this.scrpt.shoptype_icons };
    this.orders = listed(orderedData?.[0]);
    return this.orders.map((order) => ({
      ...shopReply(order, listed(orderedData?.[1]), folders),
      ...this.answersTo(order),
    }));
  }

  private answersTo(order: ShopReply): Pick<OpenReply, 'actions' | 'why'> {
    if (!same(order.mapactive, accountCodes.active)) return { actions: [] };
    const { paying } = this.payments;
    const isPaid = same(paying, order.trnsid) || this.payments.hasProof(order.trnsid);
    if (paysFirst(order) && !takesMoney(order) && !isPaid) {
      return { actions: [this.denyorder(order)], why: noShopAccount };
    }
    return { actions: [this.denyorder(order), this.acceptedorder(order)] };
  }

  private denyorder({ trnsid, shopphone }: ShopReply): OpenReply['actions'][number] {
    return this.answers.action('deny', trnsid, async () => {
      const reason = await this.answers.askReason(trnsid);
      if (!reason) return undefined;
      const denial = { trnsid, shopphone, reason, cusdenydate: this.scrpt.newdate() };
      return { post: () => this.authService.postData(this.orderData(denial), 'denyorder') };
    });
  }

  private acceptedorder(order: ShopReply): OpenReply['actions'][number] {
    const { mapid, shopphone, trnsid } = order;
    const accept = async () => {
      // The shop may have changed its price or its account since the button was drawn.
      const payment = await this.payorder(this.orders.find((now) => now.trnsid === trnsid) ?? order);
      if (!payment) return undefined;
      const acceptance = { mapid, shopphone, trnsid, cusaccdate: this.scrpt.newdate(), ...payment };
      return {
        post: () => this.authService.postData(this.orderData(acceptance), 'acceptedorder'),
        long: !!payment.scrnsht,
        thanks: 'Your Order has been Sent Successfully',
        paidTo: payment.scrnsht && `the shop (${shopphone})`,
      };
    };
    return this.answers.action('proceed', trnsid, accept);
  }

  private async proceed(trnsid: string): Promise<void> {
    const place = this.list.rows.findIndex(({ id }) => same(id, trnsid));
    const reply = this.list.rows[place];
    const action = reply?.actions.find(({ answer }) => answer === 'proceed');
    if (!action) return this.scrpt.presentToast(reply?.why ?? gone);
    this.list.showRow?.(place);
    await action.run();
  }

  /** Has the customer pay now or later, as the shop allows. Gives undefined if the customer cancels. */
  private async payorder(order: ShopReply): Promise<Partial<ShopAnswer> | undefined> {
    // The customer was paying when the phone dropped the page, so the proof goes out even if the shop has changed.
    if (this.payments.goesOn) return this.payimg(order);
    const later = { paysts: '0' } as const;
    const isPaid = this.payments.hasProof(order.trnsid);
    if (!isPaid && !same(order.pymntvlblty, 1)) return later;
    const canPay = isPaid || takesMoney(order);
    const now = canPay && (paysFirst(order) || (await this.paysNow(order)));
    if (now) return this.payimg(order);
    return now === false && (await this.answers.isSure(order.trnsid, isPaid)) ? later : undefined;
  }

  /** Asks whether the customer pays now. Gives undefined if the customer cancels or chooses nothing. */
  private async paysNow({ deliverytype }: ShopReply): Promise<boolean | undefined> {
    const later = same(deliverytype, 1) ? 'PAY (ON DELIVERY)' : 'PAY (AT SHOP)';
    const { role, data } = await this.alerts.show<boolean>({
      header: 'Please Select Payment Method',
      backdropDismiss: false,
      inputs: [
        { type: 'radio', label: 'PAY NOW', value: true },
        { type: 'radio', label: later, value: false },
      ],
      buttons: [{ text: 'CANCEL', role: 'cancel' }, 'PROCEED'],
    });
    return role === 'cancel' ? undefined : data?.values;
  }

  private async payimg({ trnsid, amt, ...shop }: ShopReply): Promise<Partial<ShopAnswer> | undefined> {
    if (!this.networkonline.requireOnline()) return undefined;
    const payment = await this.payments.ask(amt, payeeAccounts(shop), 'shop', trnsid);
    // Without a screenshot, as for a price of 0, there is no payment for the shop to approve.
    return payment && { pymntmd: payment.ctg, scrnsht: payment.image, paysts: payment.image ? '2' : '0' };
  }

  /** What is sent to load the replies. With `parts`, it accepts or denies one of them. */
  private orderData(parts: Partial<ShopAnswer> = {}): ShopAnswer {
    const { userid, cusphone } = storedUser('shopper')!;
    const currDate = this.scrpt.newdate().getTime();
    return { ...noAnswer, userid, cusphone, mapid: '', shopphone: '', currDate, ...parts };
  }
}

function paysFirst({ pymntvlblty, pymntmd }: ShopReply): boolean {
  return same(pymntvlblty, 1) && same(pymntmd, policyCodes.before);
}
