import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { ToastController } from '@ionic/angular/toast-controller';
import { Screen } from '../phone/screen';
import { read, remove, write } from '../phone/storage';
import { openWindows } from './overlays';

/** What a toast must not cover: the bars at the lower edge, and what pages mark as such. */
const feet = 'ion-tab-bar, ion-footer, .foot';
/**
 * Questions to the user, which stand above everything else. Leaves out those that are closing, because a toast would jump
 * down once they are gone. Ionic has set their `pointer-events` to "none".
 */
const questions = ':not([style*=pointer-events]) > :is(.alert-wrapper, .action-sheet-wrapper)';
/** The least room for a toast, if these elements fill the screen. It grows with the user's letters. */
const least = '6rem';

/** The age, in milliseconds, up to which a toast stays when the page is left, because it belongs to the next one. */
const fresh = 1000;

/** Shows toasts above the footer of the page or window in front. They disappear with it. */
@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly toasts = inject(ToastController);

  private readonly births = new WeakMap<HTMLIonToastElement, number>();
  /** Move the toasts if a footer changes its height, or appears after the toast. */
  private readonly sizes = new ResizeObserver(() => this.place());
  private readonly arrivals = new MutationObserver(() => this.follow());
  /** The page that was left last: it still shows while the next one comes. */
  private left?: Element;
  /** When the change of pages began, which takes long on a slow phone. */
  private leaving = 0;

  constructor() {
    // The message that `reload` has stored.
    const message = read('toast') as string | null;
    remove('toast');
    if (message) void inject(Screen).uncovered.then(() => this.show(message, 10_000));
    // Ionic fires this event on the page, and it doesn't bubble, so it is caught in the capture phase.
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

  /** Reloads the app. The toast that is open when the page ends shows again on the next one. */
  reload(): void {
    addEventListener('pagehide', () => write('toast', shown().at(-1)?.message ?? null));
    location.reload();
  }

  /** Dismisses the toast with this message, because it isn't true any more. */
  hide(message: string): void {
    for (const toast of shown()) if (toast.message === message) void toast.dismiss();
  }

  /** Another page or window is in front: dismisses older toasts. */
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
    const end = Math.min(innerHeight, ...tops);
    const height = `max(${least}, 100% - ${innerHeight - end}px)`;
    for (const toast of shown()) toast.style.height = height;
  }

  /** The elements that a toast must not cover. Hidden ones, the page that is left and the menu don't count. */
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
