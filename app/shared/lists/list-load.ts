import { inject } from '@angular/core';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { ScriptProvider } from '../../services/script.provider';
import { portion } from './portions';

/**
 * What a page lists. `ask` gives the rows of the server's answer, or nothing when the answer has none. Only the answer
 * to the latest question counts; until it comes the earlier rows stay.
 */
export class ListLoad<Row> {
  private readonly scrpt = inject(ScriptProvider);
  private readonly connectivity = inject(ConnectivityProvider);

  rows: readonly Row[] = [];
  /** How many rows are drawn. */
  reach = portion;
  /** "absent" when the answer had no list: the page then says what it is for. */
  state: 'waiting' | 'listed' | 'absent' | 'failed' = 'waiting';

  /** When the rows came. How they stand is told as of then, by the server's clock. */
  moment = this.scrpt.newdate();

  private questions = 0;

  constructor(
    private readonly ask: () => Promise<readonly Row[] | undefined>,
    private readonly message = 'Loading...',
  ) {}

  get drawn(): readonly Row[] {
    return this.rows.slice(0, this.reach);
  }

  /** Asks under the loader, which a quick answer spares the user. */
  load(): Promise<void> {
    return this.scrpt.loading(this.message, () => this.fetch());
  }

  /** Brings another list in place of this one, once `choose` has said which. Without a connection this one stays. */
  change(choose: () => void): void {
    if (!this.connectivity.requireOnline()) return;
    choose();
    this.clear();
    void this.load();
  }

  /** For the pull-to-refresh, which has a sign of its own. */
  async refresh(): Promise<void> {
    if (this.connectivity.requireOnline()) await this.fetch();
  }

  /** Forgets the rows, and an answer that is still on its way. */
  clear(): void {
    this.questions++;
    this.rows = [];
    this.reach = portion;
    this.state = 'waiting';
  }

  /** Asks while the page stays in use. */
  async fetch(): Promise<void> {
    const question = ++this.questions;
    const answer = await this.ask().then(
      (rows) => ({ rows }),
      () => undefined,
    );
    if (question !== this.questions) return;
    this.moment = this.scrpt.newdate();
    this.rows = answer?.rows ?? [];
    this.state = !answer ? 'failed' : answer.rows ? 'listed' : 'absent';
  }
}
