import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Leaving } from '../page/leaving';
import { type Errand, Errands, saveAgain } from '../sending/errand';
import { mailTaken } from './profile-texts';

interface RowSave<Reply extends object> extends Errand<Reply> {
  /** An e-mail address that is saved: its owner has to confirm it, and nobody else may have it. */
  mail?: string | null;
  /** What is said when somebody has it. */
  taken?: string;
}

/**
 * The rows of a profile: which of them are open for editing, and what becomes of what was typed there. Each view of a
 * profile provides one of its own. Rows are known by the names of their fields.
 */
@Injectable()
export class ProfileRows {
  private readonly alerts = inject(AlertController);
  private readonly connectivity = inject(ConnectivityProvider);
  private readonly errands = inject(Errands);

  private readonly open = new Set<string>();
  private readonly sending = new Set<string>();

  constructor() {
    const message = 'You have not saved everything yet. Do you want to go back?';
    inject(Leaving).askIf(() => !!this.open.size, message);
  }

  /** Whether something stands here that the server may not have. */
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

  /** Without a save: there was nothing to save. */
  close(name: string): void {
    this.open.delete(name);
  }

  /**
   * Sends what stands in a row, which closes at once, and opens again if the server hasn't taken it, or nobody knows. Gives
   * the answer when it is saved. A row does one thing at a time.
   */
  async send<Reply extends object>(
    name: string,
    { mail = '', taken = mailTaken(mail), ...errand }: RowSave<Reply>,
  ): Promise<Reply | undefined> {
    if (this.sending.has(name)) return undefined;
    this.sending.add(name);
    try {
      if (mail && !(await this.agreed(mail))) return undefined;
      if (!this.connectivity.requireOnline()) return undefined;
      const wasOpen = this.open.delete(name);
      const { done, reply, words } = await this.errands.deliver({
        thanks: 'Record Saved Successfully',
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

  /** Somebody who turns away from the question goes on typing. */
  private async agreed(mail: string): Promise<boolean> {
    const alert = await this.alerts.create({
      header: 'Email Changed',
      message: `Please verify your changed Email "${mail}"`,
      buttons: [{ text: 'Ok', role: 'confirm' }],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'confirm';
  }
}
