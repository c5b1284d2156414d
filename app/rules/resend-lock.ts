/** Holds back the next one-time password for 30 seconds, counted down where the user sees it. */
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

/** Where the code stands in the text message, whose words the server composes. */
export function codeIn(message: string): string {
  return message.slice(9, 15);
}
