import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../services/alerts';
import { Turns } from './turns';

/** Asks before something is done. */
@Injectable({ providedIn: 'root' })
export class Confirm {
  private readonly alerts = inject(Alerts);
  private readonly turns = new Turns();

  /** Gives true if the answer is yes. A second tap doesn't open another alert. */
  async ask(question: { header?: string; message?: string }): Promise<boolean> {
    let isSure = false;
    await this.turns.take(async () => {
      const buttons = ['No', { text: 'Yes', role: 'yes' }];
      isSure = (await this.alerts.show({ ...question, buttons })).role === 'yes';
    });
    return isSure;
  }
}
