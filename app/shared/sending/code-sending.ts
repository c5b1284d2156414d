import { DestroyRef, inject } from '@angular/core';
import { ResendLock } from '../../rules/resend-lock';
import { Sender } from './sender';

/**
 * Requests another one-time password from the server. After a success, the caller starts the `lock`, which holds back
 * the next request.
 */
export class CodeSending extends Sender {
  readonly lock = new ResendLock();

  constructor() {
    super();
    inject(DestroyRef).onDestroy(() => this.lock.stop());
  }

  /** Gives true if a code was sent. `request` gives something truthy then. */
  ask(request: () => Promise<unknown>): Promise<boolean> {
    return this.send(() => ({
      post: async () => ({ success: await request() }),
      thanks: 'OTP has been Sent to Your Mobile Number',
    }));
  }
}
