import { DestroyRef, inject } from '@angular/core';
import { leaveBehind, leftBehind } from '../../phone/storage';
import { signedInKind, storedIdentity } from '../../services/sign-in';
import { Leaving } from '../page/leaving';

interface Left<Values> {
  /** The entry of the browser's history, the form and the user. */
  about: string;
  moment: number;
  values: Values;
}

const anHour = 3_600_000;

/**
 * A phone with little memory drops a page as soon as another app needs the room, as that of a bank, or the camera. What was
 * filled in there comes back with the page. The last that a page is sure to hear is that it goes out of sight.
 */
export class KeptForm<Values> {
  private readonly leaving = inject(Leaving);
  private readonly about: string;
  private readonly end = new AbortController();

  constructor(
    form: string,
    private readonly values: () => Values,
  ) {
    // Two pages may have the same address.
    const entry: number = history.state?.entry ?? Date.now();
    history.replaceState({ ...history.state, entry }, '');
    const kind = signedInKind();
    this.about = JSON.stringify([entry, form, kind, kind && storedIdentity(kind)]);
    document.addEventListener('visibilitychange', () => this.keep(), { signal: this.end.signal });
    inject(DestroyRef).onDestroy(() => this.forget());
  }

  /** What the phone has dropped, if it belongs here. */
  takeBack(): Values | undefined {
    const left = leftBehind() as Left<Values> | null;
    leaveBehind();
    if (left?.about !== this.about || Date.now() - left.moment > anHour) return undefined;
    this.leaving.touched = true;
    return left.values;
  }

  /** The server has it, or the user has left it. */
  forget(): void {
    this.end.abort();
    leaveBehind();
  }

  private keep(): void {
    const { about } = this;
    if (document.visibilityState === 'visible') leaveBehind();
    else if (this.leaving.isFilled()) leaveBehind({ about, moment: Date.now(), values: this.values() });
  }
}
