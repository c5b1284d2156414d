/** Lets a page do one thing at a time: further taps do nothing until it has ended. */
export class Turns {
  taken = false;

  async take(work: () => Promise<unknown>): Promise<void> {
    if (this.taken) return;
    this.taken = true;
    try {
      await work();
    } finally {
      this.taken = false;
    }
  }
}
