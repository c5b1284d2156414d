import { inject } from '@angular/core';
import { Confirm } from '../shared/sending/confirm';
import { Payments } from './payments';

/** The payments from a page that shows one event. Each is for a ticket class, if there are several. */
export class TicketPayments extends Payments {
  private readonly confirm = inject(Confirm);

  /** The chosen ticket class; empty until the user has chosen one. */
  prcclss = '';

  /**
   * Asks for confirmation if the user doesn't pay now, but has added a payment screenshot, for any class. Gives true if
   * he agrees, or if there is no screenshot.
   */
  async confirmPayLater(): Promise<boolean> {
    const leftOut = this.leftOut();
    const message = `Do you want to Proceed with this Event? ${leftOut}`;
    return !leftOut || this.confirm.ask({ header: 'Please Confirm', message });
  }

  /** Resumes a payment after the phone has dropped the page, as `goOn` does, with the same ticket class. */
  payOn(page: { failed: boolean }, pay: () => Promise<unknown>): void {
    void this.goOn(page, (prcclss) => {
      this.prcclss = prcclss;
      return pay();
    });
  }
}
