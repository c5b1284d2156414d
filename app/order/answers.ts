import { inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { type Outcome, ScriptProvider } from '../services/script.provider';
import type { ListLoad } from '../shared/lists/list-load';
import { AskReason } from '../shared/sending/ask-reason';
import { Confirm } from '../shared/sending/confirm';
import { type Turn, Turns } from '../shared/sending/turns';
import type { OpenReply } from './reply-list';

/** The members of every answer that most answers leave empty. */
export const noAnswer = {
  id: '',
  shopname: '',
  reqid: '',
  trnsid: '',
  reason: '',
  cusdenydate: '',
  cusaccdate: '',
  pymntmd: '',
  scrnsht: '',
  paysts: '',
} as const;

/** What is sent once the customer has nothing more to say. */
export interface Answer {
  post: () => Promise<Outcome>;
  loader?: string;
  thanks?: string;
  refusals?: Record<string, string>;
}

/** What a customer answers to the replies of a list. */
export class Answers {
  private readonly scrpt = inject(ScriptProvider);
  private readonly connectivity = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);
  private readonly confirm = inject(Confirm);
  private readonly turns = new Turns();

  constructor(private readonly list: ListLoad<OpenReply>) {}

  /**
   * A button for one answer. `ask` gives nothing when the customer thinks better. While its questions are open, or the
   * answer is on its way, other buttons do nothing.
   */
  action(label: string, id: Digit, ask: () => Promise<Answer | undefined>): OpenReply['actions'][number] {
    const run = async (turn: Turn) => {
      const answer = await ask();
      if (answer && this.connectivity.requireOnline()) await this.send(id, answer, turn);
    };
    return { label, run: () => void this.turns.take(run) };
  }

  /** Why the customer denies; nothing when the customer thinks better, or when there is no order to deny. */
  async askReason(id: Digit): Promise<string | undefined> {
    if (!(Number(id) > 0)) return undefined;
    return this.reason.ask({
      header: 'Order Cancel',
      message: 'Please provide valid reason to deny this order',
      empty: 'Please provide the valid reason to deny this order',
      long: 'Please provide the valid reason with in 200 character..',
    });
  }

  isSure(): Promise<boolean> {
    return this.confirm.ask({ header: 'Order Confirm', message: 'Do you want to Accept this order?' });
  }

  private async send(id: Digit, { post, loader = 'Loading', thanks, refusals }: Answer, turn: Turn) {
    const answered = async () => {
      const outcome = await turn.reply(post());
      // Also after a refusal: somebody else may have been faster.
      if (turn.isAwaited()) void this.list.load();
      return outcome;
    };
    const done = await this.scrpt.carryOut(loader, answered, thanks, refusals);
    if (done) this.list.remove((row) => row.id === id);
  }
}
