import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Asks before something is done. */
@Injectable({ providedIn: 'root' })
export class Confirm {
  private readonly alerts = inject(AlertController);

  /**
   * Whether the answer is yes. The question is gone by then: of two overlays that close at once, each would leave it
   * to the other to give the page back to screen readers.
   */
  async ask(question: { header?: string; message?: string }): Promise<boolean> {
    const alert = await this.alerts.create({ ...question, buttons: ['No', { text: 'Yes', role: 'yes' }] });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'yes';
  }
}
