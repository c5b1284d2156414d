import { DestroyRef, Injectable, inject } from '@angular/core';
import { leaveBehind, leftBehind } from '../../phone/storage';
import { signedInKind, storedIdentity } from '../../services/sign-in';
import { Leaving } from '../page/leaving';
import { PageLifecycle } from '../page/page-lifecycle';

interface Left {
  address: string;
  /** Who had the page in view. */
  user: string;
  moment: number;
  parts: Record<string, unknown>;
}

const anHour = 3_600_000;

/**
 * A phone with little memory drops a page as soon as another app needs the room, as that of a bank, or the camera. What was
 * filled in there comes back with the page. The last that a page is sure to hear is that it goes out of sight. Each page
 * provides one of its own, beside `PageLifecycle` and `Leaving`, and each part of it says what is to survive.
 */
@Injectable()
export class KeptForm {
  private readonly leaving = inject(Leaving);
  private readonly parts = new Map<string, () => unknown>();
  /** The entry of the browser's history: two pages may have the same address. A tab has another one after each tap. */
  private entry = 0;
  private address = '';
  private user = '';
  private before: Record<string, unknown>;

  constructor() {
    this.settle();
    const left = leftBehind(this.name) as Left | null;
    leaveBehind(this.name);
    const isOwn = left?.address === this.address && left.user === this.user;
    this.before = isOwn && Date.now() - left.moment < anHour ? left.parts : {};
    inject(PageLifecycle).onEntry(() => this.settle());
    const end = new AbortController();
    document.addEventListener('visibilitychange', () => this.save(), { signal: end.signal });
    inject(DestroyRef).onDestroy(() => {
      end.abort();
      this.forget();
    });
  }

  /** From now on this part survives, as long as there is anything of it. Gives what has come back, once. */
  keep<Values>(part: string, values: () => Values | undefined): Values | undefined {
    this.parts.set(part, values);
    const before = this.before[part] as Values | undefined;
    delete this.before[part];
    return before;
  }

  /** The same for what is filled in, as long as the user is asked before leaving it. */
  keepFilled<Values>(part: string, values: () => Values): Values | undefined {
    const before = this.keep(part, () => (this.leaving.isFilled() ? values() : undefined));
    if (before) this.leaving.dirty = true;
    return before;
  }

  /** The server has it, or the user has left it. */
  forget(): void {
    this.parts.clear();
    this.before = {};
    leaveBehind(this.name);
  }

  /** Nobody tells a hidden page that it is dropped: what ends meanwhile has to be left at that moment. */
  save(): void {
    const now = [...this.parts].map(([part, values]) => [part, values()]);
    // Some parts come back only when the page has loaded.
    const parts = { ...this.before, ...Object.fromEntries(now) };
    const { address, user } = this;
    const isHidden = document.visibilityState === 'hidden';
    // In another tab the user may have logged out.
    const isNeeded = isHidden && user === currentUser() && Object.values(parts).some(Boolean);
    leaveBehind(this.name, isNeeded ? { address, user, moment: Date.now(), parts } : undefined);
  }

  private get name(): string {
    return String(this.entry);
  }

  /** In another tab somebody else may have signed in by the time that the page is left. */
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
