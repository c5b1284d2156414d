import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';

/** Asks before something is done. */
@Injectable({ providedIn: 'root' })
export class Confirm {
  private readonly alerts = inject(AlertController);
  /** True while an alert is being created, so that a second tap doesn't open another one. */
  private opening = false;

  /**
   * Gives true if the answer is yes. Waits until the alert is gone: if it closed together with another overlay, Ionic
   * would leave the page hidden from screen readers.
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
