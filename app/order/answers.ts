import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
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

/** What a customer answers to replies. Each view provides one of its own. */
@Injectable()
export class Answers {
  private readonly scrpt = inject(ScriptProvider);
  private readonly connectivity = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);
  private readonly confirm = inject(Confirm);
  private readonly turns = new Turns();
  private turn?: Turn;

  /** A button for one answer. While its questions are open, or the answer is on its way, others do nothing. */
  action(label: string, answer: () => Promise<unknown>): OpenReply['actions'][number] {
    const run = () =>
      void this.turns.take((turn) => {
        this.turn = turn;
        return answer();
      });
    return { label, run };
  }

  /** Why the customer denies; nothing when the customer thinks better. */
  askReason(): Promise<string | undefined> {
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

  /** Sends an answer. Once it has arrived, the card goes and the list comes anew. */
  async send(
    id: Digit,
    list: ListLoad<OpenReply>,
    post: () => Promise<{ success?: unknown }>,
    done?: string,
  ): Promise<void> {
    if (!this.connectivity.requireOnline()) return;
    const turn = this.turn!;
    if (!(await this.scrpt.carryOut('Loading', () => turn.reply(post()), done))) return;
    list.rows = list.rows.filter((row) => row.id !== id);
    if (turn.isAwaited()) void list.load();
  }
}
