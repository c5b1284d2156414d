import { inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { addressText } from '../rules/address';
import { sendQuestion } from '../rules/payment';
import { joined } from '../rules/texts';
import { Alerts } from '../services/alerts';
import { type ListLoad, gone } from '../shared/lists/list-load';
import { AskReason } from '../shared/sending/ask-reason';
import { Confirm } from '../shared/sending/confirm';
import { type Preparation, Sender, type Task, rowLeaves } from '../shared/sending/sender';
import type { Answer, OpenReply } from './reply-list';

const changed = 'The price has changed. Please look at the order again.';

/** The empty members of a `ShopAnswer` or `ServiceAnswer`; each call fills only those that it needs. */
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

/** Asks and sends what a customer answers to the replies in a list. */
export class ReplyAnswers {
  private readonly reason = inject(AskReason);
  private readonly confirm = inject(Confirm);
  private readonly alerts = inject(Alerts);
  private readonly sender: Sender;

  constructor(private readonly list: ListLoad<OpenReply>) {
    this.sender = new Sender(list);
  }

  /** Keeps the list up to date. If a price changes that the customer may have read already, an alert says so. */
  loadOnEntry(): void {
    this.list.loadOnEntry(async () => {
      const before = new Map(this.list.rows.map(({ id, sums }) => [id, JSON.stringify(sums)]));
      if (!(await this.list.fetch())) return;
      const others = this.list.rows.filter(
        ({ id, sums }) => before.has(id) && before.get(id) !== JSON.stringify(sums),
      );
      if (!others.length) return;
      const header = `ID ${others.map(({ id }) => `#${id}`).join(', ')}`;
      await this.alerts.show({ header, message: changed, backdropDismiss: false, buttons: ['OK'] });
    });
  }

  /**
   * A button that sends one answer, after which the reply leaves the list, unless the task has a `done` of its own.
   * Before the customer accepts, the reply is loaded again, because its price may have changed.
   */
  action(answer: Answer, id: Digit, prepare: Preparation<Task>): OpenReply['actions'][number] {
    const isOpen = (row: OpenReply) =>
      row.id === id && row.actions.some((action) => action.answer === answer);
    const run = () =>
      this.sender.send(async () => {
        if (answer === 'proceed' && !(await this.stands(isOpen))) return undefined;
        const task = await prepare();
        return task && { loader: 'Loading', ...rowLeaves(this.list, isOpen, 'Status'), ...task };
      });
    return { answer, run };
  }

  /** Asks why the customer denies. Gives undefined if the customer cancels, or if the order has no valid id. */
  async askReason(id: Digit): Promise<string | undefined> {
    if (!(Number(id) > 0)) return undefined;
    return this.reason.ask({
      header: 'Order Cancel',
      message: 'Please provide valid reason to deny this order',
      empty: 'Please provide the valid reason to deny this order',
      long: 'Please provide the valid reason with in 200 character..',
      about: id,
    });
  }

  /**
   * Asks for confirmation, and says if a payment screenshot won't be sent. Names the shop or the professional, and the
   * address to which the goods or the professional come, because the customer may have moved since the request.
   */
  isSure(id: Digit, hasUnsentProof = false): Promise<boolean> {
    const question = sendQuestion('Do you want to Accept this order?', hasUnsentProof);
    const party = this.list.rows.find((row) => row.id === id)?.party;
    const address = party?.isAtHome && addressText(party.place.address);
    const place = address ? `${party.place.label} ${address}` : '';
    const message = joined([question, party?.contact?.name, place], '\n');
    return this.confirm.ask({ header: 'Order Confirm', message });
  }

  private stands(isOpen: (row: OpenReply) => boolean): Promise<boolean> {
    const row = () => this.list.rows.find(isOpen);
    const terms = () => ({ [changed]: row()?.sums });
    return this.list.stands(terms, () => [[!!row(), gone]]);
  }
}
