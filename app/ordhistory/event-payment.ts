import { inject } from '@angular/core';
import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { TicketPayments } from '../cmmnpsts/ticket-payments';
import { passes } from '../rules/checks';
import { utcDay } from '../rules/dates';
import { noAccount, takesApplications } from '../rules/event-terms';
import { accountsOf, costsNothing, offeredModes, paymentIs, proofMembers } from '../rules/payment';
import { ticketClasses, ticketPrice } from '../rules/tickets';
import { ConnectivityProvider } from '../services/connectivity.provider';

/** The payment for an application that the organiser has approved. */
export class EventPayment extends TicketPayments {
  private readonly networkonline = inject(ConnectivityProvider);

  /** The day by which the price is shown and charged. */
  today = utcDay();
  /** What was asked for the chosen class. */
  pdprz: Digit = '';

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
  async askFor(event: EventDetails) {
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
    const proof = await this.ask(this.pdprz, accountsOf(event), 'organizer', prcclss);
    if (!proof) return undefined;
    this.pdprz = proof.amt ?? '';
    return { ...proofMembers(proof), prcclss, paysts: 2 } as const;
  }
}
