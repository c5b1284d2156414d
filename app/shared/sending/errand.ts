import { Injectable, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { withTimeout } from '../../rules/with-timeout';
import { Alerts } from '../../services/alerts';
import { NoAnswer } from '../../services/auth-service.provider';
import { Loader, tryLater } from '../../services/loader';
import { Toasts } from '../../services/toasts';

/** How the server says that something is done: each base has a word of its own. */
export interface Outcome {
  success?: unknown;
  sucess?: unknown;
  vntconfirm?: unknown;
  bldconfirm?: unknown;
  ratinga?: unknown;
  error?: { text: string };
}

/** Where the app lists it, and of which kind. */
export interface SentList {
  name: string;
  page: string;
  ctg?: string;
}

/** A toast, or an alert that the user puts away. That may lead to a list. */
export type Words =
  string | (Pick<AlertOptions, 'header' | 'subHeader' | 'message' | 'buttons'> & { look?: SentList });

/** Something that the user wants sent, and what is said of each end that it can take. */
export interface Errand<Reply extends object = Outcome> {
  post: () => Promise<Reply>;
  /** Whether the server says that it is done, where it has another word for that. */
  isDone?: (reply: Reply) => unknown;
  /**
   * For what the server has under a sure key. Asked when no answer says that it is done, this gives what the server would
   * have answered, if it has it.
   */
  find?: () => Promise<Reply | undefined>;
  /** The words on the loader. */
  loader?: string;
  /** It may take a while, as pictures do. */
  long?: boolean;
  /** What is said when it is done, unless the page shows it. */
  thanks?: Words;
  /** Why it can't be done, by the record that the page shows: that is loaded anew when the server doesn't say that it is done. */
  why?: () => string | undefined;
  /** What is said to the server's reasons. */
  refusals?: Record<string, Words>;
  /** What follows another answer that says no. Gives the words for it, where it tells the reason in a way of its own. */
  refused?: (reply: Reply) => Words | undefined | void;
  /** What is said to any other no. */
  failure?: Words;
  /** Who has been paid for it: a no stays until it is read then, and leads there. */
  paidTo?: string;
  /**
   * What is said when no answer came: nobody knows then whether it is done. Without it the loader's words are said of what
   * it has given up, and `failure` of a broken connection.
   */
  unknown?: Words;
}

export interface End<Reply> {
  /** Whether the server says that it is done. */
  done: boolean;
  /** What it has answered, if anything. */
  reply?: Reply;
  words?: Words;
}

export const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';
/** For what can be sent again without harm. */
export const saveAgain = 'It may be saved already. You can save it again.';

const doneWords = ['success', 'sucess', 'vntconfirm', 'bldconfirm', 'ratinga'] as const;

/** Sends what the user wants sent, once, and tells how it ended: done, refused, or without an answer. */
@Injectable({ providedIn: 'root' })
export class Errands {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly alerts = inject(Alerts);
  private readonly nav = inject(NavController);

  /** Covers the page meanwhile. `renew` loads what the page shows, and gives whether there was an answer. */
  carryOut<Reply extends object>(errand: Errand<Reply>, renew?: () => Promise<boolean>): Promise<End<Reply>> {
    if (errand.long) this.loader.allowTime();
    const call = () => this.deliver(errand, renew);
    return this.loader.during(errand.loader ?? 'Loading...', call, { sends: true });
  }

  /** For a page that stays in use meanwhile. */
  async deliver<Reply extends object>(
    { post, isDone = saysDone, find, refused, why, ...words }: Errand<Reply>,
    renew?: () => Promise<boolean>,
  ): Promise<End<Reply>> {
    const { signal } = this.loader;
    let reply: Reply | undefined;
    let isBroken = false;
    try {
      reply = await post();
    } catch (failure) {
      // What can't be read tells as little as no answer.
      isBroken = !(failure instanceof NoAnswer || failure instanceof SyntaxError);
    }
    if (find && !(reply && isDone(reply))) reply = (await find().catch(() => undefined)) ?? reply;
    if (reply && isDone(reply)) return { done: true, reply, words: words.thanks };
    // Whoever waits for the no doesn't wait for ever.
    const isRenewed = why && renew && (reply || isBroken) && (await withTimeout(renew(), 10_000));
    const closed = why?.();
    // A server that breaks down may have done it before. Only a record that is still open says no then.
    if (!reply && !(isRenewed && !closed)) {
      const unheard = signal?.aborted ? tryLater : words.failure;
      return { done: false, words: words.unknown ?? unheard ?? wentWrong };
    }
    const reason = (reply as Outcome | undefined)?.error?.text ?? '';
    const refusal =
      closed || words.refusals?.[reason] || (reply && refused?.(reply)) || words.failure || wentWrong;
    return {
      done: false,
      reply,
      words: words.paidTo ? afterPayment(refusal, words.paidTo, !closed) : refusal,
    };
  }

  /** The user has put an alert away when this is over. */
  async tell(words?: Words): Promise<void> {
    if (!words) return;
    // Long ones take longer to read.
    if (typeof words === 'string') return void this.toasts.show(words, Math.max(3000, words.length * 60));
    const { look, ...texts } = words;
    const buttons = look ? [{ text: 'Look', handler: () => this.open(look) }, 'OK'] : ['OK'];
    await this.alerts.show({ backdropDismiss: false, buttons, ...texts });
  }

  private open({ page, ctg }: SentList): void {
    void this.nav.navigateForward(ctg ? [page, { ctg }] : page);
  }
}

function afterPayment(words: Words, payee: string, isOpen: boolean): Words {
  const { header, message = '' } = typeof words === 'string' ? { header: words } : words;
  const next = isOpen ? `You can send the proof once more, or contact ${payee}.` : `Please contact ${payee}.`;
  return { header, message: `${message} You have paid already. ${next}`.trim() };
}

function saysDone(reply: Outcome): boolean {
  return doneWords.some((word) => reply[word]);
}
