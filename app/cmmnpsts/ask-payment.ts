import { Injectable, inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { type Payee, type PaymentProof, costsNothing, noProof } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { CmmnpstsPage } from './cmmnpsts.page';

/** The proof of a payment as far as its payer has given it, and the amount that it is for. */
export interface GivenProof {
  amt?: Digit | null;
  proof?: PaymentProof;
}

/** Payments are made outside the app. This shows where to, and takes the proof. */
@Injectable({ providedIn: 'root' })
export class AskPayment {
  private readonly scrpt = inject(ScriptProvider);

  /**
   * Nothing when the user leaves without paying. Where there is nothing to pay, nobody is asked. What the user fills in is
   * kept in `given`: whoever left, or has to send the proof once more, finds it there as long as the amount is the same.
   */
  async ask(
    amt: Digit | null,
    pymntmdlst: PayeeAccounts,
    payee: Payee,
    given: GivenProof = {},
  ): Promise<PaymentProof | undefined> {
    if (costsNothing(amt)) return noProof();
    if (!given.proof || given.amt !== amt) Object.assign(given, { amt, proof: noProof() });
    return this.scrpt.presentModal(CmmnpstsPage, { flag: 11, amt, pymntmdlst, payee, given: given.proof });
  }
}
