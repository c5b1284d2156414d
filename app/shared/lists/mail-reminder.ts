import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Some lists stay empty until the user has confirmed the e-mail address. */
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
