import { DestroyRef, inject } from '@angular/core';
import { ResendLock } from '../../rules/resend-lock';
import { Sender } from './sender';

/** Has the server send a one-time password once more. Whoever gets one starts the `lock` until the next. */
export class CodeSending extends Sender {
  readonly lock = new ResendLock();

  constructor() {
    super();
    inject(DestroyRef).onDestroy(() => this.lock.stop());
  }

  /** Whether a code is on its way to the user. `request` gives something if the server has sent one. */
  ask(request: () => Promise<unknown>): Promise<boolean> {
    return this.send(() => ({
      post: async () => ({ success: await request() }),
      thanks: 'OTP has been Sent to Your Mobile Number',
    }));
  }
}
