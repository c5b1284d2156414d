import { Injectable, inject } from '@angular/core';
import type { Refusal } from '../../../api/posts';
import { ScriptProvider } from '../../services/script.provider';

/** What is said of a success, and of each reason for which the server refuses. */
export type ApplicationWords = Record<string, string> & { success: string };

/** Sends an application and tells how it ended. */
@Injectable({ providedIn: 'root' })
export class SendApplication {
  private readonly scrpt = inject(ScriptProvider);

  /** Whether the server has it, from now or from before. After no answer `look` asks whether it is there. */
  async send(
    loader: string,
    post: () => Promise<{ success?: unknown } & Refusal>,
    { success: thanks, ...refusals }: ApplicationWords,
    look: () => Promise<boolean>,
  ): Promise<boolean> {
    let reason: string | undefined;
    const taken = await this.scrpt.carryOut({
      post: async () => {
        const reply = await post();
        reason = reply.error?.text;
        return reply;
      },
      // A refusal without a reason may mean that an earlier application has arrived, whose answer is still on its way.
      look: async () => !reason && look(),
      loader,
      thanks,
      refusals,
      failure: 'Something went wrong please try again',
    });
    return taken || reason === 'applied';
  }
}
