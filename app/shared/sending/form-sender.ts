import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { PageLifecycle } from '../page/page-lifecycle';
import { renewPictures } from '../pictures/fresh-picture';
import type { End, Errand, Outcome, SentList, Words } from './errand';
import { KeptForm } from './kept-form';
import { type Preparation, Sender } from './sender';

export interface Form<Reply extends object = Outcome> extends Errand<Reply> {
  /**
   * The list in which something new will appear. If no answer comes, the user is asked to look there before sending it
   * again.
   */
  list?: SentList;
}

const received: Words = { header: 'Success!!', message: 'Your Request has been Sent Successfully' };

/** Sends a form on submit, tells the user how that ended, and leaves the page once the server has the form. */
export class FormSender extends Sender {
  private readonly nav = inject(NavController);
  private readonly lifecycle = inject(PageLifecycle);
  protected override readonly kept = inject(KeptForm);
  /** The outcome of the latest submission, until the user has read it. */
  private unread?: Partial<End<unknown>>;

  constructor() {
    super();
    this.unread = this.kept.keep('end', () => this.unread);
    if (this.unread) this.lifecycle.onEntry(() => this.tellAgain());
  }

  /**
   * Keeps the form's values if the phone drops the page. Gives the kept ones when the page is back, or else the current
   * ones.
   */
  keep<Values extends object>(values: () => Values): Values {
    return this.kept.keepFilled('form', values) ?? values();
  }

  override async send<Reply extends object = Outcome>(prepare: Preparation<Form<Reply>>): Promise<boolean> {
    const arrived = await super.send(async () => {
      const form = await prepare();
      if (!form) return form;
      const unknown = form.unknown ?? (form.list && lookUnder(form.list));
      const post = () => {
        this.unread = { words: unknown };
        this.kept.save();
        return form.post();
      };
      return { thanks: received, ...form, unknown, post };
    });
    this.unread = undefined;
    if (arrived) this.leave();
    return arrived;
  }

  protected override hear({ done, words }: End<object>): void {
    this.unread = { done, words };
    // Once the server has the form, only the outcome has to be kept, for the user to read.
    if (done) this.kept.forget();
    this.kept.keep('end', () => this.unread);
    this.kept.save();
  }

  private async tellAgain(): Promise<void> {
    const { done, words } = this.unread ?? {};
    await this.errands.tell(words);
    this.unread = undefined;
    if (done) this.leave();
  }

  private leave(): void {
    renewPictures();
    if (this.lifecycle.isShown) this.nav.back();
  }
}

function lookUnder(list: SentList): Words {
  return {
    header: 'No Answer',
    message: `It may have arrived all the same. Please look under "${list.name}" before you send it again.`,
    look: list,
  };
}
