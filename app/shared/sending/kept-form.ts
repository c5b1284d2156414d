import { DestroyRef, Injectable, inject } from '@angular/core';
import { readDraft, removeDraft, storeDraft } from '../../phone/storage';
import { signedInKind, storedIdentity } from '../../services/sign-in';
import { Leaving } from '../page/leaving';
import { PageLifecycle } from '../page/page-lifecycle';

interface Draft {
  address: string;
  /** The user who was signed in when the page came into view. */
  user: string;
  moment: number;
  parts: Record<string, unknown>;
}

const anHour = 3_600_000;

/**
 * Keeps the draft of a form, because a phone with little memory drops the page while another app is in front, such as a
 * bank's or the camera. When the page is loaded again, the draft comes back. Nothing tells a page that it is dropped,
 * so the draft is saved as soon as the page is hidden. Each page provides its own instance, beside `PageLifecycle` and
 * `Leaving`, and each part of the page registers what to keep.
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
  private before: Record<string, unknown>;

  constructor() {
    this.settle();
    const draft = readDraft(this.name) as Draft | null;
    removeDraft(this.name);
    const isOwn = draft?.address === this.address && draft.user === this.user;
    this.before = isOwn && Date.now() - draft.moment < anHour ? draft.parts : {};
    inject(PageLifecycle).onEntry(() => this.settle());
    const end = new AbortController();
    document.addEventListener('visibilitychange', () => this.save(), { signal: end.signal });
    inject(DestroyRef).onDestroy(() => {
      end.abort();
      this.forget();
    });
  }

  /**
   * Registers a part to keep, which `values` reads when the page is hidden. Gives the part that has come back, but only
   * once.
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
    removeDraft(this.name);
  }

  /**
   * Saves the parts if the page is hidden. Also call this when something ends, because that may happen on a hidden
   * page.
   */
  save(): void {
    const now = [...this.parts].map(([part, values]) => [part, values()]);
    // Some views ask for their part only once the page has loaded. Until then, the old part must stay.
    const parts = { ...this.before, ...Object.fromEntries(now) };
    const { address, user } = this;
    const isHidden = document.visibilityState === 'hidden';
    // The user may have logged out in another tab of the browser.
    const isNeeded = isHidden && user === currentUser() && Object.values(parts).some(Boolean);
    if (isNeeded) storeDraft(this.name, { address, user, moment: Date.now(), parts });
    else removeDraft(this.name);
  }

  private get name(): string {
    return String(this.entry);
  }

  /**
   * Notes the history entry, the address and the user when the page comes into view. By the time that the page is
   * hidden, somebody else may have signed in in another tab of the browser.
   */
  private settle(): void {
    this.entry = history.state?.entry ?? Date.now();
    history.replaceState({ ...history.state, entry: this.entry }, '');
    this.address = location.pathname;
    this.user = currentUser();
  }
}

function currentUser(): string {
  const kind = signedInKind();
  return JSON.stringify(kind ? [kind, storedIdentity(kind)] : []);
}
