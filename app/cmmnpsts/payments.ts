import { inject } from '@angular/core';
import type { Digit, PayeeAccounts } from '../../api/common';
import { type Payee, type PaymentProof, costsNothing, noProof } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { KeptForm } from '../shared/sending/kept-form';
import { CmmnpstsPage } from './cmmnpsts.page';

/** A payment: the amount, and the proof as far as the payer has filled it in. */
export type Payment = PaymentProof & { amt: Digit | null };

/**
 * The payments that a user makes from a page. The money is paid in another app, so the payment window only shows the
 * payee's accounts, and takes a screenshot as proof. If the phone drops the page meanwhile, the window opens again when
 * the page has loaded and calls `goOn`.
 */
export class Payments {
  protected readonly scrpt = inject(ScriptProvider);
  /**
   * The payments by what they are for: a basket, an order or a ticket class. If the user closes the window without
   * submitting, his input is there again the next time.
   */
  private readonly given: Map<string, Payment>;
  /** What is being paid for: the window is open, or was open when the phone dropped the page. */
  paying?: string;

  /**
   * True while `goOn` resumes a payment. The page then asks for no confirmation, because the user hasn't tapped
   * anything.
   */
  goesOn = false;

  constructor() {
    const before = inject(KeptForm).keep('payments', () => {
      const { given, paying } = this;
      return this.isFilled ? { given: [...given], paying } : undefined;
    });
    this.given = new Map(before?.given);
    this.paying = before?.paying;
  }

  /** True if the user is paying, or has added a payment screenshot that would be lost. */
  get isFilled(): boolean {
    return this.paying !== undefined || this.hasProof();
  }

  /** True if the user has paid for this, or may have: he has added a screenshot, or the payment window is open. */
  isPaid(about: string): boolean {
    return this.paying !== undefined || this.hasProof(about);
  }

  /** Gives true if there is a payment screenshot: for one of `abouts`, or for anything if none is given. */
  hasProof(...abouts: Digit[]): boolean {
    const names = abouts.length ? abouts.map(String) : [...this.given.keys()];
    return names.some((name) => this.given.get(name)?.image);
  }

  /** Gives true if there is a payment screenshot for something else, but none for this. */
  hasOtherProof(about: Digit): boolean {
    return this.hasProof() && !this.hasProof(about);
  }

  /**
   * Opens the payment window. Gives the payment when the user has submitted the proof, or undefined if he closes the
   * window. If there is nothing to pay, the window doesn't open.
   */
  async ask(
    amt: Digit | null,
    pymntmdlst: PayeeAccounts,
    payee: Payee,
    about: Digit,
  ): Promise<Payment | undefined> {
    const name = String(about);
    const payment = this.given.get(name) ?? { ...noProof(), amt };
    this.given.set(name, payment);
    // If the user has paid already, or may have, the old amount stays, even if the price has changed.
    if (!payment.image && this.paying !== name) payment.amt = amt;
    if (costsNothing(payment.amt)) return { ...payment, ...noProof() };
    this.paying = name;
    const inputs = { flag: 11, amt: payment.amt, price: amt, pymntmdlst, payee, given: payment };
    const closed = this.scrpt.presentModal<PaymentProof>(CmmnpstsPage, inputs);
    const isPaid = await closed.finally(() => (this.paying = undefined));
    // Some users think that attaching the picture sends it, and close the window without "Submit".
    if (!isPaid && payment.image) this.scrpt.presentToastlngtime('Your payment screenshot is not sent yet.');
    return isPaid && { ...payment };
  }

  /**
   * Resumes a payment after the phone has dropped the page, which calls this when it has loaded. `tap` repeats the tap
   * that led to the payment, with all its checks. If they get no answer, the user's next tap resumes the payment, or
   * the next load of the page.
   */
  async goOn(page: { failed: boolean }, tap: (about: string) => Promise<unknown>): Promise<void> {
    if (this.paying === undefined || this.goesOn) return;
    this.goesOn = true;
    try {
      await tap(this.paying);
    } finally {
      // Also runs if `tap` fails because the code of the payment window can't be loaded.
      this.goesOn = false;
      if (!page.failed) this.paying = undefined;
    }
  }
}
