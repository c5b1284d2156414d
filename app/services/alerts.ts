import { Injectable, Injector, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';

/** The app's own alerts, apart from those of its pages. They are rare, so their code doesn't load with the app. */
@Injectable({ providedIn: 'root' })
export class Alerts {
  private readonly injector = inject(Injector);

  async create(options: AlertOptions): Promise<HTMLIonAlertElement> {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    return this.injector.get(AlertController).create(options);
  }

  /** Settles when the user dismisses the alert, because the page can be tapped while the alert still fades out. */
  async show(options: AlertOptions): Promise<void> {
    const alert = await this.create(options);
    // The user may dismiss the alert before `present` settles.
    const answered = alert.onWillDismiss();
    await alert.present();
    await answered;
  }
}
