import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { LoadingController } from '@ionic/angular/loading-controller';
import { Toasts } from './toasts';

export const tryLater = 'Check your Internet Connection or Try again Later';
const slow = 'Seems to be your network is Slow. Thanks for being Patience. We are still trying.';

/** One call that covers the page, with the words for it. */
interface Hold {
  message: string;
}

interface Cover {
  /** How long the call may take before the loader comes, in milliseconds. */
  patience?: number;
  /** Something is being sent, or is about to be: "back" breaks that off, and whoever sends tells how it ended. */
  sends?: boolean;
}

/** The one loader of the app. It stays as long as any call holds it, and the end of a call lets go of its own only. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly overlays = inject(LoadingController);
  private readonly toasts = inject(Toasts);

  private readonly holds = new Set<Hold>();
  /** Those that send, also before the loader comes. */
  private readonly sendings = new Set<Hold>();
  /** How often somebody has left what the loader covers, or was about to. */
  private departures = 0;
  /** Whose words stand on the loader. */
  private speaker?: Hold;
  private overlay?: Promise<HTMLIonLoadingElement>;
  /** Seconds of the second countdown: after a first slow call the user isn't kept waiting as long again. */
  private count = 60;
  private countdown?: ReturnType<typeof setInterval>;
  /** How many calls are under way that have the loader, or will have it. */
  private waiting = 0;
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
    return this.waiting ? this.end.signal : undefined;
  }

  get isOpen(): boolean {
    return !!this.overlay;
  }

  /** Covers the page while a call is under way. */
  async during<Result>(
    message: string,
    call: () => Promise<Result>,
    { patience = 0, sends }: Cover = {},
  ): Promise<Result> {
    const hold: Hold = { message };
    if (sends) this.sendings.add(hold);
    const { departures } = this;
    const cover = () => {
      if (departures === this.departures) void this.take(hold);
    };
    const timer = patience ? setTimeout(cover, patience) : undefined;
    // Without patience it counts as open at once: on a busy phone a press on "back" comes before any timer.
    if (!patience) void this.take(hold);
    this.waiting++;
    try {
      return await call();
    } finally {
      this.waiting--;
      clearTimeout(timer);
      this.sendings.delete(hold);
      this.release(hold);
    }
  }

  /** Gives what is sent next the long second countdown again. */
  allowTime(): void {
    if (!this.holds.size) this.count = 60;
  }

  private async take(hold: Hold): Promise<void> {
    this.holds.add(hold);
    if (this.overlay) return;
    const opening = this.overlays.create({
      message: `${hold.message}\n30 sec`,
      cssClass: 'my-loading-class',
      backdropDismiss: false,
    });
    this.overlay = opening;
    const overlay = await opening;
    // The call may have ended before the overlay was there, and another one begun.
    if (this.overlay !== opening) return overlay.remove();
    this.speak(overlay, hold);
    await overlay.present();
  }

  private release(hold: Hold): void {
    if (!this.holds.delete(hold)) return;
    const next = [...this.holds].at(-1);
    if (!next) this.close();
    else if (hold === this.speaker) void this.overlay?.then((overlay) => this.speak(overlay, next));
  }

  private close(): void {
    void this.overlay?.then((overlay) => {
      // By now the page may have led the user to a field, which keeps the cursor while the loader fades.
      overlay.keyboardClose = false;
      return overlay.dismiss();
    });
    this.overlay = undefined;
    this.speaker = undefined;
    clearInterval(this.countdown);
    this.count = 10;
  }

  private speak(overlay: HTMLIonLoadingElement, hold: Hold): void {
    this.speaker = hold;
    overlay.message = `${hold.message}\n30 sec`;
    let left = 30;
    let patient = false;
    clearInterval(this.countdown);
    this.countdown = setInterval(() => {
      left--;
      if (left === 0 && !patient) {
        patient = true;
        left = this.count;
        overlay.message = `${slow}\n ${left}sec`;
        return;
      }
      overlay.message = `${patient ? slow : hold.message} \n${left}sec`;
      if (left <= 0) this.giveUp();
    }, 1000);
  }

  /** Nobody waits any more: whatever the calls still do, they do unseen. */
  letGo(): void {
    this.departures++;
    this.sendings.clear();
    this.holds.clear();
    if (this.overlay) this.close();
  }

  /** The user doesn't want to wait for what is being sent. Whether anything was. */
  breakOff(): boolean {
    const sends = !!this.sendings.size;
    if (sends) this.stop();
    return sends;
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
