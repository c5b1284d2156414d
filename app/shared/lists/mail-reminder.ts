import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../services/alerts';
import { Clock } from '../../services/clock';
import { Turns } from '../sending/turns';

/** Reminds the user to confirm the e-mail address, because some lists stay empty until then. */
@Injectable({ providedIn: 'root' })
export class MailReminder {
  private readonly alerts = inject(Alerts);
  private readonly clock = inject(Clock);
  private readonly turns = new Turns();

  /** Shows the reminder once, even if the replies for several lists ask for it. */
  show(): Promise<void> {
    return this.turns.take(async () => {
      let isBack = false;
      const returning = this.clock.refreshed.subscribe(() => (isBack = true));
      await this.alerts.show({
        header: 'Email Verification',
        message: 'Please verify your registered Email',
        buttons: ['Ok'],
      });
      returning.unsubscribe();
      // The user may have confirmed the address in another app. Lists don't load again while an alert is open.
      if (isBack) void this.clock.refresh();
    });
  }
}
