import { type LocationChangeListener, PathLocationStrategy, PlatformLocation } from '@angular/common';
import { Injectable, inject } from '@angular/core';

/**
 * Turns "back" of the phone or browser into an event, so that the app decides what it closes or where it leads. When
 * the user presses "back", the browser moves to the previous entry in its history. This class returns to the entry of
 * the page, and then calls `pressed`. An extra entry before the first page keeps a press there from leaving the app.
 */
@Injectable({ providedIn: 'root' })
export class Back extends PathLocationStrategy {
  /** Runs when the user presses "back". */
  pressed?: () => void;
  /** Handles "back" within the page in view. Gives true if there was something to do, so that the page stays. */
  inPage?: () => boolean;
  /** Runs when the app goes back from a page that has no page before it, because it was opened by its address. */
  beyond?: () => void;

  /** How many entries of the app lie before the current page. */
  private place: number = history.state?.place ?? 0;
  /** The index of the oldest entry that is still there, because browsers keep only about fifty. */
  private first = this.oldest();
  /** True while the app goes back itself, not the user. */
  private leaving = false;
  /** True after the user has pressed "back", until the browser has returned to the page's entry. */
  private asked = false;
  /** The address that replaces the app, once the browser has gone back to the oldest entry. */
  private last?: string;

  constructor() {
    super(inject(PlatformLocation));
    if (this.place) return;
    history.replaceState({ place: 0 }, '');
    history.pushState({ place: ++this.place }, '');
  }

  override pushState(state: unknown, title: string, url: string, query: string): void {
    super.pushState({ ...(state as object), place: ++this.place }, title, url, query);
    this.first = this.oldest();
  }

  override replaceState(state: unknown, title: string, url: string, query: string): void {
    // The browser is at another entry, which must not be changed.
    if (this.asked) return;
    super.replaceState({ ...(state as object), place: this.place }, title, url, query);
  }

  /**
   * True if the app was opened again in the same window, as by a link in a chat, and shows its first page. The pages
   * from before are still in the history.
   */
  get isOver(): boolean {
    const { navigation } = window as { navigation?: { currentEntry?: { index: number } } };
    return this.place === 1 && (navigation?.currentEntry?.index ?? 0) > 1;
  }

  /** True if the page was opened while `isOver` was true. "Back" then ends this run of the app, with its toasts. */
  get leaves(): boolean {
    return !!history.state?.isOver;
  }

  override back(): void {
    if (this.leaves) {
      history.go(-2);
    } else if (this.place <= 1) {
      this.beyond?.();
    } else {
      this.leaving = true;
      super.back();
    }
  }

  /** Leaves the app: goes to its oldest entry, and replaces that by another page, from which "back" leads out. */
  end(address: string): void {
    this.last = address;
    history.go(this.first - this.place);
    // After a reload with pages ahead in the history, `first` may be wrong, and `history.go` does nothing. Then no event
    // calls `onPopState`, so the other page is opened from here.
    setTimeout(() => location.replace(address), 500);
  }

  /** The index of the oldest entry. It is right only if no page is ahead in the history. */
  private oldest(): number {
    return Math.max(0, this.place - history.length + 1);
  }

  override onPopState(tell: LocationChangeListener): void {
    super.onPopState((event) => {
      const place: number = history.state?.place ?? 0;
      if (this.last) {
        location.replace(this.last);
      } else if (place === this.place) {
        if (this.asked) this.pressed?.();
        this.asked = false;
      } else if (this.asked || (place < this.place && !this.leaving)) {
        // Returns to the page's entry. The page stays until the app has decided what "back" does.
        this.asked = true;
        history.go(this.place - place);
      } else {
        this.leaving = false;
        this.place = place;
        tell(event);
      }
    });
  }
}
