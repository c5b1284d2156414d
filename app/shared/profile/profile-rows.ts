import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../services/alerts';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Leaving } from '../page/leaving';
import { type Errand, Errands, saveAgain } from '../sending/errand';
import { mailTaken } from './profile-texts';

export const rowSaved = 'Record Saved Successfully';

interface RowSave<Reply extends object> extends Errand<Reply> {
  /** The new e-mail address, if one is saved. The user is asked to check it first. */
  mail?: string | null;
  /** The text for an e-mail address that another user has. */
  taken?: string;
}

/**
 * The rows of a profile: which of them are open for editing, and how they are saved. Each view of a profile provides
 * its own instance. A row has the name of its field.
 */
@Injectable()
export class ProfileRows {
  private readonly alerts = inject(Alerts);
  private readonly connectivity = inject(ConnectivityProvider);
  private readonly errands = inject(Errands);

  private readonly open = new Set<string>();
  private readonly sending = new Set<string>();

  constructor() {
    const message = 'You have not saved everything yet. Do you want to go back?';
    inject(Leaving).askIf(() => !!this.open.size, message);
  }

  /** True if a row is open or being saved, so the server may not have what it shows. */
  get areUnsaved(): boolean {
    return !!this.open.size || !!this.sending.size;
  }

  isOpen(name: string): boolean {
    return this.open.has(name);
  }

  isSending(name: string): boolean {
    return this.sending.has(name);
  }

  edit(name: string): void {
    this.open.add(name);
  }

  /** Closes a row without saving it. */
  close(name: string): void {
    this.open.delete(name);
  }

  /**
   * Saves a row. The row closes at once, and opens again if the server refuses it or doesn't answer. Gives the reply if
   * the row is saved. Until then, further calls for the row do nothing.
   */
  async send<Reply extends object>(
    name: string,
    { mail = '', taken = mailTaken(mail), thanks = rowSaved, ...errand }: RowSave<Reply>,
  ): Promise<Reply | undefined> {
    if (this.sending.has(name)) return undefined;
    this.sending.add(name);
    try {
      if (mail && !(await this.agreed(mail))) return undefined;
      if (!this.connectivity.requireOnline()) return undefined;
      const wasOpen = this.open.delete(name);
      const { done, reply, words } = await this.errands.deliver({
        thanks,
        refused: (reply) => ('Mail' in reply ? taken : undefined),
        unknown: saveAgain,
        ...errand,
      });
      if (wasOpen && !done) this.open.add(name);
      void this.errands.tell(words);
      return done ? reply : undefined;
    } finally {
      this.sending.delete(name);
    }
  }

  /** Asks the user to check the new e-mail address. Gives false if the user dismisses the question to go on typing. */
  private async agreed(mail: string): Promise<boolean> {
    const { role } = await this.alerts.show({
      header: 'Email Changed',
      message: `Please verify your changed Email "${mail}"`,
      buttons: [{ text: 'Ok', role: 'confirm' }],
    });
    return role === 'confirm';
  }
}
