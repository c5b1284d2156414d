import { DestroyRef, inject } from '@angular/core';
import { ResendLock } from '../../rules/resend-lock';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { ScriptProvider } from '../../services/script.provider';
import { Turns } from './turns';

/** Has the server send a one-time password to a number once more, at most every 30 seconds, and says how that went. */
export class CodeSending {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly turns = new Turns();
  readonly lock = new ResendLock();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.lock.stop());
  }

  /** Whether a code is on its way to the user. `request` gives something if the server has sent one. */
  async send(request: () => Promise<unknown>): Promise<boolean> {
    let sent = false;
    await this.turns.take(async (turn) => {
      if (!this.networkonline.requireOnline()) return;
      const reply = await turn.reply(request()).catch(() => undefined);
      if (!turn.isAwaited()) return;
      sent = !!reply;
      if (sent) this.lock.otptimer();
      this.scrpt.presentToast(
        sent ? 'OTP has been Sent to Your Mobile Number' : 'Something Went Wrong!!! Please Try Again!!!',
      );
    });
    return sent;
  }
}
