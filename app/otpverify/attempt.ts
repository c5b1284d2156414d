import type { Outcome } from '../services/errands';
import { settle } from '../services/settle';

/**
 * Brings an entry to the server once. Where an answer got lost the entry may be there, as it was sent and whatever the
 * user has corrected since. So it is looked for before anything is sent again.
 */
export class Attempt {
  /** What was sent, and may be there. */
  private sent?: string;

  /** The reply, and whether the entry is there although no reply tells it. */
  async send<Reply extends Outcome>(
    entry: object,
    post: () => Promise<Reply>,
    look: () => Promise<boolean>,
  ): Promise<{ reply?: Reply; standing?: unknown }> {
    if (this.sent) {
      const standing = await look().catch(() => undefined);
      if (standing !== false) return { standing };
    }
    this.sent = JSON.stringify(entry);
    const { reply, standing } = await settle({ post, look });
    // An answer leaves nothing open, unless the server refuses what it has.
    if (reply && (reply.userData || !standing)) this.sent = undefined;
    return { reply, standing };
  }

  /** What the user sees is what was sent. */
  isSent(entry: object): boolean {
    return this.sent === JSON.stringify(entry);
  }
}
