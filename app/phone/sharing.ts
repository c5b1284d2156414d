import { Injectable } from '@angular/core';

/** The phone's share sheet; a browser without one gets the text into its clipboard. */
@Injectable({ providedIn: 'root' })
export class Sharing {
  async share(text: string): Promise<'shared' | 'copied'> {
    if (!navigator.share) {
      await navigator.clipboard.writeText(text);
      return 'copied';
    }
    // The user may leave the sheet without choosing anybody.
    await navigator.share({ text }).catch(() => undefined);
    return 'shared';
  }
}
