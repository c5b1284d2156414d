import { DestroyRef, Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { dayLater } from '../../rules/dates';
import { ScriptProvider } from '../../services/script.provider';
import { Turns } from './turns';

export interface Notice {
  header: string;
  message: string;
}

const received: Notice = { header: 'Success!!', message: 'Your Request has been Sent Successfully' };

/** Sends a request, tells how it ended, and leaves the page when it arrived. Each page provides one of its own. */
@Injectable()
export class SendRequest {
  private readonly scrpt = inject(ScriptProvider);
  private readonly alerts = inject(AlertController);
  private readonly nav = inject(NavController);

  /** Whether what is sent may take a while, as several pictures do. */
  patient = false;

  private readonly page = inject(DestroyRef);
  private readonly turns = new Turns();

  /**
   * `refused` gives the words for an answer without `success`, and for none at all. A second tap sends nothing: each
   * request that arrives is an order. `arrived` has the words for one, where they differ.
   */
  send<Reply extends { success?: unknown }>(
    loader: string,
    post: () => Promise<Reply>,
    refused: (reply?: Reply) => Notice,
    arrived = received,
  ): Promise<void> {
    return this.turns.take(async (turn) => {
      const reply = await this.scrpt
        .sending(loader, () => turn.reply(post()), this.patient)
        .catch(() => undefined);
      if (!reply?.success) return this.tell(refused(reply));
      await this.tell(arrived);
      if (!this.page.destroyed) this.nav.back();
    });
  }

  private async tell(notice: Notice): Promise<void> {
    const alert = await this.alerts.create({ ...notice, backdropDismiss: false, buttons: ['OK'] });
    await alert.present();
    await alert.onDidDismiss();
  }
}

/** A request stands for one day. */
export function requestDates(now: Date): { cusreqsentdate: Date; cusreqenddate: number } {
  return { cusreqsentdate: now, cusreqenddate: dayLater(now).getTime() };
}
