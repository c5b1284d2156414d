import { Injectable, inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { type Payee, type PaymentProof, costsNothing, noProof } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { CmmnpstsPage } from './cmmnpsts.page';

/** The proof of a payment as far as its payer has given it. */
export interface GivenProof {
  /** What it is for: a basket, or a ticket class. */
  about?: string;
  amt?: Digit | null;
  proof?: PaymentProof;
}

/** The proof, and the amount that has been paid. */
export type Payment = PaymentProof & { amt: Digit | null };

/** Payments are made outside the app. This shows where to, and takes the proof. */
@Injectable({ providedIn: 'root' })
export class AskPayment {
  private readonly scrpt = inject(ScriptProvider);

  /**
   * Nothing when the user leaves without paying. Where there is nothing to pay, nobody is asked. What the user fills in is
   * kept in `given`: whoever left, or has to send the proof once more, finds it there as long as it is `about` the same.
   */
  async ask(
    amt: Digit | null,
    pymntmdlst: PayeeAccounts,
    payee: Payee,
    given: GivenProof = {},
    about = '',
  ): Promise<Payment | undefined> {
    if (!given.proof || given.about !== about) Object.assign(given, { about, proof: noProof() });
    const proof = given.proof!;
    // Whoever has paid already isn't asked for more when the price has changed since.
    if (!proof.image) given.amt = amt;
    const paid = given.amt ?? null;
    if (costsNothing(paid)) return { ...noProof(), amt: paid };
    const inputs = { flag: 11, amt: paid, pymntmdlst, payee, given: proof };
    const payment = await this.scrpt.presentModal<PaymentProof>(CmmnpstsPage, inputs);
    return payment && { ...payment, amt: paid };
  }
}
