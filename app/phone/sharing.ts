import { Injectable } from '@angular/core';

/** The phone's share sheet; a browser without one gets the text into its clipboard. */
@Injectable({ providedIn: 'root' })
export class Sharing {
  async share(text: string): Promise<'shared' | 'copied' | 'refused'> {
    if (!navigator.share) {
      try {
        await navigator.clipboard.writeText(text);
        return 'copied';
      } catch {
        return 'refused';
      }
    }
    // The user may leave the sheet without choosing anybody.
    await navigator.share({ text }).catch(() => undefined);
    return 'shared';
  }
}
