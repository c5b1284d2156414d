import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { Errands } from '../shared/sending/errand';

/** Tells whoever registers that the e-mail address must be verified. */
@Injectable({ providedIn: 'root' })
export class MailAnnouncement {
  private readonly alerts = inject(AlertController);
  private readonly errands = inject(Errands);

  /**
   * Whether the user has agreed to go on. Nothing is sent before, so whoever taps beside the alert hears which button to
   * tap again.
   */
  async agreed(header: string, mail: string, button = 'Submit'): Promise<boolean> {
    const alert = await this.alerts.create({
      header,
      message: `Please verify your registered Email "${mail}"`,
      buttons: [{ text: 'Ok', role: 'confirm' }],
    });
    await alert.present();
    if ((await alert.onDidDismiss()).role === 'confirm') return true;
    const state = button === 'Login' ? 'logged in' : 'registered';
    void this.errands.tell(`You are not ${state} yet. Please tap "${button}" again, and then "Ok".`);
    return false;
  }
}
