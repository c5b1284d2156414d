import { Injectable, Injector, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';

/** What an alert was closed with. */
export interface AlertAnswer<Values> {
  /** The role of the tapped button; "backdrop" if the user has tapped beside the alert. */
  role?: string;
  /** What the user has entered or chosen in the fields of the alert. */
  data?: { values?: Values };
}

/** Shows alerts, and gives their answers. The code of alerts doesn't load with the app, because the first view has none. */
@Injectable({ providedIn: 'root' })
export class Alerts {
  private readonly injector = inject(Injector);

  async create(options: AlertOptions): Promise<HTMLIonAlertElement> {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    return this.injector.get(AlertController).create(options);
  }

  /** Settles when the user dismisses the alert, which still fades out then. `opened` runs once the alert is in view. */
  async show<Values>(
    options: AlertOptions,
    opened?: (alert: HTMLIonAlertElement) => void,
  ): Promise<AlertAnswer<Values>> {
    const alert = await this.create(options);
    // The user may dismiss the alert before `present` settles.
    const answered = alert.onWillDismiss<{ values?: Values }>();
    await alert.present();
    opened?.(alert);
    return answered;
  }
}
