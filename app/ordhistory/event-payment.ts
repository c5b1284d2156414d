import { inject } from '@angular/core';
import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { TicketPayments } from '../cmmnpsts/ticket-payments';
import { passes } from '../rules/checks';
import { utcDay } from '../rules/dates';
import { lastPayDayCheck } from '../rules/event-payments';
import { noAccount, takesApplications } from '../rules/event-terms';
import { costsNothing, offeredModes, paymentIs, proofMembers } from '../rules/payment';
import { ticketClasses, ticketPrice } from '../rules/tickets';
import { ConnectivityProvider } from '../services/connectivity.provider';

/** The payment for an application that the organiser has approved. */
export class EventPayment extends TicketPayments {
  private readonly networkonline = inject(ConnectivityProvider);

  /** The day by which the price is shown and charged. */
  today = utcDay();
  /** Shown above the button while the user has a code already, because he can also pay at the door. */
  readonly codeNote =
    'If you pay here, your QR code is hidden until the organizer has confirmed the payment.';
  /** The price that the user was last asked to pay. */
  pdprz: Digit = '';

  /** Says why the user can't pay although the event awaits a payment; empty if he can. */
  why(event: EventDetails): string {
    return offeredModes(event).length ? '' : noAccount;
  }

  /** The name of the ticket class that the user has paid for. If the record lacks it, the class chosen on this page. */
  paidClass(event: EventDetails & { vntpd: Digit | null; prcclss?: string }): string {
    if (paymentIs(event.vntpd, 'unpaid')) return '';
    const classes = ticketClasses(event);
    const named = (prcclss?: string) => classes.find(({ value }) => value === prcclss)?.name;
    return named(event.prcclss) ?? named(this.prcclss) ?? '';
  }

  /** The message after sending: `words` name a screenshot, so they don't fit if nothing had to be paid. */
  thanks(words: string): string {
    return costsNothing(this.pdprz) ? 'There is nothing to pay. The organizer confirms your seat.' : words;
  }

  /** Has the user pay, and gives the payment as it is sent; undefined if he can't pay, or leaves without paying. */
  async askFor(event: EventDetails) {
    this.today = utcDay();
    const { vntdt, enddt } = event;
    const payable = passes(this.scrpt, () => [
      this.networkonline.onlineCheck,
      [takesApplications(vntdt, enddt, this.scrpt.newdate()), 'Event time has Elapsed'],
      // Whoever has paid in time can still send the proof on any later day. If the phone has dropped the page meanwhile,
      // the ticket class may be missing, so any screenshot counts.
      (this.prcclss ? this.isPaid(this.prcclss) : this.isFilled)
        ? [true, '']
        : lastPayDayCheck(event, this.prcclss, this.today),
      [!!this.prcclss || ticketClasses(event).length < 2, 'Please Select Ticket Class!!', 'class'],
    ]);
    if (!payable) return undefined;
    this.pdprz = ticketPrice(event, this.prcclss, this.today);
    const { prcclss } = this;
    const proof = await this.pay(this.pdprz, event);
    if (!proof) return undefined;
    this.pdprz = proof.amt ?? '';
    return { ...proofMembers(proof), prcclss, paysts: 2 } as const;
  }
}
