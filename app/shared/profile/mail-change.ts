import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Tells that a saved e-mail address must be confirmed. */
@Injectable({ providedIn: 'root' })
export class MailChange {
  private readonly alerts = inject(AlertController);
  private opening = false;

  /** Whether the user has agreed. Somebody who turns away goes on typing. */
  async agreed(mail: string): Promise<boolean> {
    if (this.opening) return false;
    this.opening = true;
    try {
      const alert = await this.alerts.create({
        header: 'Email Changed',
        message: `Please verify your changed Email "${mail}"`,
        buttons: [{ text: 'Ok', role: 'confirm' }],
      });
      await alert.present();
      return (await alert.onDidDismiss()).role === 'confirm';
    } finally {
      this.opening = false;
    }
  }
}
