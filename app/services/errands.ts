import { Injectable, inject } from '@angular/core';
import { Loader } from './loader';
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
 * What changes a list or a record that the page shows has a shorter way: `SendChange`.
 */
export interface Errand {
  post: () => Promise<Outcome>;
  /** Knows whether the server has refused. A look that fails leaves it open how things stand. */
  look?: (refused: boolean) => Promise<Standing>;
  /** The words on the loader. */
  loader?: string;
  /** What is said when it is done, unless the page shows it. */
  thanks?: string;
  /** What is said to the server's reasons. */
  refusals?: Record<string, string>;
  /** What is said when it isn't done, and nothing else explains why. */
  failure?: string;
  /** What is said when nobody knows whether it is done: where the user finds out. */
  unknown?: string;
}

const doneWords = ['success', 'sucess', 'vntconfirm', 'bldconfirm', 'ratinga', 'userData'] as const;

const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';
export const mayBeDone =
  'No answer came, so this may be done already. Please look again before you repeat it.';

/** Carries out what the user asks for, once, and tells how it ended. */
@Injectable({ providedIn: 'root' })
export class Errands {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  /** Whether it is done. */
  async carryOut(errand: Errand): Promise<boolean> {
    const { done, words } = await this.loader.during(errand.loader ?? 'Loading...', () => this.end(errand));
    if (words) void this.toasts.show(words);
    return done;
  }

  /** The same for a page that stays in use meanwhile: how it ended, and what there is to say of it. */
  async end(errand: Errand): Promise<{ done: boolean; words?: string }> {
    const { post, look, thanks, refusals, failure = wentWrong, unknown } = errand;
    const { reply, standing } = await settle(post, look);
    if (standing === true) return { done: true, words: thanks };
    const open = standing === undefined && !reply;
    const refusal = refusals?.[reply?.error?.text ?? ''];
    const words = refusal || standing || (open && (unknown ?? (look && mayBeDone))) || failure;
    return { done: false, words };
  }
}

/** Sends something, and finds out how things stand then; nothing when that can't be known. */
export async function settle<Reply extends Outcome>(post: () => Promise<Reply>, look?: Errand['look']) {
  const reply = await post().catch(() => undefined);
  const done = doneWords.some((word) => reply?.[word]);
  const standing = done ? true : await look?.(!!reply).catch(() => undefined);
  return { reply, standing };
}
