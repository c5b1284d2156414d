/*
 * Lists what professionals replied and lets the customer act on each order according to its state.
 * `srvcorderview` loads the orders and gives each card the buttons that `actions` picks;
 * `ReplyAnswers` makes those buttons, runs the callback behind the pressed one and passes the task
 * it returns to its `Sender`. A callback that gives undefined ends the attempt without a task.
 * Accepting swaps a row's buttons in place, whereas the other answers let the row leave the list.
 */
import { Component, inject } from '@angular/core';
import type { ServiceAnswer, ServiceReply } from '../../api/orders';
import { accountCodes, same } from '../rules/codes';
import { listed } from '../rules/listed';
import { orderCodes } from '../rules/order-states';
import { Alerts } from '../services/alerts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { Scan } from '../shared/check-in/scan';
import { ListLoad } from '../shared/lists/list-load';
import { serviceReply } from './reply';
import { ReplyAnswers, noAnswer } from './reply-answers';
import { type OpenReply, ReplyList } from './reply-list';

/** The replies of professionals. The customer denies or accepts them, and later confirms the professional's arrival. */
@Component({
  selector: 'app-order-service-replies',
  template: `
    <app-reply-list
      title="Service Order Details"
      purpose="All Confirmed Service details is displayed in this page!!"
      [list]="list"
    />
  `,
  host: { class: 'view' },
  imports: [ReplyList],
})
export class ServiceReplies {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(Alerts);
  private readonly scanner = inject(Scan);

  /**
   * `answers` is built from this list, so the list has to be declared first.
   */
  protected readonly list = new ListLoad<OpenReply>(() => this.srvcorderview());
  private readonly answers = new ReplyAnswers(this.list);

  constructor() {
    this.answers.loadOnEntry();
  }

  private async srvcorderview(): Promise<OpenReply[] | undefined> {
    const { orderedData } = await this.authService.srvcpostData(this.srvcorderData(), 'srvcorderview');
    const folders = { pictures: this.scrpt.trnsctn_imgs_srvc, icons: this.scrpt.srvctype_icons };
    return listed(orderedData).map((order) => ({
      ...serviceReply(order, folders),
      actions: this.actions(order),
    }));
  }

  /**
   * The buttons follow the order's state: an answered order can be denied or accepted, a confirmed
   * one takes an OTP or a scan, and any other state, or an inactive professional, gives none.
   */
  private actions(order: ServiceReply): OpenReply['actions'] {
    if (!same(order.usractive, accountCodes.active)) return [];
    if (same(order.active, orderCodes.answered))
      return [this.srvcdenyorder(order), this.srvcacceptedorder(order)];
    if (!same(order.active, orderCodes.confirmed)) return [];
    return [
      this.scansts('otp', order, () => this.otp_srvc(), 'Please Enter the Valid OTP'),
      this.scansts('scan', order, () => this.scanner.scan(), 'This QR Code is not valid'),
    ];
  }

  private srvcdenyorder({ trnsid, srvcphone }: ServiceReply): OpenReply['actions'][number] {
    return this.answers.action('deny', trnsid, async () => {
      const reason = await this.answers.askReason(trnsid);
      if (!reason) return undefined;
      const denial = { trnsid, srvcphone, reason, cusdenydate: this.scrpt.newdate() };
      return { post: () => this.authService.srvcpostData(this.srvcorderData(denial), 'srvcdenyorder') };
    });
  }

  private srvcacceptedorder(order: ServiceReply): OpenReply['actions'][number] {
    const { trnsid, srvcid, srvcphone } = order;
    // The order stays in the list, with the buttons for the professional's arrival.
    const done = () => {
      // Reuses `actions` on a copy marked as confirmed, so the row gets the OTP and scan buttons
      // without another load; the other rows keep their objects.
      const actions = this.actions({ ...order, active: orderCodes.confirmed });
      this.list.record = this.list.rows.map((row) => (row.id === trnsid ? { ...row, actions } : row));
    };
    // For 'proceed', `action` loads the reply again before it runs this callback, so the customer
    // is asked only after the price was checked. The `done` in the task replaces the default that
    // would remove the row.
    return this.answers.action('proceed', trnsid, async () => {
      if (!(await this.answers.isSure(trnsid))) return undefined;
      const cusaccdate = this.scrpt.newdate();
      const acceptance = { trnsid, srvcid, srvcphone, cusaccdate, paysts: '0' } as const;
      return {
        post: () => this.authService.srvcpostData(this.srvcorderData(acceptance), 'srvcacceptedorder'),
        thanks: 'Your Order has been Sent Successfully',
        done,
      };
    });
  }

  /** A button that confirms the professional's arrival by a typed or scanned code. `refused` answers a wrong code. */
  private scansts(
    answer: 'otp' | 'scan',
    { trnsid, srvcid, srvcphone }: ServiceReply,
    askCode: () => Promise<string | undefined>,
    refused: string,
  ): OpenReply['actions'][number] {
    return this.answers.action(answer, trnsid, async () => {
      // Checks the connection first, so that nobody types or scans a code that can't be sent.
      const otp = this.networkonline.requireOnline() && (await askCode());
      if (!otp) return undefined;
      // Sent without `srvcorderData`, unlike an acceptance or a denial, so it holds just these
      // five fields.
      const presence = { trnsid, srvcid, srvcphone, merorddisdate: this.scrpt.newdate(), otp };
      return {
        post: () => this.authService.srvcpostData(presence, 'scansts'),
        loader: 'Loading ...',
        thanks: 'Service Professional - Confirmed',
        // Leaves out the reason that the list would give for a failure, because the server's reasons are more exact.
        why: undefined,
        refusals: {
          'No access': refused,
          'already exists': 'Services Professional presence to the order is captured already.',
        },
      };
    });
  }

  private async otp_srvc(): Promise<string> {
    let code = '';
    await this.alerts.show({
      header: 'OTP Verify',
      message: 'Please Enter the OTP.',
      inputs: [{ name: 'otp', type: 'tel', placeholder: 'OTP' }],
      buttons: [
        {
          text: 'OK',
          // Returning false keeps the alert open. With '12345' a toast appears and `code` stays
          // empty, so the dialog waits; '123456' is stored and closes it.
          handler: ({ otp }: { otp: string }) => {
            if (otp.length === 6) code = otp;
            else this.scrpt.presentToast('OTP Number should be 6 Digits');
            return !!code;
          },
        },
      ],
    });
    // Still empty if the alert was closed without a full code, which `scansts` treats as a
    // cancellation.
    return code;
  }

  /** What is sent to load the replies. With `parts`, it accepts or denies one of them. */
  private srvcorderData(parts: Partial<ServiceAnswer> = {}): ServiceAnswer {
    const { srvccusid: userid, srvccusphn: cusphone } = storedUser('serviceCustomer')!;
    const currDate = this.scrpt.newdate().getTime();
    // `parts` comes last so that its values win: an acceptance replaces the empty `srvcid` and
    // `srvcphone`, while a plain load sends them empty.
    return { ...noAnswer, userid, cusphone, srvcid: '', srvcphone: '', currDate, ...parts };
  }
}
