import { DestroyRef, ElementRef, Injectable, effect, inject, signal, untracked } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { Back } from '../../phone/back';
import type { Opened } from '../../services/pages';
import { signedInKind } from '../../services/sign-in';

/**
 * A page that is shown again and again: to whom, and what its views do at each entry and leave. A tab outlives a change
 * of number, so views read the stored user at each entry. Each page provides one of its own.
 */
@Injectable()
export class PageLifecycle {
  private readonly router = inject(Router);
  private readonly back = inject(Back);

  /** What the page was opened with. */
  readonly parameters: Opened = inject(ActivatedRoute).snapshot.params;
  /** The kind of user that looks at the page. */
  readonly kind = signal(signedInKind());

  /** Whether the page is in view, and whether it is gone or only covered. */
  private state: 'away' | 'shown' | 'covered' = 'away';
  private readonly entry = signal<{ covered: boolean } | undefined>(undefined);
  private readonly onLeaves: (() => unknown)[] = [];
  private readonly onBacks: (() => boolean)[] = [];
  private readonly url = this.router.url;
  /** A press that comes while the next page is opening isn't for this one any more. */
  private readonly goBack = () => this.url === this.router.url && this.onBacks.some((run) => run());

  constructor() {
    const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    page.addEventListener('ionViewWillEnter', () => this.enter(false));
    page.addEventListener('ionViewWillLeave', () => this.leave('away'));
    // Only the page around the tabs hears that another one covers them all, or uncovers them.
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
   * Runs something each time the page comes into view, the first time included; also when another page had only `covered`
   * it.
   */
  onEntry(run: (covered: boolean) => unknown): void {
    effect(() => {
      const entry = this.entry();
      if (entry) untracked(() => run(entry.covered));
    });
  }

  /** Whether the page is in view. One that is left goes out of view before it ends. */
  get isShown(): boolean {
    return this.state === 'shown';
  }

  /** Runs something when the page goes out of view; at once, for a hidden page has no effects before it comes back. */
  onLeave(run: () => unknown): void {
    this.onLeaves.push(run);
  }

  /** Runs something when the user presses "back", in place of leaving the page, as long as that is due. */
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
    // The next page comes into view first.
    if (this.back.inPage === this.goBack) this.back.inPage = undefined;
    for (const run of this.onLeaves) run();
  }
}
