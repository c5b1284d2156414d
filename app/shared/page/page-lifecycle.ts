import { DestroyRef, ElementRef, Injectable, effect, inject, signal, untracked } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { Back } from '../../phone/back';
import type { Opened } from '../../services/pages';
import { signedInKind } from '../../services/sign-in';

/**
 * Tells the views of a page when it is entered or left: Ionic calls its lifecycle hooks on the page only. Each page
 * provides its own instance. Tabs stay alive when the user changes the phone number, so views read the user at each
 * entry.
 */
@Injectable()
export class PageLifecycle {
  private readonly router = inject(Router);
  private readonly back = inject(Back);

  /** The parameters in the page's address. */
  readonly parameters: Opened = inject(ActivatedRoute).snapshot.params;
  /** The kind of user that was signed in at the last entry. */
  readonly kind = signal(signedInKind());

  /** Whether the page is in view, left, or a tab that another page covers. */
  private state: 'away' | 'shown' | 'covered' = 'away';
  private readonly entry = signal<{ covered: boolean } | undefined>(undefined);
  private readonly onLeaves: (() => unknown)[] = [];
  private readonly onBacks: (() => boolean)[] = [];
  private readonly url = this.router.url;
  /** Handles "back", unless the next page is opening already: then the press isn't meant for this one. */
  private readonly goBack = () => this.url === this.router.url && this.onBacks.some((run) => run());

  constructor() {
    const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    page.addEventListener('ionViewWillEnter', () => this.enter(false));
    page.addEventListener('ionViewWillLeave', () => this.leave('away'));
    // When another page covers the tabs or uncovers them, Ionic tells only the page around them, not the tab in view.
    const stop = new AbortController();
    const around = (type: string, run: () => void) => {
      const hear = ({ target }: Event) => target !== page && (target as Node).contains(page) && run();
      document.addEventListener(type, hear, { capture: true, signal: stop.signal });
    };
    around('ionViewWillEnter', () => this.state === 'covered' && this.enter(true));
    around('ionViewWillLeave', () => this.leave('covered'));
    inject(DestroyRef).onDestroy(() => stop.abort());
  }

  /**
   * Runs a callback each time the page comes into view, also the first time. `covered` is true for a tab that another
   * page only covered.
   */
  onEntry(run: (covered: boolean) => unknown): void {
    effect(() => {
      const entry = this.entry();
      if (entry) untracked(() => run(entry.covered));
    });
  }

  /** True while the page is in view. It becomes false before a page that is left is destroyed. */
  get isShown(): boolean {
    return this.state === 'shown';
  }

  /** Runs a callback when the page goes out of view. An `effect` would be late: none runs on a hidden page. */
  onLeave(run: () => unknown): void {
    this.onLeaves.push(run);
  }

  /** Runs a callback in place of leaving the page when the user presses "back", as long as `isDue` gives true. */
  onBack(isDue: () => boolean, run: () => unknown): void {
    this.onBacks.push(() => {
      const due = isDue();
      if (due) run();
      return due;
    });
  }

  private enter(covered: boolean): void {
    this.state = 'shown';
    this.kind.set(signedInKind());
    this.back.inPage = this.goBack;
    this.entry.set({ covered });
  }

  private leave(state: 'away' | 'covered'): void {
    const { state: before } = this;
    if (before !== 'away') this.state = state;
    if (before !== 'shown') return;
    // The next page has been entered before, and may have set its own handler.
    if (this.back.inPage === this.goBack) this.back.inPage = undefined;
    for (const run of this.onLeaves) run();
  }
}
