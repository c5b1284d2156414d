/*
 * Checks that the event can be paid now, works out the price for today and then asks for the proof
 * of payment. A failed check and a payment that the user gives up both end in undefined, so the
 * caller has one case to handle.
 */
import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { AskPayment } from '../cmmnpsts/ask-payment';
import { passes } from '../rules/checks';
import { isGiven } from '../rules/codes';
import { utcDay } from '../rules/dates';
import { takesApplications } from '../rules/event-terms';
import { type PaymentProof, accountsOf } from '../rules/payment';
import { ticketPrice } from '../rules/tickets';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';

/**
 * The proof with the price that was asked, so that the caller needn't work it out again on a day
 * when it may differ.
 */
export interface EventPayment extends PaymentProof {
  price: Digit;
}

/** Takes the payment for an application that the organiser has approved, as long as the event is payable. */
@Injectable({ providedIn: 'root' })
export class PayEvent {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly proof = inject(AskPayment);

  /** Nothing when the user can't pay, or leaves without paying. */
  async ask(event: EventDetails, prcclss: string): Promise<EventPayment | undefined> {
    // Taken once, so that the last payment day and the price go by the same day even if midnight
    // passes in between.
    const today = utcDay();
    const { vntdt, enddt, pydt, stamt2, stamt21 } = event;
    // Either amount is enough to make it an event with ticket classes, and only then is `prcclss`
    // required.
    const hasClasses = isGiven(stamt2) || isGiven(stamt21);
    // The last payment day itself still counts: with `pydt` on 2026-01-05, the check passes on the
    // 5th and fails on the 6th. An event without `pydt` has no such limit.
    const payable = passes(this.scrpt, [
      this.networkonline.onlineCheck,
      [takesApplications(vntdt, enddt, this.scrpt.newdate()), 'Event time has Elapsed'],
      [!pydt || pydt.slice(0, 10) >= today, 'Payment Date is Closed for this Event!!'],
      [!hasClasses || !!prcclss, 'Please Select Ticket Class!!'],
    ]);
    if (!payable) return undefined;
    const price = ticketPrice(event, prcclss, today);
    const payment = await this.proof.ask(price, accountsOf(event), 'organizer');
    // An undefined payment is passed on as it is.
    return payment && { ...payment, price };
  }
}
