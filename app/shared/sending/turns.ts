/** Keeps a page busy with one thing at a time: further taps do nothing until it has ended. */
export class Turns {
  isBusy = false;

  async take(work: () => Promise<unknown>): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    try {
      await work();
    } finally {
      this.isBusy = false;
    }
  }
}
