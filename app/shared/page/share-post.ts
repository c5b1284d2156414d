/*
 * Builds links to posts, and passes texts to the phone's sharing, with a toast for some of its
 * results.
 */
import { Injectable, inject } from '@angular/core';
import { Sharing } from '../../phone/sharing';
import { ScriptProvider } from '../../services/script.provider';
import { settings } from '../../settings';

/** The link by which other users open a post in the app. */
export function shareLink(type: string, keys: Record<string, string | number>): string {
  // `type` comes last, so it wins over a key of that name. With the type "a" and the key id 5 the
  // query is id=5&type=a. Only values are encoded, not keys.
  const query = Object.entries({ ...keys, type }).map(
    ([key, value]) => `${key}=${encodeURIComponent(value)}`,
  );
  return `http://${settings.linkHost}/type/?${query.join('&')}`;
}

@Injectable({ providedIn: 'root' })
export class SharePost {
  private readonly sharing = inject(Sharing);
  private readonly scrpt = inject(ScriptProvider);

  async share(text: string): Promise<void> {
    const result = await this.sharing.share(text);
    if (result === 'copied') this.scrpt.presentToast('Copied, ready to paste');
    if (result === 'refused') this.scrpt.presentToast('This browser does not let KeluApp share');
  }
}
