import { Injectable, inject } from '@angular/core';
import { Alerts } from '../services/alerts';
import { Errands } from '../shared/sending/errand';

/** Tells users at registration and login that their e-mail address must be verified. */
@Injectable({ providedIn: 'root' })
export class MailAnnouncement {
  private readonly alerts = inject(Alerts);
  private readonly errands = inject(Errands);

  /**
   * Shows the alert, and gives true if the user taps "Ok". If he taps beside it, nothing is sent, so a toast tells him
   * to tap the `button` of the form again.
   */
  async agreed(header: string, mail: string, button = 'Submit'): Promise<boolean> {
    const { role } = await this.alerts.show({
      header,
      message: `Please verify your registered Email "${mail}"`,
      buttons: [{ text: 'Ok', role: 'confirm' }],
    });
    if (role === 'confirm') return true;
    const state = button === 'Login' ? 'logged in' : 'registered';
    void this.errands.tell(`You are not ${state} yet. Please tap "${button}" again, and then "Ok".`);
    return false;
  }
}
