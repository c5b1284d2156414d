import { Injectable, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { withTimeout } from '../../rules/with-timeout';
import { Alerts } from '../../services/alerts';
import { NoAnswer } from '../../services/auth-service.provider';
import { Loader, tryLater } from '../../services/loader';
import { Toasts } from '../../services/toasts';

/** A reply of the server. One of these members says that something is done; which one depends on the endpoint. */
export interface Outcome {
  success?: unknown;
  sucess?: unknown;
  vntconfirm?: unknown;
  bldconfirm?: unknown;
  ratinga?: unknown;
  error?: { text: string };
}

/** The list in which the app shows what was sent: its name, its page, and the kind to select there. */
export interface SentList {
  name: string;
  page: string;
  ctg?: string;
}

/** The text of a toast, or an alert that the user has to dismiss. The alert may have a button that opens a list. */
export type Words =
  string | (Pick<AlertOptions, 'header' | 'subHeader' | 'message' | 'buttons'> & { look?: SentList });

/** Something to send for the user, with the words for each way in which that can end. */
export interface Errand<Reply extends object = Outcome> {
  post: () => Promise<Reply>;
  /** Gives true if the reply says that it is done. Needed where the members of `Outcome` don't tell. */
  isDone?: (reply: Reply) => unknown;
  /**
   * Looks on the server whether it is done, if no reply says so. Gives the reply that was missed, or undefined. Only
   * for what has a unique key, such as the account of a phone number.
   */
  find?: () => Promise<Reply | undefined>;
  /** The words on the loader. */
  loader?: string;
  /** True if sending may take long, as with pictures. */
  long?: boolean;
  /** The words when it is done, unless the page shows it. */
  thanks?: Words;
  /**
   * Gives the reason why it can't be done, if the record that the page shows has one. Called if the server doesn't say
   * that it is done, after the record was loaded again.
   */
  why?: () => string | undefined;
  /** The words for each reason that the server may give for a refusal. */
  refusals?: Record<string, Words>;
  /**
   * Runs if the server refuses for another reason. May give the words, if the reply tells the reason in its own way.
   */
  refused?: (reply: Reply) => Words | undefined | void;
  /** The words for any other refusal. */
  failure?: Words;
  /** The payee, if the user has paid already. A refusal is then an alert, which says whom to contact. */
  paidTo?: string;
  /**
   * The words when no answer came, so nobody knows whether it is done. By default, those of the loader if it has given
   * up, and `failure` if the connection broke.
   */
  unknown?: Words;
}

export interface End<Reply> {
  /** Whether the server says that it is done. */
  done: boolean;
  /** The server's reply, if there was one. */
  reply?: Reply;
  words?: Words;
}

export const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';
/** The words when no answer came, for what can be saved again without harm. */
export const saveAgain = 'It may be saved already. You can save it again.';

const doneWords = ['success', 'sucess', 'vntconfirm', 'bldconfirm', 'ratinga'] as const;

/** Sends what the user wants sent, once, and tells how it ended: done, refused, or without an answer. */
@Injectable({ providedIn: 'root' })
export class Errands {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly alerts = inject(Alerts);
  private readonly nav = inject(NavController);

  /**
   * Sends an errand while the loader covers the page. `renew` loads what the page shows, and gives true if an answer
   * came.
   */
  carryOut<Reply extends object>(errand: Errand<Reply>, renew?: () => Promise<boolean>): Promise<End<Reply>> {
    const call = () => this.deliver(errand, renew);
    return this.loader.during(errand.loader ?? 'Loading...', call, { cancellable: true, long: errand.long });
  }

  /** Sends an errand without the loader, while the page stays usable. */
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
      // A reply that can't be parsed tells as little as no answer.
      isBroken = !(failure instanceof NoAnswer || failure instanceof SyntaxError);
    }
    if (find && !(reply && isDone(reply))) reply = (await find().catch(() => undefined)) ?? reply;
    if (reply && isDone(reply)) return { done: true, reply, words: words.thanks };
    // The user doesn't wait longer than ten seconds for the reason.
    const isRenewed = why && renew && (reply || isBroken) && (await withTimeout(renew(), 10_000));
    const closed = why?.();
    // After a server error, nobody knows whether it is done. It surely isn't if the record, loaded again, is still
    // open.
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

  /** Shows the words in a toast or an alert. Waits until the user has dismissed the alert. */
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
