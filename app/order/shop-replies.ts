import { Component, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import type { Digit } from '../../api/common';
import type { ShopAnswer, ShopReply } from '../../api/orders';
import { AskPayment, type GivenProof } from '../cmmnpsts/ask-payment';
import { same } from '../rules/codes';
import { type PaymentProof, noShopAccount, payeeAccounts, takesMoney } from '../rules/payment';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { ListLoad } from '../shared/lists/list-load';
import { Visit } from '../shared/page/visit';
import { type Answer, Answers, noAnswer } from './answers';
import { shopReply } from './reply';
import { type OpenReply, ReplyList } from './reply-list';

/** What shops have answered to a customer: to be denied, or taken and paid. */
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
  private readonly alerts = inject(AlertController);
  private readonly proof = inject(AskPayment);
  /** By the order's id. */
  private readonly given = new Map<Digit, GivenProof>();

  protected readonly list = new ListLoad<OpenReply>(() => this.orderview());
  private readonly answers = new Answers(this.list);

  constructor() {
    const visit = inject(Visit);
    visit.onEntry(() => this.list.load());
    visit.onLeave(() => this.list.clear());
  }

  private async orderview(): Promise<OpenReply[] | undefined> {
    const { orderedData } = await this.authService.postData(this.orderData(), 'orderview');
    const folders = { pictures: this.scrpt.trnsctn_imgs_shops, icons: this.scrpt.shoptype_icons };
    return orderedData?.[0].map((order) => ({
      ...shopReply(order, orderedData[1] ?? [], folders),
      ...this.answersTo(order),
    }));
  }

  private answersTo(order: ShopReply): Pick<OpenReply, 'actions' | 'why'> {
    if (!same(order.mapactive, 1)) return { actions: [] };
    const deny = this.answers.action('DENY', order.trnsid, () => this.denyorder(order));
    const paysFirst = same(order.pymntvlblty, 1) && same(order.pymntmd, 1);
    if (paysFirst && !takesMoney(order)) return { actions: [deny], why: noShopAccount };
    return {
      actions: [deny, this.answers.action('PROCEED', order.trnsid, () => this.payorder(order))],
    };
  }

  private async denyorder({ trnsid, shopphone }: ShopReply): Promise<Answer | undefined> {
    const reason = await this.answers.askReason(trnsid);
    if (!reason) return undefined;
    const denial = { trnsid, shopphone, reason, cusdenydate: this.scrpt.newdate() };
    return { post: () => this.authService.postData(this.orderData(denial), 'denyorder') };
  }

  /** Pays now, later, or as the customer chooses: what the shop allows. */
  private async payorder(order: ShopReply): Promise<Answer | undefined> {
    if (!same(order.pymntvlblty, 1)) return this.accptordr(order);
    const now = takesMoney(order) && (same(order.pymntmd, 1) || (await this.paysNow(order)));
    if (now) return this.payimg(order);
    return now === false && (await this.answers.isSure()) ? this.accptordr(order) : undefined;
  }

  /** Nothing when the customer doesn't choose. */
  private async paysNow({ deliverytype }: ShopReply): Promise<boolean | undefined> {
    const later = same(deliverytype, 1) ? 'PAY (ON DELIVERY)' : 'PAY (AT SHOP)';
    let chosen: string | undefined;
    const alert = await this.alerts.create({
      header: 'Please Select Payment Method',
      backdropDismiss: false,
      inputs: [
        { type: 'radio', label: 'PAY NOW', value: 'now' },
        { type: 'radio', label: later, value: 'later' },
      ],
      buttons: [
        { text: 'CANCEL', role: 'cancel' },
        { text: 'PROCEED', handler: (value?: string) => void (chosen = value) },
      ],
    });
    await alert.present();
    await alert.onDidDismiss();
    return chosen ? chosen === 'now' : undefined;
  }

  private async payimg(order: ShopReply): Promise<Answer | undefined> {
    if (!this.networkonline.requireOnline()) return undefined;
    const given = this.given.get(order.trnsid) ?? {};
    this.given.set(order.trnsid, given);
    const payment = await this.proof.ask(order.amt, payeeAccounts(order), 'shop', given);
    return payment && this.accptordr(order, payment);
  }

  private accptordr({ mapid, shopphone, trnsid }: ShopReply, payment?: PaymentProof): Answer {
    const acceptance: Partial<ShopAnswer> = {
      mapid,
      shopphone,
      trnsid,
      cusaccdate: this.scrpt.newdate(),
      ...(payment ? { pymntmd: payment.ctg, scrnsht: payment.image, paysts: '2' } : { paysts: '0' }),
    };
    return {
      post: () => this.authService.postData(this.orderData(acceptance), 'acceptedorder'),
      thanks: 'Your Order has been Sent Successfully',
    };
  }

  /** The record of every question and answer, built afresh each time. */
  private orderData(parts: Partial<ShopAnswer> = {}): ShopAnswer {
    const { userid, cusphone } = storedUser('shopper')!;
    const currDate = this.scrpt.newdate().getTime();
    return { ...noAnswer, userid, cusphone, mapid: '', shopphone: '', currDate, ...parts };
  }
}
