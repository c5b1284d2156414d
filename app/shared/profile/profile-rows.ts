import { Injectable, inject } from '@angular/core';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Errands } from '../../services/errands';
import { Leaving } from '../page/leaving';

/**
 * The rows of a profile: which of them are open for editing, and what becomes of what was typed there. Each view of a
 * profile provides one of its own. Rows are known by the names of their fields.
 */
@Injectable()
export class ProfileRows {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly errands = inject(Errands);

  private readonly open = new Map<string, OpenRow>();
  /** The latest save of each row: an earlier one that fails has nothing to say any more. */
  private readonly latest = new Map<string, object>();

  constructor() {
    const isChanged = ({ held, before }: OpenRow) => held().join() !== before;
    inject(Leaving).askIf(
      () => [...this.open.values()].some(isChanged),
      'What you have changed is not saved yet. Do you want to go back?',
    );
  }

  isOpen(name: string): boolean {
    return this.open.has(name);
  }

  /** Whether a row holds what the server doesn't have yet. */
  isUnsaved(name: string): boolean {
    return this.open.has(name) || this.latest.has(name);
  }

  /** `held` gives what stands in the row: "back" asks as long as that has changed. */
  edit(name: string, held: OpenRow['held']): void {
    this.open.set(name, { held, before: held().join() });
  }

  /** Without a save: there was nothing to save. */
  close(name: string): void {
    this.open.delete(name);
  }

  /**
   * Sends what stands in a row, which closes at once. Where it didn't arrive, the row opens again with what was typed.
   * Gives the answer when it is saved; it lacks when `isStored` knows by itself.
   */
  async send<Reply extends { Mail?: unknown }>(
    name: string,
    { post, member, isStored, mailTaken }: RowSave<Reply>,
  ): Promise<{ reply?: Reply } | undefined> {
    if (!this.networkonline.requireOnline()) return undefined;
    const row = this.open.get(name);
    this.open.delete(name);
    const call = {};
    this.latest.set(name, call);
    let reply: Reply | undefined;
    const { done, words } = await this.errands.end({
      post: async () => {
        reply = await post();
        return { success: reply[member] };
      },
      look: isStored,
      thanks: 'Record Saved Successfully',
    });
    const isLatest = this.latest.get(name) === call;
    if (isLatest) this.latest.delete(name);
    if (isLatest && row && !done) this.open.set(name, row);
    const refusal = !done && reply?.Mail && mailTaken;
    if (isLatest || done) void this.errands.tell(refusal || words);
    return done ? { reply } : undefined;
  }
}

interface OpenRow {
  held: () => readonly unknown[];
  /** What it held when it was opened. */
  before: string;
}

interface RowSave<Reply> {
  post: () => Promise<Reply>;
  /** What an answer has when the server has saved the row. */
  member: keyof Reply;
  /** Whether the server has it by now, asked after no answer or a refusal. */
  isStored: () => Promise<boolean>;
  /** What is said when another account has the e-mail address. */
  mailTaken?: string;
}
