/*
 * Runs the checks, posts the change behind a loader, and turns the outcome into a message. The
 * outcome has three values: true for arrived, false for failed, and undefined if that couldn't be
 * settled. Only an arrived change renews the pictures and may lead back.
 */
import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { type Check, passes } from '../rules/checks';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { mayBeDone, settle } from '../services/errands';
import { ScriptProvider } from '../services/script.provider';
import { renewPictures } from '../shared/pictures/fresh-picture';
import { Turns } from '../shared/sending/turns';

/** Sends what was changed, tells how it ended, and leaves the page when it arrived. Each form provides one of its own. */
@Injectable()
export class SendUpdate {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(AlertController);
  private readonly nav = inject(NavController);
  private readonly turns = new Turns();

  /** `isDone` looks whether the change is there, for when no answer comes. */
  send(
    post: () => Promise<{ sucess?: unknown }>,
    isDone: () => Promise<boolean>,
    checks: () => readonly Check[] = () => [],
  ): Promise<void> {
    return this.turns.take(async (turn) => {
      if (!passes(this.scrpt, () => [this.networkonline.onlineCheck, ...checks()])) return;
      // A refusal is an answer, so `isDone` isn't asked and the change counts as not made.
      const look = async (refused: boolean) => !refused && isDone();
      const { standing } = await this.scrpt.sending('Updating...', () => turn.reply(settle(post, look)));
      // Must be tested before `!standing`, which would take undefined for a failure.
      if (standing === undefined) return this.scrpt.presentToast(mayBeDone);
      if (!standing) return this.tellFailure();
      renewPictures();
      this.scrpt.presentToast('Updated Sucessfully');
      // Goes back only while the turn is still awaited; the pictures and the message don't depend
      // on that.
      if (turn.isAwaited()) this.nav.back();
    });
  }

  private async tellFailure(): Promise<void> {
    const alert = await this.alerts.create({
      header: 'Updation Failed',
      subHeader: 'Oh no! Updation is failed',
      backdropDismiss: false,
      buttons: ['OK'],
    });
    await alert.present();
  }
}
