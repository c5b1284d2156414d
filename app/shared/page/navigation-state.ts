import { Injectable, inject } from '@angular/core';
import type { HandedOver } from '../../services/pages';
import { ScriptProvider } from '../../services/script.provider';
import { type UserKind, signedInKind } from '../../services/sign-in';
import { PageLifecycle } from './page-lifecycle';

interface Kept {
  user?: UserKind;
  senddata: HandedOver;
}

/**
 * What a page was opened with. What was handed over is taken once, when the page is built, and stays in the
 * browser's history: the page shows the same after a reload, and when the user comes back to it.
 */
@Injectable()
export class NavigationState {
  private readonly scrpt = inject(ScriptProvider);

  /** Whom the link is for that opened the page; without one whoever is signed in. */
  private readonly user = (inject(PageLifecycle).parameters.kind as UserKind | undefined) ?? signedInKind();
  /** What the map or a link left for this page. */
  readonly senddata: HandedOver = this.scrpt.senddata ?? this.before?.senddata ?? {};

  constructor() {
    this.scrpt.senddata = undefined;
    const opened: Kept = { user: this.user, senddata: this.senddata };
    history.replaceState({ ...history.state, opened }, '');
  }

  /** For whom the details page is. The map names the companies to ask, and the professional. */
  get kind(): UserKind | undefined {
    const { companies, professional } = this.senddata;
    const lost =
      (this.user === 'officer' && !companies) || (this.user === 'serviceCustomer' && !professional);
    return lost ? undefined : this.user;
  }

  /** Whoever has signed in elsewhere since then sees nothing of it. */
  private get before(): Kept | undefined {
    const opened: Kept | undefined = history.state?.opened;
    return opened?.user === this.user ? opened : undefined;
  }
}
