import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Visit } from '../page/visit';
import { renewPictures } from '../pictures/fresh-picture';
import type { Errand, Outcome, Words } from './errand';
import { KeptForm } from './kept-form';
import { type Preparation, Sender } from './sender';

/** Where the app lists what was sent, and of which kind. */
export interface SentList {
  name: string;
  page: string;
  ctg?: string;
}

export interface Form<Reply extends object = Outcome> extends Errand<Reply> {
  /** For something new: without an answer the user looks there before sending it again. */
  list?: SentList;
}

const received: Words = { header: 'Success!!', message: 'Your Request has been Sent Successfully' };

/** Sends what a form holds, tells how it ended, and leaves the page once the server has it. */
export class FormSender extends Sender {
  private readonly nav = inject(NavController);
  private readonly visit = inject(Visit);
  private kept?: KeptForm<unknown>;
  /** Where to look for what was sent, while there is no answer. */
  private unheard?: SentList;

  /** From now on the form survives when the phone drops the page. Gives what has come back, or else what is there. */
  keep<Values extends object>(form: string, values: () => Values): Values {
    const kept = new KeptForm(form, () => ({ values: values(), unheard: this.unheard }));
    const before = kept.takeBack();
    this.kept = kept;
    this.unheard = before?.unheard;
    if (this.unheard) void this.errands.tell(this.lookUnder(this.unheard));
    return before?.values ?? values();
  }

  override async send<Reply extends object = Outcome>(prepare: Preparation<Form<Reply>>): Promise<boolean> {
    const arrived = await super.send(async () => {
      this.unheard = undefined;
      const form = await prepare();
      if (!form) return form;
      const post = async () => {
        this.unheard = form.list;
        const reply = await form.post();
        this.unheard = undefined;
        return reply;
      };
      const unknown = form.list && { unknown: this.lookUnder(form.list) };
      return { thanks: received, ...unknown, ...form, post, done: () => this.kept?.forget() };
    });
    if (!arrived) return false;
    renewPictures();
    if (this.visit.isShown) this.nav.back();
    return true;
  }

  private lookUnder({ name, page, ctg }: SentList): Words {
    const goThere = () => void this.nav.navigateForward(ctg ? [page, { ctg }] : page);
    return {
      header: 'No Answer',
      message: `It may have arrived all the same. Please look under "${name}" before you send it again.`,
      buttons: [{ text: 'Look', handler: goThere }, 'OK'],
    };
  }
}
