import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Asks before something is done. */
@Injectable({ providedIn: 'root' })
export class Confirm {
  private readonly alerts = inject(AlertController);
  /** A question is on its way: a second tap meanwhile doesn't ask again. */
  private opening = false;

  /**
   * Whether the answer is yes. The question is gone by then: of two overlays that close at once, each would leave it
   * to the other to give the page back to screen readers.
   */
  async ask(question: { header?: string; message?: string }): Promise<boolean> {
    if (this.opening) return false;
    this.opening = true;
    let alert;
    try {
      alert = await this.alerts.create({ ...question, buttons: ['No', { text: 'Yes', role: 'yes' }] });
      await alert.present();
    } finally {
      this.opening = false;
    }
    return (await alert.onDidDismiss()).role === 'yes';
  }
}
