import { Injectable, inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { CmmnpstsPage } from '../cmmnpsts/cmmnpsts.page';
import { ScriptProvider } from '../services/script.provider';

/** How somebody has paid, with the screenshot that shows it. */
export interface Payment {
  ctg: string;
  image: string;
}

/** Payments are made outside the app. This shows where to, and takes the proof. */
@Injectable({ providedIn: 'root' })
export class PaymentProof {
  private readonly scrpt = inject(ScriptProvider);

  /** Nothing when the user leaves without paying. */
  ask(amt: Digit, pymntmdlst: PayeeAccounts): Promise<Payment | undefined> {
    return this.scrpt.presentModal<Payment>(CmmnpstsPage, { flag: 11, amt, pymntmdlst });
  }
}

export function accountsOf(post: PayeeAccounts): PayeeAccounts {
  const { vntgglpyupi, vntgglpynmbr, vntpytmupi, vntpytmnmbr } = post;
  const { vntphnpeupi, vntphnpenmbr, vntaccno, vntifsc } = post;
  return {
    vntgglpyupi,
    vntgglpynmbr,
    vntpytmupi,
    vntpytmnmbr,
    vntphnpeupi,
    vntphnpenmbr,
    vntaccno,
    vntifsc,
  };
}
