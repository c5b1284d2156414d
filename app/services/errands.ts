import { Injectable, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { Alerts } from './alerts';
import { Loader } from './loader';
import { settle } from './settle';
import { Toasts } from './toasts';

/** How the server says that something is done: each base has a word of its own. */
export interface Outcome {
  success?: unknown;
  sucess?: unknown;
  vntconfirm?: unknown;
  bldconfirm?: unknown;
  ratinga?: unknown;
  /** The account of whoever has registered. */
  userData?: unknown;
  error?: { text: string };
}

/** How things stand: done, or not; or in words, why nothing can be done any more. */
export type Standing = boolean | string;

/** A toast, or an alert that the user puts away. */
export type Words = string | Pick<AlertOptions, 'header' | 'subHeader' | 'message' | 'buttons'>;

/**
 * Something that the user has asked for. The server may have done it although no answer came, and it refuses what it has
 * done before. So after no answer, or a refusal, `look` finds out how things stand before the user is told how it ended:
 *
 *     const done = await this.scrpt.carryOut({
 *       post: () => this.authService.mgspostData(degree, 'adddegree'),
 *       look: async () => (await this.degrees()).some((stored) => isSame(stored, degree)),
 *       thanks: 'Record Saved Successfully',
 *     });
 *
 * A form that closes once it has arrived has a shorter way, `SendForm`; so has what changes a list or a record that the page
 * shows: `SendChange`.
 */
export interface Errand {
  post: () => Promise<Outcome>;
  /** Knows whether the server has refused. A look that fails leaves it open how things stand. */
  look?: (refused: boolean) => Promise<Standing>;
  /** What must not arrive twice, from whichever page it is sent. */
  once?: object;
  /** The words on the loader. */
  loader?: string;
  /** It may take a while, as several pictures do. */
  long?: boolean;
  /** What is said when it is done, unless the page shows it. */
  thanks?: Words;
  /** What is said to the server's reasons; a function where that depends on what `look` has found. */
  refusals?: Record<string, Words | (() => Words)>;
  /** What is said when it isn't done, and nothing else explains why. */
  failure?: Words;
  /** What is said when nobody knows whether it is done: where the user finds out. */
  unknown?: Words;
}

const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';
const mayBeDone = 'No answer came, so this may be done already. You can safely try again.';

/** Carries out what the user asks for, once, and tells how it ended. */
@Injectable({ providedIn: 'root' })
export class Errands {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly alerts = inject(Alerts);

  /** Whether it is done. The user has put an alert away by then. */
  async carryOut(errand: Errand): Promise<boolean> {
    if (errand.long) this.loader.allowTime();
    const { done, words } = await this.loader.during(errand.loader ?? 'Loading...', () => this.end(errand));
    await this.tell(words);
    return done;
  }

  /** The same for a page that stays in use meanwhile: how it ended, and what there is to say of it. */
  async end(errand: Errand): Promise<{ done: boolean; words?: Words }> {
    const { look, thanks, refusals, failure = wentWrong, unknown } = errand;
    const { reply, standing, overtaken } = await settle(errand);
    if (overtaken) return { done: false };
    const reason = refusals?.[reply?.error?.text ?? ''];
    const refusal = typeof reason === 'function' ? reason() : reason;
    if (standing === true) return { done: true, words: refusal ?? thanks };
    const open = standing === undefined && !reply;
    const words = refusal || standing || (open && (unknown ?? (look && mayBeDone))) || failure;
    return { done: false, words };
  }

  async tell(words?: Words): Promise<void> {
    if (!words) return;
    if (typeof words === 'string') return void this.toasts.show(words);
    await this.alerts.show({ backdropDismiss: false, buttons: ['OK'], ...words });
  }
}
