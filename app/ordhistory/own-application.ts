import { inject } from '@angular/core';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { type Outcome, ScriptProvider } from '../services/script.provider';
import { AskReason } from '../shared/sending/ask-reason';
import { Turns } from '../shared/sending/turns';

/** Those who came have more room for their words than those who ordered. */
export const feedbackWords = {
  noStar: 'Please select star for the Rating',
  tooLong: 'Rating text cannot be more than 300 characters',
  most: 300,
};

/** What those who applied can do about it. After each change the application is loaded anew. */
export class OwnApplication {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);
  private readonly turns = new Turns();
  private typed?: string;

  constructor(private readonly load: () => Promise<unknown>) {}

  cancel(
    { header, message, thanks }: { header: string; message: string; thanks: string },
    post: (reason: string) => Promise<Outcome>,
  ): Promise<void> {
    const long = 'Please provide the valid reason with in 200 character..';
    const ask = async () => {
      if (!this.networkonline.requireOnline()) return undefined;
      const { typed } = this;
      return (this.typed = await this.reason.ask({ header, message, empty: message, long, typed }));
    };
    return this.change(ask, post, thanks);
  }

  /** Sends what the user gives when asked; nothing when there is no answer. */
  change<Given>(
    ask: () => Promise<Given | undefined>,
    post: (given: Given) => Promise<Outcome>,
    thanks: string,
  ): Promise<void> {
    return this.turns.take(async () => {
      const given = await ask();
      if (given) await this.send(() => this.turns.reply(post(given)), thanks);
    });
  }

  async send(post: () => Promise<Outcome>, thanks: string): Promise<void> {
    if (await this.scrpt.carryOut('Loading...', post, thanks)) await this.load();
  }
}
