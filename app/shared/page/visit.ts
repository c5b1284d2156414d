import { ElementRef, Injectable, effect, inject, signal, untracked } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { MenuController } from '@ionic/angular/menu-controller';
import { Back } from '../../phone/back';
import type { Opened } from '../../services/pages';
import { signedInKind } from '../../services/sign-in';

/**
 * A page that is shown again and again: to whom, and what its views do at each entry and leave. A tab outlives a change
 * of number, so views read the stored user at each entry. Each page provides one of its own.
 */
@Injectable()
export class Visit {
  private readonly menu = inject(MenuController);
  private readonly router = inject(Router);
  private readonly back = inject(Back);

  /** What the page was opened with. */
  readonly parameters: Opened = inject(ActivatedRoute).snapshot.params;
  /** The kind of user that looks at the page. */
  readonly kind = signal(signedInKind());

  private readonly entries = signal(0);
  private readonly onLeaves: (() => unknown)[] = [];
  private readonly onBacks: (() => boolean)[] = [];
  private readonly goBack = () => this.onBacks.some((run) => run());

  constructor() {
    const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    page.addEventListener('ionViewWillEnter', () => this.enter());
    page.addEventListener('ionViewWillLeave', () => this.leave());
  }

  /** Runs something each time the page comes into view, the first time included. */
  onEntry(run: () => unknown): void {
    effect(() => {
      if (this.entries()) untracked(run);
    });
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

  /** Keeps the menu away while the page shows: a finger moves the bar of its header instead. */
  holdMenu(): void {
    this.onEntry(() => this.menu.swipeGesture(false));
    this.onLeave(() => this.menu.swipeGesture(this.router.url.startsWith('/tabs')));
  }

  private enter(): void {
    this.kind.set(signedInKind());
    this.back.inPage = this.goBack;
    this.entries.update((entries) => entries + 1);
  }

  private leave(): void {
    // The next page comes into view first.
    if (this.back.inPage === this.goBack) this.back.inPage = undefined;
    for (const run of this.onLeaves) run();
  }
}
