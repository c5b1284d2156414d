import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { AskReason } from '../shared/sending/ask-reason';

/** Those who came have more room for their words than those who ordered. */
export const feedbackWords = {
  noStar: 'Please select star for the Rating',
  tooLong: 'Rating text cannot be more than 300 characters',
  most: 300,
};

/** Asks why somebody who applied doesn't come. */
@Injectable({ providedIn: 'root' })
export class AskCancellation {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);

  async ask(what: 'Event' | 'Blood Request', about: Digit): Promise<string | undefined> {
    if (!this.networkonline.requireOnline()) return undefined;
    const message = `Please provide valid reason to cancel this ${what}`;
    const long = 'Please provide the valid reason with in 200 character..';
    return this.reason.ask({ header: `${what} Cancel`, message, empty: message, long, about });
  }
}
