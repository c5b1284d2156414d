/** Blocks another one-time password for 30 seconds, and counts them down for the user. */
export class ResendLock {
  maxTime = 0;
  private timer?: ReturnType<typeof setInterval>;

  otptimer(): void {
    this.stop();
    this.maxTime = 30;
    this.timer = setInterval(() => {
      if (--this.maxTime === 0) this.stop();
    }, 1000);
  }

  stop(): void {
    clearInterval(this.timer);
  }
}

/** The one-time password in a text message, where the server always puts it at the same position. */
export function codeIn(message: string): string {
  return message.slice(9, 15);
}
