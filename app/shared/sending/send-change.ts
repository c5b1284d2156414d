import { inject } from '@angular/core';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { type Errand, Errands, type Outcome, type Standing } from '../../services/errands';
import { ScriptProvider } from '../../services/script.provider';
import type { ListLoad } from '../lists/list-load';
import type { RecordLoad } from '../lists/record-load';
import { Turns } from './turns';

export const notOpen = 'This is not open any more.';

/** Something that the user wants changed in what a page shows. The rest is words. */
export interface Change<Found, Given = unknown> extends Omit<Errand, 'post' | 'look'> {
  /** Asks before anything is sent, about what is there now. Nothing, or `false`, when the user thinks better. */
  ask?: (found: Found) => Promise<Given | false | undefined>;
  /** Whether the user is asked to pay. A payment can't be taken back, so the page looks first whether it still counts. */
  costs?: boolean;
  post: (given: Given) => Promise<Outcome>;
  /** How things stand by what the page shows: after no answer, and when the server has `refused`. */
  standing: (found: Found, refused: boolean) => Standing;
  /** Shows at once what is done, before the page is loaded anew. */
  done?: () => void;
}

/**
 * Changes what a list or a record shows, one thing at a time: asks, sends, tells how it ended, and loads anew. Whoever
 * got no answer can't do it twice: the page looks first.
 *
 *     private readonly sender = new SendChange(this.ticket);
 *
 *     return this.sender.send({
 *       ask: () => this.reason.ask(question),
 *       post: (reason) => this.authService.vntpostData({ id, reason }, 'vntcuscnl'),
 *       standing: (ticket) => same(ticket.status, ticketCodes.cancelled),
 *       thanks: 'You have Successfully Cancelled this Event Request',
 *     });
 *
 * For an answer that takes a row from its list there is `leaving`.
 */
export class SendChange<Found> {
  private readonly scrpt = inject(ScriptProvider);
  private readonly errands = inject(Errands);
  private readonly connectivity = inject(ConnectivityProvider);
  readonly turns = new Turns();
  /** Whether something was sent of which nobody knows how it ended, or not yet: its answer may still come. */
  private unheard = false;

  constructor(private readonly shown: RecordLoad<Found>) {}

  send<Given>({ ask, costs, post, standing, done, ...words }: Change<Found, Given>): Promise<void> {
    return this.turns.take(async (turn) => {
      const { answered, failed } = this.shown;
      const looks = costs || this.unheard;
      if (!(await turn.reply(looks ? this.askAnew() : this.isKnown()))) return;
      // What has changed meanwhile is the user's doing only if something was sent before.
      const now = (looks || failed || !answered) && standing(this.shown.record!, !this.unheard);
      if (now) {
        this.unheard = false;
        return this.errands.tell(now === true ? words.thanks : now);
      }
      const { subject } = this.shown;
      const given = ask && (await ask(this.shown.record!));
      if ((ask && !given) || !this.connectivity.requireOnline()) return;
      const errand = {
        ...words,
        post: () => {
          this.unheard = true;
          return post(given as Given);
        },
        look: async (refused: boolean) => standing(await this.shown.look(subject), refused),
      };
      const arrived = await turn.reply(this.errands.carryOut(errand));
      // A late answer tells nothing of what was sent after it.
      if (turn.isAwaited()) this.unheard = !arrived && this.shown.failed;
      if (!arrived) return;
      done?.();
      if (turn.isAwaited()) await turn.reply(this.shown.load());
    });
  }

  /** Whether the page knows how things stand. What failed to load is asked for again. */
  async isKnown(): Promise<boolean> {
    return (this.shown.answered && !this.shown.failed) || this.askAnew();
  }

  /** Asks how things stand now. Whether there was an answer; else the user hears why not. */
  async askAnew(): Promise<boolean> {
    if (!this.connectivity.requireOnline()) return false;
    const known = await this.shown.load();
    if (!known) this.scrpt.presentToast('This could not be loaded.');
    return known;
  }
}

/**
 * How something stands whose row tells that it `isDone`, or is gone. Whoever is refused although the row is gone has not
 * been the one who did it.
 */
export function ending<Row>(
  isIt: (row: Row) => boolean,
  isDone: (row: NoInfer<Row>) => boolean = () => false,
): Change<readonly Row[]>['standing'] {
  return (rows, refused) => {
    const row = rows.find(isIt);
    return row ? isDone(row) : !refused || notOpen;
  };
}

/** For an answer that takes a row from its list: `this.sender.send({ post, ...leaving(this.list, isIt) })`. */
export function leaving<Row>(
  list: ListLoad<Row>,
  isIt: (row: Row) => boolean,
): Pick<Change<readonly Row[]>, 'standing' | 'done'> {
  // After no answer the list is loaded before this is done, and lacks the row by then.
  const place = list.rows.findIndex(isIt);
  return {
    standing: ending(isIt),
    // The next row moves up to the same place, and may look the same.
    done: () => {
      list.record = list.rows.filter((row) => !isIt(row));
      list.showRow?.(place);
    },
  };
}
