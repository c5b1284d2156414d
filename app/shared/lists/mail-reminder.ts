import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../services/alerts';

/** Reminds the user to confirm the e-mail address, because some lists stay empty until then. */
@Injectable({ providedIn: 'root' })
export class MailReminder {
  private readonly alerts = inject(Alerts);

  private isOpen = false;

  /** Shows the reminder once, even if the replies for several lists ask for it. */
  async show(): Promise<void> {
    if (this.isOpen) return;
    this.isOpen = true;
    try {
      await this.alerts.show({
        header: 'Email Verification',
        message: 'Please verify your registered Email',
        buttons: ['Ok'],
      });
    } finally {
      // Also runs if the code of the alert can't be loaded.
      this.isOpen = false;
    }
  }
}
