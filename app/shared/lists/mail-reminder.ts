import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Reminds the user to confirm the e-mail address, because some lists stay empty until then. */
@Injectable({ providedIn: 'root' })
export class MailReminder {
  private readonly alerts = inject(AlertController);

  async show(): Promise<void> {
    const alert = await this.alerts.create({
      header: 'Email Verification',
      message: 'Please verify your registered Email',
      buttons: ['Ok'],
    });
    await alert.present();
  }
}
