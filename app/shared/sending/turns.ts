import { DestroyRef, inject } from '@angular/core';

/** By then the loader has told the user to try again. */
const patience = 40_000;

/** Lets a page do one thing at a time: further taps do nothing until it has ended. */
export class Turns {
  private readonly page = inject(DestroyRef);
  private latest?: Turn;

  taken = false;

  async take(work: (turn: Turn) => Promise<unknown>): Promise<void> {
    if (this.taken) return;
    this.taken = true;
    const free = () => {
      if (turn === this.latest) this.taken = false;
    };
    const turn: Turn = {
      isAwaited: () => turn === this.latest && !this.page.destroyed,
      async reply(call) {
        const timer = setTimeout(free, patience);
        try {
          return await call;
        } finally {
          clearTimeout(timer);
        }
      },
    };
    this.latest = turn;
    try {
      await work(turn);
    } finally {
      free();
    }
  }

  /** `reply` of the latest turn, for those who are asked during one and don't know it. */
  reply<Reply>(call: Promise<Reply>): Promise<Reply> {
    return this.latest?.reply(call) ?? call;
  }
}

export interface Turn {
  /** Whether the user still waits for the outcome, and has neither left the page nor tried again. */
  isAwaited(): boolean;
  /** Waits for the server, but doesn't hold the page back for ever: after a while the user may try again. */
  reply<Reply>(call: Promise<Reply>): Promise<Reply>;
}
