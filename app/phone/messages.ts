import { Injectable } from '@angular/core';
import { settings } from '../settings';

/**
 * Text messages meant for this app. A browser can't read the phone's messages, so the local server hands over
 * those that carry the app's hash.
 */
@Injectable({ providedIn: 'root' })
export class Messages {
  private readonly hash = randomId().slice(0, 11);

  async appHash(): Promise<string> {
    return this.hash;
  }

  /** Waits for the text of the next message, without a time limit. Fails when the watch is ended. */
  async watch(end: AbortSignal): Promise<string> {
    if (!settings.phoneChannel) throw new Error('No phone channel');
    const response = await fetch(`${settings.phoneChannel}?for=${this.hash}`, { signal: end });
    if (!response.ok) throw new Error(`The phone channel answered ${response.status}`);
    return response.text();
  }
}

/** Works without HTTPS too: a phone that tries the app over the local network has no `randomUUID`. */
function randomId(): string {
  const parts = crypto.getRandomValues(new Uint32Array(4));
  return Array.from(parts, (part) => part.toString(16).padStart(8, '0')).join('');
}
