import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../services/alerts';
import { Turns } from '../sending/turns';

/** Reminds the user to confirm the e-mail address, because some lists stay empty until then. */
@Injectable({ providedIn: 'root' })
export class MailReminder {
  private readonly alerts = inject(Alerts);
  private readonly turns = new Turns();

  /** Shows the reminder once, even if the replies for several lists ask for it. */
  show(): Promise<void> {
    return this.turns.take(() =>
      this.alerts.show({
        header: 'Email Verification',
        message: 'Please verify your registered Email',
        buttons: ['Ok'],
      }),
    );
  }
}
