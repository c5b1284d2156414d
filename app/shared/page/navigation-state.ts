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
 * The data that the map or a link hands over to a page. It is stored in the browser's history, so that the page shows
 * the same after a reload, and when the user comes back to it.
 */
@Injectable()
export class NavigationState {
  private readonly scrpt = inject(ScriptProvider);

  /** The kind of user that the opening link is for; without a link, the kind that is signed in. */
  private readonly user = (inject(PageLifecycle).parameters.kind as UserKind | undefined) ?? signedInKind();
  /** The data for this page; empty if nothing was handed over. */
  readonly senddata: HandedOver = this.scrpt.senddata ?? this.before?.senddata ?? {};

  constructor() {
    this.scrpt.senddata = undefined;
    const opened: Kept = { user: this.user, senddata: this.senddata };
    history.replaceState({ ...history.state, opened }, '');
  }

  /** The kind of user that the details page is for. Undefined if the companies or the professional are missing. */
  get kind(): UserKind | undefined {
    const { companies, professional } = this.senddata;
    const lost =
      (this.user === 'officer' && !companies) || (this.user === 'serviceCustomer' && !professional);
    return lost ? undefined : this.user;
  }

  /** The data in the browser's history, unless another kind of user has signed in since. */
  private get before(): Kept | undefined {
    const opened: Kept | undefined = history.state?.opened;
    return opened?.user === this.user ? opened : undefined;
  }
}
