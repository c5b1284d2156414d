import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { ScriptProvider } from '../services/script.provider';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';

/** What follows when an account is there, but the answer with its sign-in got lost. */
@Injectable()
export class LostAnswer {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);
  private readonly code = inject(OneTimeCode);
  private readonly records = inject(OtpverifyRecords);

  /** The account takes a new code of the user's own, whoever vouched for the registration. */
  async signIn(isAsSent: boolean): Promise<void> {
    if (!isAsSent) await this.tellEarlier();
    this.records.otp = '';
    this.records.refused = '';
    this.records.otpvrfy = 0;
    if ((await this.code.sendotp()) && isAsSent)
      this.scrpt.presentToast('Thank You for Registering with us.');
  }

  /** To somebody who has corrected an entry after it was sent. */
  async tellEarlier(): Promise<void> {
    const alert = await this.alerts.create({
      header: 'Your earlier entry was saved',
      message: 'What you have changed since can be changed in your profile.',
      buttons: [{ text: 'Ok', role: 'confirm' }],
    });
    await alert.present();
    await alert.onDidDismiss();
  }
}
