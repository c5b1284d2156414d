import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { LoadingController } from '@ionic/angular/loading-controller';
import { pauseTaps } from './overlays';
import { Toasts } from './toasts';

export const tryLater = 'Check your Internet Connection or Try again Later';
export const slow = 'Seems to be your network is Slow. Thanks for being Patience. We are still trying.';

/** The reason of `Loader.signal` if the loader has given up. If the user has cancelled the call, it has another one. */
export const tooLate = 'The loader has given up';

/** Calls whose requests are aborted together. */
interface Group {
  end: AbortController;
}

/** One call that somebody waits for. */
interface Wait {
  group: Group;
  /** The timer for the delay before the loader shows. */
  timer?: ReturnType<typeof setTimeout>;
  /** True while the loader covers the page for this call. */
  covers?: boolean;
  /** True if "back" cancels the call, because it sends something, or a tap waits for its answer. */
  cancellable?: boolean;
  /** True if the call may take long, as one with pictures does. The loader then gives up later. */
  long?: boolean;
}

interface Cover extends Pick<Wait, 'cancellable' | 'long'> {
  /** How long the call may take before the loader comes, in milliseconds. */
  delay?: number;
  /** Asked after each delay: as long as this gives false, the loader waits for another one. */
  mayCover?: () => boolean;
}

/** The one loader of the app. It stays as long as any call needs it, with the words of the first. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly overlays = inject(LoadingController);
  private readonly toasts = inject(Toasts);

  private readonly waits = new Set<Wait>();
  private overlay?: Promise<HTMLIonLoadingElement>;
  /** True until the loader has closed once. The first one gives up later, because the app is still starting. */
  private isFirst = true;
  private countdown?: ReturnType<typeof setInterval>;
  /** What "back" cancels. */
  private readonly cancellable: Group = { end: new AbortController() };
  /** What goes on after "back", such as a search of the map. */
  private readonly loading: Group = { end: new AbortController() };

  constructor() {
    // The loader of a page that was left must not cover the next one, nor that of a window the page below it.
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart) this.letGo();
    });
    for (const window of ['Modal', 'Popover']) {
      document.addEventListener(`ion${window}WillDismiss`, () => this.letGo());
    }
  }

  /**
   * Aborts the requests of the latest call: when the loader gives up and, if the call is `cancellable`, on "back".
   * Undefined if no call is under way.
   */
  get signal(): AbortSignal | undefined {
    return [...this.waits].at(-1)?.group.end.signal;
  }

  get isOpen(): boolean {
    return !!this.overlay;
  }

  /** Covers the page while a call is under way. */
  async during<Result>(
    message: string,
    call: () => Promise<Result>,
    { delay = 0, mayCover, cancellable, long }: Cover = {},
  ): Promise<Result> {
    const group = cancellable ? this.cancellable : this.loading;
    const wait: Wait = { group, cancellable, long };
    this.waits.add(wait);
    const cover = () => {
      if (mayCover?.() === false) {
        wait.timer = setTimeout(cover, delay);
        return;
      }
      wait.covers = true;
      void this.open(message);
    };
    // Without a delay, there is no timer either: on a busy phone, "back" could come before it, and find no loader.
    if (delay) wait.timer = setTimeout(cover, delay);
    else cover();
    try {
      return await call();
    } finally {
      this.release(wait);
      this.waits.delete(wait);
    }
  }

  /** Closes the loader. The calls go on in the background. */
  letGo(): void {
    this.release(...this.waits);
  }

  /** Cancels what is being sent, or what a tap waits for. Gives false if there is no such call. */
  breakOff(reason?: string): boolean {
    const isWaiting = [...this.waits].some((wait) => wait.cancellable);
    if (isWaiting) this.stop(this.cancellable, reason);
    return isWaiting;
  }

  private release(...waits: Wait[]): void {
    for (const wait of waits) {
      clearTimeout(wait.timer);
      wait.covers = wait.cancellable = false;
    }
    if (![...this.waits].some((wait) => wait.covers)) this.close();
  }

  private async open(message: string): Promise<void> {
    if (this.overlay) return;
    // On a slow phone, the overlay takes a moment to appear.
    pauseTaps();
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
      // The page may have focused a field already, which must keep the focus while the loader fades out.
      overlay.keyboardClose = false;
      return overlay.dismiss();
    });
    this.overlay = undefined;
    clearInterval(this.countdown);
    this.isFirst = false;
  }

  private countDown(overlay: HTMLIonLoadingElement, message: string): void {
    let left = 30;
    let patient = false;
    this.countdown = setInterval(() => {
      left--;
      if (left === 0 && !patient) {
        patient = true;
        left = this.isFirst || [...this.waits].some((wait) => wait.covers && wait.long) ? 60 : 10;
        overlay.message = `${slow}\n ${left}sec`;
        return;
      }
      overlay.message = `${patient ? slow : message} \n${left}sec`;
      if (left <= 0) this.giveUp();
    }, 1000);
  }

  private giveUp(): void {
    if (!this.breakOff(tooLate)) {
      this.stop(this.loading);
      void this.toasts.show(tryLater);
    }
  }

  private stop(group: Group, reason?: string): void {
    this.letGo();
    group.end.abort(reason);
    // Not renewed at once, so that the next requests of a cancelled call are cancelled, too.
    setTimeout(() => (group.end = new AbortController()));
  }
}
