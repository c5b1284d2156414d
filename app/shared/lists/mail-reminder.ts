import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Some lists stay empty until the user has confirmed the e-mail address. */
@Injectable({ providedIn: 'root' })
export class MailReminder {
  private readonly alerts = inject(AlertController);
  private shown = false;

  async show(): Promise<void> {
    if (this.shown) return;
    this.shown = true;
    try {
      const alert = await this.alerts.create({
        header: 'Email Verification',
        message: 'Please verify your registered Email',
        buttons: ['Ok'],
      });
      await alert.present();
      await alert.onDidDismiss();
    } finally {
      this.shown = false;
    }
  }
}
