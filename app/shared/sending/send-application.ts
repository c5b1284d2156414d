import { Injectable, inject } from '@angular/core';
import type { Refusal } from '../../../api/posts';
import { ScriptProvider } from '../../services/script.provider';

/** What is said of a success, and of each reason for which the server refuses. */
export type ApplicationWords = Record<string, string> & { success: string };

/** Sends an application and tells how it ended. */
@Injectable({ providedIn: 'root' })
export class SendApplication {
  private readonly scrpt = inject(ScriptProvider);

  /** Whether the server has taken it. After no answer `look` asks whether the application is there. */
  send(
    loader: string,
    post: () => Promise<{ success?: unknown } & Refusal>,
    { success: thanks, ...refusals }: ApplicationWords,
    look: () => Promise<boolean>,
  ): Promise<boolean> {
    return this.scrpt.carryOut({
      post,
      look: async (refused) => !refused && look(),
      loader,
      thanks,
      refusals,
      failure: 'Something went wrong please try again',
    });
  }
}
