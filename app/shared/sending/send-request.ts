import { DestroyRef, Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { dayLater } from '../../rules/dates';
import { ScriptProvider } from '../../services/script.provider';
import { type UserKind, signedInKind } from '../../services/sign-in';
import { Turns } from './turns';
import { isUnderway, sendOnce } from './underway';

export interface Notice {
  header: string;
  message: string;
}

const received: Notice = { header: 'Success!!', message: 'Your Request has been Sent Successfully' };

/** Where the menu or the tab bar leads to what each kind of user has sent. */
const sentLists: Partial<Record<UserKind, string>> = {
  shopper: 'Status',
  serviceCustomer: 'Status',
  officer: 'Sent Status',
  eventUser: 'Created Events',
  bloodUser: 'Created Blood Requests',
};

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
   * `refused` gives the words for an answer without `success`. Without an answer the request may have arrived all the
   * same, and each one that arrives is an order: the user is told where to look. While an answer may still come, the
   * same request isn't sent again, not even by who has left the page and come back. `arrived` has the words for success,
   * where they differ.
   */
  send<Request extends object, Reply extends { success?: unknown }>(
    loader: string,
    request: Request,
    post: (request: Request) => Promise<Reply>,
    refused: (reply: Reply) => Notice,
    arrived = received,
  ): Promise<void> {
    return this.turns.take(async (turn) => {
      if (isUnderway(request)) return this.tell(unanswered());
      const reply = await this.scrpt
        .sending(loader, () => turn.reply(sendOnce(request, post)), this.patient)
        .catch(() => undefined);
      if (!reply) return this.tell(unanswered());
      if (!reply.success) return this.tell(refused(reply));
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

function unanswered(): Notice {
  const list = sentLists[signedInKind()!];
  return {
    header: 'No Answer',
    message: `Your request may have arrived all the same. Please look under "${list}" before you send it again.`,
  };
}

/** A request stands for one day. */
export function requestDates(now: Date): { cusreqsentdate: Date; cusreqenddate: number } {
  return { cusreqsentdate: now, cusreqenddate: dayLater(now).getTime() };
}
