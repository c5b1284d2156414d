import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { LoadingController } from '@ionic/angular/loading-controller';
import { Toasts } from './toasts';

export const tryLater = 'Check your Internet Connection or Try again Later';
const slow = 'Seems to be your network is Slow. Thanks for being Patience. We are still trying.';

/** One call that somebody waits for. */
interface Wait {
  /** Runs until the loader comes. */
  timer?: ReturnType<typeof setTimeout>;
  /** The loader covers the page for it. */
  covers?: boolean;
  /** Something is being sent, or is about to be: "back" breaks that off, and whoever sends tells how it ended. */
  sends?: boolean;
}

interface Cover extends Pick<Wait, 'sends'> {
  /** How long the call may take before the loader comes, in milliseconds. */
  delay?: number;
}

/** The one loader of the app. It stays as long as any call needs it, with the words of the first. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly overlays = inject(LoadingController);
  private readonly toasts = inject(Toasts);

  private readonly waits = new Set<Wait>();
  private overlay?: Promise<HTMLIonLoadingElement>;
  /** Seconds of the second countdown: after a first slow call the user isn't kept waiting as long again. */
  private count = 60;
  private countdown?: ReturnType<typeof setInterval>;
  private end = new AbortController();

  constructor() {
    // The loader of a page that was left must not cover the next one, nor that of a window the page below it.
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart) this.letGo();
    });
    for (const window of ['Modal', 'Popover']) {
      document.addEventListener(`ion${window}WillDismiss`, () => this.letGo());
    }
  }

  /** Breaks off what is asked for now, together with the waiting for it; nothing while nobody waits under the loader. */
  get signal(): AbortSignal | undefined {
    return this.waits.size ? this.end.signal : undefined;
  }

  get isOpen(): boolean {
    return !!this.overlay;
  }

  /** Covers the page while a call is under way. */
  async during<Result>(
    message: string,
    call: () => Promise<Result>,
    { delay = 0, sends }: Cover = {},
  ): Promise<Result> {
    const wait: Wait = { sends };
    this.waits.add(wait);
    const cover = () => {
      wait.covers = true;
      void this.open(message);
    };
    // Without a delay it counts as open at once: on a busy phone a press on "back" comes before any timer.
    if (delay) wait.timer = setTimeout(cover, delay);
    else cover();
    try {
      return await call();
    } finally {
      this.release(wait);
      this.waits.delete(wait);
    }
  }

  /** Gives what is sent next the long second countdown again. */
  allowTime(): void {
    if (!this.overlay) this.count = 60;
  }

  /** Nobody waits any more: whatever the calls still do, they do unseen. */
  letGo(): void {
    this.release(...this.waits);
  }

  /** The user doesn't want to wait for what is being sent. Whether anything was. */
  breakOff(): boolean {
    const sends = [...this.waits].some((wait) => wait.sends);
    if (sends) this.stop();
    return sends;
  }

  private release(...waits: Wait[]): void {
    for (const wait of waits) {
      clearTimeout(wait.timer);
      wait.covers = wait.sends = false;
    }
    if (![...this.waits].some((wait) => wait.covers)) this.close();
  }

  private async open(message: string): Promise<void> {
    if (this.overlay) return;
    const opening = this.overlays.create({
      message: `${message}\n30 sec`,
      cssClass: 'my-loading-class',
      backdropDismiss: false,
    });
    this.overlay = opening;
    const overlay = await opening;
    // The call may have ended before the overlay was there, and another one begun.
    if (this.overlay !== opening) return overlay.remove();
    this.countDown(overlay, message);
    await overlay.present();
  }

  private close(): void {
    if (!this.overlay) return;
    void this.overlay.then((overlay) => {
      // By now the page may have led the user to a field, which keeps the cursor while the loader fades.
      overlay.keyboardClose = false;
      return overlay.dismiss();
    });
    this.overlay = undefined;
    clearInterval(this.countdown);
    this.count = 10;
  }

  private countDown(overlay: HTMLIonLoadingElement, message: string): void {
    let left = 30;
    let patient = false;
    this.countdown = setInterval(() => {
      left--;
      if (left === 0 && !patient) {
        patient = true;
        left = this.count;
        overlay.message = `${slow}\n ${left}sec`;
        return;
      }
      overlay.message = `${patient ? slow : message} \n${left}sec`;
      if (left <= 0) this.giveUp();
    }, 1000);
  }

  private giveUp(): void {
    if (!this.breakOff()) {
      this.stop();
      void this.toasts.show(tryLater);
    }
  }

  private stop(): void {
    this.letGo();
    this.end.abort();
    // What was to follow from a call that is broken off isn't asked for either.
    setTimeout(() => (this.end = new AbortController()));
  }
}
