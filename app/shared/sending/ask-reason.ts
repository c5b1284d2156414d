import { Injectable, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { ScriptProvider } from '../../services/script.provider';

/** Asks why something is cancelled or denied. */
@Injectable({ providedIn: 'root' })
export class AskReason {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);

  /** The reason without blanks around it; nothing when the user thinks better of it. An empty one asks on. */
  async ask(question: Pick<AlertOptions, 'header' | 'message'>, empty: string): Promise<string | undefined> {
    let reason = '';
    const alert = await this.alerts.create({
      ...question,
      inputs: [{ name: 'reason', type: 'text', attributes: { 'aria-label': 'Reason', maxlength: 200 } }],
      buttons: [
        'No',
        {
          text: 'Yes',
          role: 'yes',
          handler: (typed: { reason: string }) => {
            reason = typed.reason.trim();
            if (!reason) this.scrpt.presentToast(empty);
            return !!reason;
          },
        },
      ],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'yes' ? reason : undefined;
  }
}
