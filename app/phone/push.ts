import { Injectable } from '@angular/core';
import { nextMessage, randomId } from './messages';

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

  private readonly ids: PushIds = stored('pushIds', () => ({
    userId: randomId(),
    pushToken: randomId(),
  }));
  private started = false;

  start(_application: string, _sender: string): void {
    if (this.started) return;
    this.started = true;
    void this.listen();
  }

  async getIds(): Promise<PushIds> {
    return this.ids;
  }

  private async listen(): Promise<void> {
    for (;;) {
      try {
        this.receive(await nextMessage(this.ids.pushToken));
      } catch {
        await new Promise((resolve) => setTimeout(resolve, 10_000));
      }
    }
  }

  private receive(text: string): void {
    if (this.sound) void new Audio(this.sound).play().catch(() => undefined);
    if (document.visibilityState === 'visible' && this.inFront) this.inFront(text);
    else if ('Notification' in globalThis && Notification.permission === 'granted') {
      new Notification('KeluApp', { body: text, icon: 'assets/icon/icon.png' });
    }
  }
}

function stored<Value>(key: string, make: () => Value): Value {
  const text = localStorage.getItem(key);
  if (text) return JSON.parse(text);
  const value = make();
  localStorage.setItem(key, JSON.stringify(value));
  return value;
}
