import { Injectable, inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { type Payee, type PaymentProof, costsNothing, noProof } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { CmmnpstsPage } from './cmmnpsts.page';

/** A proof, as far as its payer has given it, and the amount that is paid. */
export type Payment = PaymentProof & { amt: Digit | null };

/** By what they are for: an order, a basket, or a ticket class. */
export type Payments = Map<string, Payment>;

/** Whether a picture would be lost that shows a payment. */
export function hasProof(given: Payments): boolean {
  return [...given.values()].some(({ image }) => image);
}

/** Payments are made outside the app. This shows where to, and takes the proof. */
@Injectable({ providedIn: 'root' })
export class AskPayment {
  private readonly scrpt = inject(ScriptProvider);

  /**
   * Nothing when the user leaves without paying. Where there is nothing to pay, nobody is asked. What the user fills in is
   * kept in `given`: whoever left, or has to send the proof once more, finds it there.
   */
  async ask(
    amt: Digit | null,
    pymntmdlst: PayeeAccounts,
    payee: Payee,
    given: Payments,
    about: Digit,
  ): Promise<Payment | undefined> {
    const payment = given.get(String(about)) ?? { ...noProof(), amt };
    given.set(String(about), payment);
    // Whoever has paid already isn't asked for more when the price has changed since.
    if (!payment.image) payment.amt = amt;
    if (costsNothing(payment.amt)) return { ...payment, ...noProof() };
    const inputs = { flag: 11, amt: payment.amt, pymntmdlst, payee, given: payment };
    const isPaid = await this.scrpt.presentModal<PaymentProof>(CmmnpstsPage, inputs);
    return isPaid && { ...payment };
  }
}
