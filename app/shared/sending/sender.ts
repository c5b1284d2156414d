import { inject } from '@angular/core';
import type { EventDetails } from '../../../api/posts';
import { eventCodes, isCancelled } from '../../rules/event-terms';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { type ListLoad, gone } from '../lists/list-load';
import type { RecordLoad } from '../lists/record-load';
import { type End, type Errand, Errands, type Outcome } from './errand';
import { KeptForm } from './kept-form';

/** An errand that changes what a page shows. */
export interface Task<Reply extends object = Outcome> extends Errand<Reply> {
  /**
   * Shows on the page that it is done. If this gives a promise, such as for opening another page, further taps do
   * nothing until it settles.
   */
  done?: (reply: Reply) => unknown;
  /** Runs if it isn't done, or may not be, after the page has loaded its record again. */
  renewed?: () => void;
}

/** Asks the user and checks the input. Gives undefined or false if the user cancels, or has been told what is wrong. */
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

  /** True from the tap until the user knows how it ended. Further taps do nothing. */
  isBusy = false;

  constructor(private readonly shown?: Pick<RecordLoad<unknown>, 'fetch'>) {}

  /** Prepares and sends a task. Gives true if it is done. */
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
    // Not awaited, so that the user knows at once how it ended.
    void (end.done ? this.shown?.fetch() : renew());
    await this.errands.tell(end.words);
    await next;
    return end.done;
  }

  /** Runs before the user is told how it ended. */
  protected hear(_end: End<object>): void {
    // For `FormSender`.
  }

  private async renew(renewed?: () => void): Promise<boolean> {
    const isRenewed = !!(await this.shown?.fetch());
    if (isRenewed) renewed?.();
    return isRenewed;
  }
}

/**
 * The members of a task that removes its row from the list: `{ post, ...rowLeaves(this.list, isIt, 'Status') }`. `next`
 * is the name of the list where the user finds the row then.
 */
export function rowLeaves<Row>(
  list: ListLoad<Row>,
  isIt: (row: Row) => boolean,
  next: string,
): Pick<Task, 'done' | 'renewed' | 'why' | 'unknown'> {
  const place = list.rows.findIndex(isIt);
  // Scrolls to the next row. It has moved up to the same place, and may look like the one that has left.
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

/** The members of a task that cancels a row of the list, which stays there: `{ post, ...cancelsRow(this.list, isIt) }`. */
export function cancelsRow<Row extends Pick<EventDetails, 'active'>>(
  list: ListLoad<Row>,
  isIt: (row: Row) => boolean,
): Pick<Task, 'done' | 'why'> {
  return {
    // The list may have been loaded again since the user tapped the row. A new object, so that its whole card updates.
    done: () => {
      list.record = list.rows.map((row) => (isIt(row) ? { ...row, active: eventCodes.cancelled } : row));
    },
    why: notOpen(list, (row) => isIt(row) && !isCancelled(row)),
  };
}

/** The words when no answer came, for something that the user finds in this list. */
export function checkUnder(list: string): string {
  return `No answer came. Please check under "${list}" how it stands.`;
}

/** Gives the reason for a refusal, if the list has no row any more that `isOpen`. */
export function notOpen<Row>(list: ListLoad<Row>, isOpen: (row: Row) => boolean): () => string | undefined {
  return () => (list.rows.some(isOpen) ? undefined : gone);
}
