import { type LocationChangeListener, PathLocationStrategy, PlatformLocation } from '@angular/common';
import { Injectable, inject } from '@angular/core';

/**
 * The browser's history, whose "back" is that of the phone: it arrives as a press, and the app decides what that closes
 * or where it leads. An entry before the first page keeps the press within the app.
 */
@Injectable({ providedIn: 'root' })
export class Back extends PathLocationStrategy {
  /** Runs when the user presses "back". */
  pressed?: () => void;
  /** What "back" does within the page in view, which stays then. Gives whether there was something to do. */
  inPage?: () => boolean;
  /** Runs when a page wants to go back that nothing lies behind, because it was opened by its address. */
  beyond?: () => void;

  /** How many entries of the app lie before the current page. */
  private place: number = history.state?.place ?? 0;
  /** The first of them that is still there: browsers keep some fifty. */
  private first = this.oldest();
  /** The app itself goes back. */
  private leaving = false;
  /** The user has pressed "back", and the browser is on its way to the page where that happened. */
  private asked = false;
  /** Where the app is left for, once the browser has gone back to the first entry. */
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
    // The browser stands at another entry meanwhile.
    if (this.asked) return;
    super.replaceState({ ...(state as object), place: this.place }, title, url, query);
  }

  /** The app was opened over itself, as by a link in a chat, and shows its first page. What was there before lies beneath. */
  get isOver(): boolean {
    const { navigation } = window as { navigation?: { currentEntry?: { index: number } } };
    return this.place === 1 && (navigation?.currentEntry?.index ?? 0) > 1;
  }

  /** The page in view was opened like that: "back" leaves the app as it runs here, with all that it says. */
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

  /** Leaves the app for a page that takes the place of its first entry, so that "back" leads out of it. */
  end(address: string): void {
    this.last = address;
    history.go(this.first - this.place);
    // The first entry may be another one after a load with pages ahead, and the browser doesn't move.
    setTimeout(() => location.replace(address), 500);
  }

  /** Right while no page lies ahead. */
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
        // The page stays until the app has decided.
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
