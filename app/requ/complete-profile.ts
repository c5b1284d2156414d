import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { ScriptProvider } from '../services/script.provider';
import { ticks } from '../shared/profile-ticks';

/** Only somebody with a filled-in profile can apply. */
@Injectable({ providedIn: 'root' })
export class CompleteProfile {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);

  /** When something is missing, an alert shows what is there and what isn't. */
  check(parts: [label: string, value: string | null | undefined][], button: string): boolean {
    if (parts.every(([, value]) => value)) return true;
    void this.alerts
      .create({
        message: 'To Apply, Please Update Your Profile with below Details!!',
        inputs: ticks(parts),
        buttons: [button],
      })
      .then((alert) => alert.present());
    this.scrpt.presentToast('Please Fill Your Details in Profile Page First!!');
    return false;
  }
}
