import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { AskReason } from '../shared/sending/ask-reason';

/** The words for rating an event or a donation. The text may be longer than that about an order. */
export const feedbackWords = {
  noStar: 'Please select star for the Rating',
  tooLong: 'Rating text cannot be more than 300 characters',
  most: 300,
};

/** Asks why the user cancels an application. */
@Injectable({ providedIn: 'root' })
export class AskCancellation {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);

  async ask(what: 'Event' | 'Blood Request', about: Digit, note: string): Promise<string | undefined> {
    if (!this.networkonline.requireOnline()) return undefined;
    const message = `Please provide valid reason to cancel this ${what}`;
    const long = 'Please provide the valid reason with in 200 character..';
    return this.reason.ask({ header: `${what} Cancel`, message, note, empty: message, long, about });
  }
}
