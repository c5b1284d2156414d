import { inject } from '@angular/core';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { type ListLoad, gone } from '../lists/list-load';
import type { RecordLoad } from '../lists/record-load';
import { type End, type Errand, Errands, type Outcome } from './errand';
import { KeptForm } from './kept-form';

/** An errand on what a page shows. */
export interface Task<Reply extends object = Outcome> extends Errand<Reply> {
  /** Shows at once what is done. Further taps do nothing before what this promises has come, as another page. */
  done?: (reply: Reply) => unknown;
  /** Runs when the page has loaded anew what wasn't done, or may not be. */
  renewed?: () => void;
}

/** Asks and checks. Gives nothing when the user thinks better, or has been told why not. */
export type Preparation<Given> = () => Promise<Given | false | undefined> | Given | false | undefined;

const checkHere = 'No answer came. Please check here how it stands.';

/**
 * Sends what the user asks for on a page, one thing at a time, tells how it ended, and loads anew what the page shows:
 *
 *     private readonly sender = new Sender(this.ticket);
 *
 *     return this.sender.send(async () => {
 *       const reason = await this.reason.ask(question);
 *       return reason && { post: () => this.authService.vntpostData({ id, reason }, 'vntcuscnl'), thanks };
 *     });
 *
 * For a form that closes once it has arrived there is `FormSender`.
 */
export class Sender {
  protected readonly errands = inject(Errands);
  private readonly connectivity = inject(ConnectivityProvider);
  protected readonly kept = inject(KeptForm, { optional: true });

  /** From the tap to the last word on it. Further taps do nothing. */
  isBusy = false;

  constructor(private readonly shown?: Pick<RecordLoad<unknown>, 'fetch'>) {}

  /** Whether it is done. */
  async send<Reply extends object = Outcome>(prepare: Preparation<Task<Reply>>): Promise<boolean> {
    if (this.isBusy) return false;
    this.isBusy = true;
    try {
      const task = await prepare();
      return !!task && this.connectivity.requireOnline() && (await this.carryOut(task));
    } finally {
      this.isBusy = false;
      this.kept?.save();
    }
  }

  private async carryOut<Reply extends object>({ done, renewed, ...errand }: Task<Reply>): Promise<boolean> {
    let renewal: Promise<boolean> | undefined;
    const renew = () => (renewal ??= this.renew(renewed));
    const end = await this.errands.carryOut({ unknown: this.shown && checkHere, ...errand }, renew);
    this.hear(end);
    const next = end.done && done?.(end.reply!);
    // Nobody waits for this.
    void (end.done ? this.shown?.fetch() : renew());
    await this.errands.tell(end.words);
    await next;
    return end.done;
  }

  /** For what must not wait until the user has read of it. */
  protected hear(_end: End<object>): void {
    // Mostly nothing.
  }

  private async renew(renewed?: () => void): Promise<boolean> {
    const isRenewed = !!(await this.shown?.fetch());
    if (isRenewed) renewed?.();
    return isRenewed;
  }
}

/**
 * For an answer that takes its row from the list: `{ post, ...rowLeaves(this.list, isIt, 'Status') }`. The name is that of the
 * list in which it stands then.
 */
export function rowLeaves<Row>(
  list: ListLoad<Row>,
  isIt: (row: Row) => boolean,
  next: string,
): Pick<Task, 'done' | 'renewed' | 'why' | 'unknown'> {
  const place = list.rows.findIndex(isIt);
  // The next row moves up to the same place, and may look the same.
  const moveUp = () => list.showRow?.(place);
  return {
    done: () => {
      list.record = list.rows.filter((row) => !isIt(row));
      moveUp();
    },
    renewed: () => {
      if (!list.rows.some(isIt)) moveUp();
    },
    why: notOpen(list, isIt),
    unknown: checkUnder(next),
  };
}

/** Without an answer: the list in which it stands then. */
export function checkUnder(list: string): string {
  return `No answer came. Please check under "${list}" how it stands.`;
}

/** Why the server says no, where the list has no such row that still `isOpen`. */
export function notOpen<Row>(list: ListLoad<Row>, isOpen: (row: Row) => boolean): () => string | undefined {
  return () => (list.rows.some(isOpen) ? undefined : gone);
}
