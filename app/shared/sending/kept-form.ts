import { DestroyRef, Injectable, inject } from '@angular/core';
import { draftKey, draftKeys, read, remove, write } from '../../phone/storage';
import { signedInKind, storedIdentity } from '../../services/sign-in';
import { Leaving } from '../page/leaving';
import { PageLifecycle } from '../page/page-lifecycle';

interface Draft {
  address: string;
  /** The user who was signed in when the page came into view. */
  user: string;
  /** When the draft was stored, in milliseconds since 1970. */
  moment: number;
  parts: Record<string, unknown>;
}

/** The addresses of the pages on which people pay. The tabs are "Order" and, for students, "Event Request". */
const payPages = /^\/(requ;|ordhistory;|tabs\/tab[27]$)/;

/**
 * Keeps the draft of a form, because a phone with little memory drops the page while another app is in front, such as a
 * bank's or the camera. When the page is loaded again, the draft comes back. Nothing tells a page that it is dropped,
 * so the draft is saved as soon as the user turns to something else. Each page provides its own instance, beside
 * `PageLifecycle` and `Leaving`, and each part of the page registers what to keep.
 */
@Injectable()
export class KeptForm {
  private readonly leaving = inject(Leaving);
  private readonly parts = new Map<string, () => unknown>();
  /**
   * Identifies the entry in the browser's history, because two pages may have the same address. A tab of the tab bar
   * gets a new entry with each tap.
   */
  private entry = 0;
  private address = '';
  private user = '';
  private before: Record<string, unknown> = {};

  constructor() {
    const isNew = !history.state?.entry;
    this.settle();
    // Browsers inside chat apps forget the history, and open the shared link again. An app on the home screen opens at
    // the map again. Then the draft is found by the page's address, but only where people pay: nobody expects to find
    // anything else that he left by closing the app.
    const keys = isNew && payPages.test(this.address) ? draftKeys() : [this.key];
    for (const key of keys) {
      const draft = read(key) as Draft | null;
      if (draft?.address !== this.address || draft.user !== this.user) continue;
      this.before = draft.parts;
      remove(key);
    }
    inject(PageLifecycle).onEntry(() => this.settle());
    const end = new AbortController();
    const { signal } = end;
    document.addEventListener('visibilitychange', () => this.save(), { signal });
    // Android's browsers write the storage to disk when another app comes to the front. The page loses the focus before
    // that, but hears only later that it is hidden.
    addEventListener('blur', () => this.save(true), { signal });
    addEventListener('focus', () => this.save(), { signal });
    inject(DestroyRef).onDestroy(() => {
      end.abort();
      this.forget();
    });
  }

  /**
   * Registers a part of the draft. `values` reads it at every `save`. Gives the part that has come back, but only once.
   */
  keep<Values>(part: string, values: () => Values | undefined): Values | undefined {
    this.parts.set(part, values);
    const before = this.before[part] as Values | undefined;
    delete this.before[part];
    return before;
  }

  /** The same for what the user fills in. It is kept only while "back" would ask before leaving it. */
  keepFilled<Values>(part: string, values: () => Values): Values | undefined {
    const before = this.keep(part, () => (this.leaving.isFilled() ? values() : undefined));
    if (before) this.leaving.dirty = true;
    return before;
  }

  /** Drops the draft, because the server has the form, or the user has left the page. */
  forget(): void {
    this.parts.clear();
    this.before = {};
    remove(this.key);
  }

  /**
   * Stores the draft while the user is elsewhere, and removes it when he is back. Also call this when an answer comes,
   * because the page may be hidden then.
   */
  save(isAway = document.visibilityState === 'hidden'): void {
    const now = [...this.parts].map(([part, values]) => [part, values()]);
    // Some views ask for their part only once the page has loaded. Until then, the old part must stay.
    const parts = { ...this.before, ...Object.fromEntries(now) };
    const { address, user } = this;
    // The user may have logged out in another tab of the browser.
    const isNeeded = isAway && user === currentUser() && Object.values(parts).some(Boolean);
    if (isNeeded) write(this.key, { address, user, moment: Date.now(), parts });
    else remove(this.key);
  }

  private get key(): string {
    return draftKey(this.entry);
  }

  /**
   * Notes the history entry, the address and the user when the page comes into view. By the time that the page is
   * hidden, somebody else may have signed in in another tab of the browser.
   */
  private settle(): void {
    this.entry = history.state?.entry ?? Date.now();
    history.replaceState({ ...history.state, entry: this.entry }, '');
    // Leaves out what differs between a shared link and the map: only the map names the type of an event, and only a link
    // the kind of user.
    this.address = location.pathname.replace(/;ctg=[^;]*(?=;vntid)|;kind=.*/g, '');
    this.user = currentUser();
  }
}

function currentUser(): string {
  const kind = signedInKind();
  return JSON.stringify(kind ? [kind, storedIdentity(kind)] : []);
}
