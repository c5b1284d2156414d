import { inject } from '@angular/core';
import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { Payments } from '../cmmnpsts/payments';
import { passes } from '../rules/checks';
import { utcDay } from '../rules/dates';
import { noAccount, takesApplications } from '../rules/event-terms';
import { accountsOf, costsNothing, offeredModes, paymentIs, proofMembers } from '../rules/payment';
import { ticketClasses, ticketPrice } from '../rules/tickets';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';

/** The payment for an application that the organiser has approved. */
export class EventPayment {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly payments = new Payments();

  /** The day by which the price is shown and charged. */
  today = utcDay();
  /** The ticket class that is to be paid; empty until the user has chosen. */
  prcclss = '';
  /** What was asked for it. */
  pdprz: Digit = '';

  /** Whether somebody is paying, or a picture would be lost that shows a payment. */
  get isFilled(): boolean {
    return this.payments.isFilled;
  }

  /** Why the user can't pay an event that awaits it. */
  why(event: EventDetails): string {
    return offeredModes(event).length ? '' : noAccount;
  }

  /** What the user has paid for. A record that doesn't tell leaves what was chosen here. */
  paidClass(event: EventDetails & { vntpd: Digit | null; prcclss?: string }): string {
    if (paymentIs(event.vntpd, 'unpaid')) return '';
    const classes = ticketClasses(event);
    const named = (prcclss?: string) => classes.find(({ value }) => value === prcclss)?.name;
    return named(event.prcclss) ?? named(this.prcclss) ?? '';
  }

  /** What is said when the payment is sent: where nothing was to be paid, there was no screenshot to send. */
  thanks(words: string): string {
    return costsNothing(this.pdprz) ? 'There is nothing to pay. The organizer confirms your seat.' : words;
  }

  /** The payment as it is sent. Nothing when the user can't pay, or leaves without paying. */
  async ask(event: EventDetails) {
    this.today = utcDay();
    const { vntdt, enddt, pydt } = event;
    const payable = passes(this.scrpt, () => [
      this.networkonline.onlineCheck,
      [takesApplications(vntdt, enddt, this.scrpt.newdate()), 'Event time has Elapsed'],
      [!pydt || pydt.slice(0, 10) >= this.today, 'Payment Date is Closed for this Event!!'],
      [!!this.prcclss || ticketClasses(event).length < 2, 'Please Select Ticket Class!!', 'class'],
    ]);
    if (!payable) return undefined;
    this.pdprz = ticketPrice(event, this.prcclss, this.today);
    const { prcclss } = this;
    const proof = await this.payments.ask(this.pdprz, accountsOf(event), 'organizer', prcclss);
    if (!proof) return undefined;
    this.pdprz = proof.amt ?? '';
    return { ...proofMembers(proof), prcclss, paysts: 2 } as const;
  }

  /** For a page that has loaded: whoever was paying when the phone dropped it goes on there. */
  goOn(page: { failed: boolean }, pay: () => Promise<unknown>): void {
    void this.payments.goOn(page, (prcclss) => {
      this.prcclss = prcclss;
      return pay();
    });
  }
}
