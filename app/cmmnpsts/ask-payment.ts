import { Injectable, inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { type Payee, type PaymentProof, costsNothing } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { CmmnpstsPage } from './cmmnpsts.page';

/** The proof of a payment as its payer has given it last. */
export interface GivenProof extends Partial<PaymentProof> {
  amt?: Digit | null;
}

/** Payments are made outside the app. This shows where to, and takes the proof. */
@Injectable({ providedIn: 'root' })
export class AskPayment {
  private readonly scrpt = inject(ScriptProvider);

  /**
   * Nothing when the user leaves without paying. Where there is nothing to pay, nobody is asked. What the user gives is
   * kept in `given`: whoever has to send the proof of the same amount once more finds it filled in.
   */
  async ask(
    amt: Digit | null,
    pymntmdlst: PayeeAccounts,
    payee: Payee,
    given: GivenProof = {},
  ): Promise<PaymentProof | undefined> {
    if (costsNothing(amt)) return { ctg: '', image: '' };
    const proof = await this.scrpt.presentModal<PaymentProof>(CmmnpstsPage, {
      flag: 11,
      amt,
      pymntmdlst,
      payee,
      given: given.amt === amt ? given : {},
    });
    if (proof) Object.assign(given, proof, { amt });
    return proof;
  }
}
