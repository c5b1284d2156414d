import { inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { isGiven } from '../rules/codes';
import { type PlacedEvent, eventFacts, noPrice, otherEvent } from '../rules/event-terms';
import { accountsOf, sendQuestion } from '../rules/payment';
import { asRead } from '../rules/texts';
import { Alerts } from '../services/alerts';
import { Confirm } from '../shared/sending/confirm';
import { KeptForm } from '../shared/sending/kept-form';
import { type Payment, Payments } from './payments';

/** The payments for events. On a page that shows one event, each is for a ticket class, if there are several. */
export class TicketPayments extends Payments {
  private readonly confirm = inject(Confirm);
  private readonly alerts = inject(Alerts);

  /** The chosen ticket class of a page that shows one event; empty until the user has chosen one. */
  prcclss = '';

  /** What the user has read of the event that he pays for. It is kept in case the phone drops the page meanwhile. */
  private factsRead?: string = inject(KeptForm).keep('factsRead', () => this.factsRead);

  /**
   * Asks for confirmation if the user doesn't pay now, but has added a payment screenshot, for any class. Gives true if
   * he agrees, or if there is no screenshot.
   */
  async confirmPayLater(): Promise<boolean> {
    return !this.hasProof() || this.confirm.ask(ticketQuestion(true));
  }

  /** Has the user pay for the chosen class. If there is a screenshot for another class, or no price, it asks first. */
  async pay(price: Digit | null, event: PlacedEvent): Promise<Payment | undefined> {
    const { prcclss } = this;
    const hasUnsentProof = this.hasOtherProof(prcclss);
    const lacksPrice = !isGiven(price);
    const asks = (hasUnsentProof || lacksPrice) && !this.goesOn;
    if (asks && !(await this.confirm.ask(ticketQuestion(hasUnsentProof, lacksPrice)))) return undefined;
    return this.askForTicket(price, event, prcclss);
  }

  /** Opens the payment window for an event. `about` names the payment. */
  askForTicket(price: Digit | null, event: PlacedEvent, about: string): Promise<Payment | undefined> {
    this.factsRead = asRead(eventFacts(event));
    return this.ask(price, accountsOf(event), 'organizer', about);
  }

  /** Resumes a payment after the phone has dropped the page, as `goOn` does, with the same ticket class. */
  payOn(page: { failed: boolean }, event: PlacedEvent, pay: () => Promise<unknown>): void {
    void this.goOn(page, async (prcclss) => {
      this.prcclss = prcclss;
      if (await this.stands(event)) await pay();
    });
  }

  /** Gives true if the event is as the user had read it when the phone dropped the page. If not, an alert says so. */
  async stands(event: PlacedEvent): Promise<boolean> {
    if (asRead(eventFacts(event)) === this.factsRead) return true;
    await this.alerts.show({ message: otherEvent, backdropDismiss: false, buttons: ['OK'] });
    return false;
  }
}

/**
 * The question before a user applies or pays. It says if a payment screenshot won't be sent, and if there is no price.
 */
export function ticketQuestion(
  hasUnsentProof: boolean,
  lacksPrice = false,
): { header: string; message: string } {
  const question = `Do you want to Proceed with this Event? ${lacksPrice ? noPrice : ''}`.trim();
  return { header: 'Please Confirm', message: sendQuestion(question, hasUnsentProof) };
}
