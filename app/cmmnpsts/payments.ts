import { inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { type Payee, type PaymentProof, costsNothing, noProof } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { KeptForm } from '../shared/sending/kept-form';
import { CmmnpstsPage } from './cmmnpsts.page';

/** A proof, as far as its payer has given it, and the amount that is paid. */
export type Payment = PaymentProof & { amt: Digit | null };

/**
 * What is paid from a page. Payments are made outside the app: this shows where to, and takes the proof. Whoever comes back
 * when the phone has dropped the page finds the window open again, once the page calls `goOn`.
 */
export class Payments {
  protected readonly scrpt = inject(ScriptProvider);
  /** By what they are for: a basket, an order, or a ticket class. Whoever left without paying finds them there. */
  private readonly given: Map<string, Payment>;
  /** What the window is open for, or was when the phone dropped the page. */
  paying?: string;

  /** Nobody has tapped, so nobody is asked anything: the window opens, or the user hears why it doesn't. */
  goesOn = false;

  constructor() {
    const before = inject(KeptForm).keep('payments', () => {
      const { given, paying } = this;
      return this.isFilled ? { given: [...given], paying } : undefined;
    });
    this.given = new Map(before?.given);
    this.paying = before?.paying;
  }

  /** Whether somebody is paying, or a picture would be lost that shows a payment. */
  get isFilled(): boolean {
    return this.paying !== undefined || [...this.given.values()].some(({ image }) => image);
  }

  /** Whether it has been paid, or may have been by now. */
  isPaid(about: string): boolean {
    return this.paying !== undefined || !!this.given.get(about)?.image;
  }

  /** For the question before something is sent without a proof that is there, for whatever it is or for one of these. */
  leftOut(...abouts: Digit[]): string {
    const names = abouts.length ? abouts.map(String) : [...this.given.keys()];
    const isThere = names.some((name) => this.given.get(name)?.image);
    return isThere ? "Your payment screenshot won't be sent." : '';
  }

  /** Nothing when the user leaves without paying. Where there is nothing to pay, nobody is asked. */
  async ask(
    amt: Digit | null,
    pymntmdlst: PayeeAccounts,
    payee: Payee,
    about: Digit,
  ): Promise<Payment | undefined> {
    const name = String(about);
    const payment = this.given.get(name) ?? { ...noProof(), amt };
    this.given.set(name, payment);
    // Whoever has paid already, or may have, isn't asked for more when the price has changed since.
    if (!payment.image && this.paying !== name) payment.amt = amt;
    if (costsNothing(payment.amt)) return { ...payment, ...noProof() };
    this.paying = name;
    const inputs = { flag: 11, amt: payment.amt, pymntmdlst, payee, given: payment };
    const closed = this.scrpt.presentModal<PaymentProof>(CmmnpstsPage, inputs);
    const isPaid = await closed.finally(() => (this.paying = undefined));
    return isPaid && { ...payment };
  }

  /**
   * For a page that has loaded: whoever was paying when the phone dropped it goes on there. `tap` does again what led to the
   * payment, with all its checks. If these get no answer, he goes on with his next tap, or when the page has loaded again.
   */
  async goOn(page: { failed: boolean }, tap: (about: string) => Promise<unknown>): Promise<void> {
    if (this.paying === undefined || this.goesOn) return;
    this.goesOn = true;
    try {
      await tap(this.paying);
    } finally {
      // The payment window may not load, either.
      this.goesOn = false;
      if (!page.failed) this.paying = undefined;
    }
  }
}
