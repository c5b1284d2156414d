import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { ToastController } from '@ionic/angular/toast-controller';
import { openWindows } from './overlays';

/** What a toast must not cover: the bars at the lower edge, and what pages mark as such. */
const feet = 'ion-tab-bar, ion-footer, .foot';
/** Questions to the user, which stand above everything else. */
const questions = '.alert-wrapper, .action-sheet-wrapper';
/** Room for a toast above what fills the screen. */
const least = 96;

/** A toast that is younger than this when the page begins to change tells of what has led to the next page. In milliseconds. */
const fresh = 1000;

/** Short messages. They stand above the foot of the page or window that is in front, and go with it. */
@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly toasts = inject(ToastController);

  private readonly births = new WeakMap<HTMLIonToastElement, number>();
  /** Some feet open and close, and some come only after the toast. */
  private readonly sizes = new ResizeObserver(() => this.place());
  private readonly arrivals = new MutationObserver(() => this.follow());
  /** The page that was left last: it still shows while the next one comes. */
  private left?: Element;
  /** When that began. A slow phone takes its time over the change. */
  private leaving = 0;

  constructor() {
    // Pages tell of a change only themselves, so it is caught on its way down to them.
    const pageLeft = ({ target }: Event) => this.turn(target as Element, this.leaving);
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart) this.leaving = performance.now();
    });
    document.addEventListener('ionViewDidLeave', pageLeft, true);
    for (const kind of ['Modal', 'Popover']) {
      document.addEventListener(`ion${kind}DidPresent`, () => this.turn());
      document.addEventListener(`ion${kind}DidDismiss`, () => this.turn());
    }
    for (const kind of ['Alert', 'ActionSheet']) {
      document.addEventListener(`ion${kind}DidPresent`, () => this.follow());
      document.addEventListener(`ion${kind}DidDismiss`, () => this.follow());
    }
  }

  async show(message: string, duration = 3000): Promise<void> {
    const toast = await this.toasts.create({
      message,
      duration,
      buttons: [{ text: 'OK', role: 'cancel' }],
    });
    this.births.set(toast, performance.now());
    this.follow();
    // The latest one takes the place of the earlier ones, which would stick out behind it.
    for (const earlier of shown()) {
      if (earlier === toast) break;
      void earlier.dismiss();
    }
    await toast.present();
  }

  /** What a toast says doesn't hold any more. */
  hide(message: string): void {
    for (const toast of shown()) if (toast.message === message) void toast.dismiss();
  }

  /** Something else is in front now. */
  private turn(left = this.left, began = performance.now()): void {
    this.left = left;
    for (const toast of shown()) {
      if (began - (this.births.get(toast) ?? 0) >= fresh) void toast.dismiss();
    }
    this.follow();
  }

  private follow(): void {
    this.place();
    this.sizes.disconnect();
    this.arrivals.disconnect();
    if (!shown().length) return;
    for (const foot of this.feet()) this.sizes.observe(foot);
    this.arrivals.observe(document.body, { childList: true, subtree: true });
  }

  /** Each toast's frame ends where the foot begins. */
  private place(): void {
    const tops = this.feet().map((foot) => foot.getBoundingClientRect().top);
    const end = Math.max(least, Math.min(innerHeight, ...tops));
    const height = `calc(100% - ${innerHeight - end}px)`;
    for (const toast of shown()) toast.style.height = height;
  }

  /** What is hidden has no place, and the menu moves in from the side. */
  private feet(): HTMLElement[] {
    const front = openWindows().at(-1) ?? document;
    const bars = [...front.querySelectorAll<HTMLElement>(feet)].filter(
      (foot) => foot.offsetParent && !this.left?.contains(foot) && !foot.closest('ion-menu'),
    );
    return [...bars, ...document.querySelectorAll<HTMLElement>(questions)];
  }
}

function shown(): HTMLIonToastElement[] {
  return [...document.querySelectorAll('ion-toast')];
}
