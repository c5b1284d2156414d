import { Injectable, inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { CmmnpstsPage } from './cmmnpsts.page';
import { ScriptProvider } from '../services/script.provider';
import type { Payee, PaymentProof } from '../rules/payment';

/** Payments are made outside the app. This shows where to, and takes the proof. */
@Injectable({ providedIn: 'root' })
export class AskPayment {
  private readonly scrpt = inject(ScriptProvider);

  /** Nothing when the user leaves without paying. */
  ask(amt: Digit | null, pymntmdlst: PayeeAccounts, payee: Payee): Promise<PaymentProof | undefined> {
    return this.scrpt.presentModal<PaymentProof>(CmmnpstsPage, { flag: 11, amt, pymntmdlst, payee });
  }
}
