import { Injectable, inject } from '@angular/core';
import type { Refusal } from '../../../api/posts';
import { ScriptProvider } from '../../services/script.provider';

/** What is said of a success, and of each reason for which the server refuses. */
export type ApplicationWords = Record<string, string> & { success: string };

/** Sends an application and tells how it ended. */
@Injectable({ providedIn: 'root' })
export class SendApplication {
  private readonly scrpt = inject(ScriptProvider);

  /** Whether the server has taken it. */
  async send(
    loader: string,
    post: () => Promise<{ success?: unknown } & Refusal>,
    words: ApplicationWords,
  ): Promise<boolean> {
    const reply = await this.scrpt.sending(loader, post).catch(() => undefined);
    const outcome = reply?.success ? 'success' : (reply?.error?.text ?? '');
    this.scrpt.presentToast(words[outcome] ?? 'Something went wrong please try again');
    return !!reply?.success;
  }
}
