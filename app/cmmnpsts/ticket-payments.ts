import { inject } from '@angular/core';
import { Confirm } from '../shared/sending/confirm';
import { Payments } from './payments';

/** What is paid from a page that shows one event: for a ticket class, where there are several. */
export class TicketPayments extends Payments {
  private readonly confirm = inject(Confirm);

  /** Empty until the user has chosen. */
  prcclss = '';

  /** Whether somebody who doesn't pay now means it. He is asked only if there is a proof, for whatever class it is. */
  async confirmPayLater(): Promise<boolean> {
    const leftOut = this.leftOut();
    const message = `Do you want to Proceed with this Event? ${leftOut}`;
    return !leftOut || this.confirm.ask({ header: 'Please Confirm', message });
  }

  /** For a page that has loaded: whoever was paying when the phone dropped it goes on there, for the same class. */
  payOn(page: { failed: boolean }, pay: () => Promise<unknown>): void {
    void this.goOn(page, (prcclss) => {
      this.prcclss = prcclss;
      return pay();
    });
  }
}
