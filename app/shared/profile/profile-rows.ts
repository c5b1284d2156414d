import { Injectable, inject } from '@angular/core';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { ScriptProvider } from '../../services/script.provider';

/**
 * The rows of a profile: which of them are open for editing, and what becomes of what was typed there. Each view of a
 * profile provides one of its own. Rows are known by the names of their fields.
 */
@Injectable()
export class ProfileRows {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);

  private readonly open = new Set<string>();
  /** The latest save of each row: an earlier one that fails has nothing to say any more. */
  private readonly latest = new Map<string, object>();

  isOpen(name: string): boolean {
    return this.open.has(name);
  }

  /** Whether a row holds what the server doesn't have yet. */
  isUnsaved(name: string): boolean {
    return this.open.has(name) || this.latest.has(name);
  }

  edit(name: string): void {
    this.open.add(name);
  }

  /** Without a save: there was nothing to save. */
  close(name: string): void {
    this.open.delete(name);
  }

  /**
   * Sends what stands in a row, which closes at once. An answer without `member` is a refusal: the user hears of it, and
   * a row that was open opens again with what was typed. `mailTaken` is said when another account has the e-mail address.
   */
  async send<Reply extends { Mail?: unknown }>(
    name: string,
    post: () => Promise<Reply>,
    member: keyof Reply,
    mailTaken?: string,
  ): Promise<Reply | undefined> {
    if (!this.networkonline.requireOnline()) return undefined;
    const wasOpen = this.open.delete(name);
    const call = {};
    this.latest.set(name, call);
    const reply = await post().catch(() => undefined);
    const isLatest = this.latest.get(name) === call;
    if (isLatest) this.latest.delete(name);
    if (reply?.[member]) {
      this.scrpt.presentToast('Record Saved Successfully');
      return reply;
    }
    if (isLatest) {
      if (wasOpen) this.open.add(name);
      const known = reply?.Mail ? mailTaken : undefined;
      this.scrpt.presentToast(known ?? 'Something Went Wrong!!! Please Try Again!!!');
    }
    return undefined;
  }
}
