import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { ScriptProvider } from '../services/script.provider';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';

/** What follows when the answer with a sign-in got lost: the server takes no code twice. */
@Injectable()
export class LostAnswer {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);
  private readonly code = inject(OneTimeCode);
  private readonly records = inject(OtpverifyRecords);

  /**
   * For an account that is new. It takes a new code of the user's own, whoever vouched for the registration. Without one
   * the form stays, and its next Submit leads here again.
   */
  async signIn(isAsSent: boolean): Promise<void> {
    if (!isAsSent) await this.tellEarlier();
    if (!(await this.askNewCode())) return;
    this.records.refused = '';
    this.records.otpvrfy = 0;
  }

  /** Whether there is one. */
  async askNewCode(): Promise<boolean> {
    const sent = await this.code.sendotp();
    if (sent) this.scrpt.presentToastlngtime('Your details were saved. Please enter the new OTP to go on.');
    return sent;
  }

  /** For an account of old: the code may have done its work the first time, and is refused the second. */
  async renewCode(): Promise<void> {
    if (await this.code.sendotp())
      this.scrpt.presentToastlngtime(
        'Your OTP may have been used up when no answer came. A new one has been sent to you.',
      );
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
