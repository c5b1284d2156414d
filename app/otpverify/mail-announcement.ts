import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Tells whoever registers that the e-mail address must be verified. */
@Injectable({ providedIn: 'root' })
export class MailAnnouncement {
  private readonly alerts = inject(AlertController);

  /** Whether the user has agreed to go on. */
  async agreed(header: string, mail: string): Promise<boolean> {
    const alert = await this.alerts.create({
      header,
      message: `Please verify your registered Email "${mail}"`,
      buttons: [{ text: 'Ok', role: 'confirm' }],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'confirm';
  }
}
