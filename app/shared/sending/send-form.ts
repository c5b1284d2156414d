import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { type Errand, Errands, type Words } from '../../services/errands';
import { isUnheard } from '../../services/settle';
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
  private readonly errands = inject(Errands);
  private readonly nav = inject(NavController);
  private readonly visit = inject(Visit);
  private readonly turns = new Turns();
  /** What may still arrive, although the user doesn't wait for it any more. */
  private underway?: Promise<boolean>;

  async send({ look, ...form }: Form): Promise<void> {
    let arrived = false;
    await this.turns.take(async (turn) => {
      // With something changed it would arrive beside what is under way: the user looks first.
      if (this.underway && form.once && !isUnheard(form.once)) {
        this.underway = undefined;
        return this.errands.tell(form.unknown);
      }
      const errand = { thanks: received, ...form, look: async (refused: boolean) => !refused && look() };
      const sending = this.errands.carryOut(errand);
      this.underway = sending;
      arrived = await turn.reply(sending);
      if (this.underway === sending) this.underway = undefined;
    });
    if (!arrived) return;
    renewPictures();
    // By then the user may have gone on to another page, or be sending something else.
    if (this.visit.isShown && !this.turns.taken) this.nav.back();
  }
}
