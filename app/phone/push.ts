import { Injectable } from '@angular/core';
import { nextMessage, randomId } from './messages';
import { read, remove, write } from './storage';
import { startWorker } from './worker';

export interface PushIds {
  userId: string;
  pushToken: string;
}

/** Push notifications of this phone, as long as the app runs. */
@Injectable({ providedIn: 'root' })
export class Push {
  /** Shows a notification that arrives while the app is in front. */
  inFront?: (text: string) => void;
  /** The sound of a notification, as an address. */
  sound = '';

  private end?: AbortController;

  start(_application: string, _sender: string): void {
    if (this.end) return;
    this.end = new AbortController();
    void this.listen(this.end.signal);
    void this.askOnce();
  }

  /**
   * Ends the notifications for this user, and removes those that still show. The next user gets another address, so
   * what is still sent to this one reaches nobody.
   */
  stop(): void {
    this.end?.abort();
    this.end = undefined;
    remove('pushIds');
    void clearNotifications();
  }

  async getIds(): Promise<PushIds> {
    const known = read('pushIds') as PushIds | null;
    if (known) return known;
    const ids = { userId: randomId(), pushToken: randomId() };
    write('pushIds', ids);
    return ids;
  }

  private async askOnce(): Promise<void> {
    if (!('Notification' in globalThis) || read('pushAsked')) return;
    write('pushAsked', true);
    await Notification.requestPermission();
  }

  private async listen(end: AbortSignal): Promise<void> {
    const { pushToken } = await this.getIds();
    while (!end.aborted) {
      try {
        const text = await nextMessage(pushToken, end);
        if (!end.aborted) await this.receive(text);
      } catch {
        await new Promise((resolve) => setTimeout(resolve, 10_000));
      }
    }
  }

  private async receive(text: string): Promise<void> {
    if (this.sound) void new Audio(this.sound).play().catch(() => undefined);
    if (document.visibilityState === 'visible' && this.inFront) this.inFront(text);
    else if ('Notification' in globalThis && Notification.permission === 'granted') {
      // Not awaited: if the service worker can't be loaded, the next message must not wait for it.
      notify(text).catch(() => console.warn('The notification could not be shown'));
    }
  }
}

async function notify(body: string): Promise<void> {
  const worker = await startWorker();
  await worker.showNotification('KeluApp', { body, icon: 'assets/icon/icon.png' });
}

async function clearNotifications(): Promise<void> {
  const worker = await navigator.serviceWorker?.getRegistration().catch(() => undefined);
  for (const notification of (await worker?.getNotifications()) ?? []) notification.close();
}
