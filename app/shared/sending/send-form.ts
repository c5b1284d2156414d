import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { Errand, Words } from '../../services/errands';
import { ScriptProvider } from '../../services/script.provider';
import { Visit } from '../page/visit';
import { renewPictures } from '../pictures/fresh-picture';
import { Turns } from './turns';

export interface Form extends Omit<Errand, 'look'> {
  /** Whether the server has it by now, asked after no answer. */
  look: () => Promise<boolean>;
}

const received: Words = { header: 'Success!!', message: 'Your Request has been Sent Successfully' };

/** Sends what a form holds, tells how it ended, and leaves the page when it has arrived. */
export class SendForm {
  private readonly scrpt = inject(ScriptProvider);
  private readonly nav = inject(NavController);
  private readonly visit = inject(Visit);
  private readonly turns = new Turns();

  async send({ look, ...form }: Form): Promise<void> {
    let arrived = false;
    await this.turns.take(async (turn) => {
      const errand = { thanks: received, ...form, look: async (refused: boolean) => !refused && look() };
      arrived = await turn.reply(this.scrpt.carryOut(errand));
    });
    if (!arrived) return;
    renewPictures();
    // By then the user may have gone on to another page, or be sending something else.
    if (this.visit.isShown && !this.turns.taken) this.nav.back();
  }
}
