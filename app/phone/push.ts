import { Injectable, inject } from '@angular/core';
import { settings } from '../settings';
import { Screen } from './screen';
import { read, remove, write } from './storage';

export interface PushIds {
  userId: string;
  pushToken: string;
}

/** What the app uses of the push service's library. */
export interface PushLibrary {
  init(options: PushOptions): Promise<void>;
  User: {
    /** Has its ids once the phone is subscribed. */
    PushSubscription: {
      readonly id?: string | null;
      readonly token?: string | null;
      addEventListener(event: 'change', listener: () => void): void;
    };
  };
  Notifications: {
    requestPermission(): Promise<unknown>;
    addEventListener(event: 'foregroundWillDisplay', listener: (arrival: PushArrival) => void): void;
  };
}

export interface PushOptions {
  appId: string;
  serviceWorkerPath: string;
  serviceWorkerParam: { scope: string };
  welcomeNotification: { disable: boolean };
  notifyButton: { enable: boolean };
  notificationClickHandlerMatch: 'exact' | 'origin';
  notificationClickHandlerAction: 'navigate' | 'focus';
}

/** A notification that arrives while the app is in front. */
export interface PushArrival {
  notification: { body: string };
  /** Keeps the phone from showing the notification. */
  preventDefault(): void;
}

/** The scope of the library's service worker. It holds no pages, because the app's own worker serves those. */
const folder = '/push/onesignal/';

/** Push notifications of this phone. The push service's library shows them, also while the app is closed. */
@Injectable({ providedIn: 'root' })
export class Push {
  private readonly screen = inject(Screen);

  /** Runs if a notification arrives while the app is in front. Gives true if the app shows it, and not the phone. */
  inFront?: (text: string) => boolean;

  private register?: (ids: PushIds) => void;
  private end?: AbortController;
  /** The library, from its arrival until the page reloads. */
  private library?: PushLibrary;

  /** True if the app must reload before notifications can start again, because the library loads once on a page. */
  get isSpent(): boolean {
    return !!this.library && !this.end;
  }

  /** Calls `register` with the ids of this phone when they are known, and again when they change. */
  start(register: (ids: PushIds) => void): void {
    this.register = register;
    if (this.end) return this.tellIds();
    this.end = new AbortController();
    this.load(this.end.signal).catch(() => console.warn('Notifications could not be started'));
  }

  /** Ends the notifications for this user, and removes those that still show. */
  stop(): void {
    this.end?.abort();
    this.end = undefined;
    this.register = undefined;
    remove('pushStarted');
    endSubscription().catch(() => console.warn('The notifications could not be ended'));
  }

  /** Asks for permission, and loads the library if the user has given it. */
  private async load(end: AbortSignal): Promise<void> {
    if (!('Notification' in globalThis && 'PushManager' in globalThis)) return;
    if (Notification.permission === 'default') await askAtTap();
    await this.screen.uncovered;
    if (Notification.permission !== 'granted' || end.aborted) return;
    if (!read('pushStarted')) {
      // The server may still send to the id of a former user. It is in the library's database. Without that, this user
      // gets an id of his own.
      await endSubscription();
      indexedDB.deleteDatabase('ONE_SIGNAL_SDK_DB');
      write('pushStarted', true);
    }
    const library = (this.library = await loadLibrary());
    if (end.aborted) return;
    await library.init({
      appId: settings.push.application,
      serviceWorkerPath: `${folder.slice(1)}OneSignalSDKWorker.js`,
      serviceWorkerParam: { scope: folder },
      welcomeNotification: { disable: true },
      notifyButton: { enable: false },
      // A tap on a notification brings the app to the front, whatever page it shows, or opens it.
      notificationClickHandlerMatch: 'origin',
      notificationClickHandlerAction: 'focus',
    });
    library.User.PushSubscription.addEventListener('change', () => this.tellIds());
    library.Notifications.addEventListener('foregroundWillDisplay', (arrival) => this.receive(arrival));
    this.tellIds();
    // Subscribes the phone. The user isn't asked again.
    await library.Notifications.requestPermission();
    // The user has signed out meanwhile.
    if (end.aborted) await endSubscription();
  }

  private tellIds(): void {
    const { id, token } = this.library?.User.PushSubscription ?? {};
    if (id && token) this.register?.({ userId: id, pushToken: token });
  }

  private receive(arrival: PushArrival): void {
    if (!this.inFront?.(arrival.notification.body)) return;
    void new Audio('assets/audio/hollow.mp3').play().catch(() => undefined);
    // Apple's browsers end the subscription after some notifications that were not shown. There, the phone shows the
    // notification beside the alert.
    if (navigator.vendor !== 'Apple Computer, Inc.') arrival.preventDefault();
  }
}

/** Asks for permission at the next tap, because some browsers refuse the question at any other moment. */
function askAtTap(): Promise<unknown> {
  return new Promise((resolve) => {
    const ask = () => resolve(Notification.requestPermission());
    addEventListener('click', ask, { once: true, capture: true });
  });
}

/** Settles when the library has come. Without a connection, or if the browser blocks it, that is never. */
function loadLibrary(): Promise<PushLibrary> {
  return new Promise((resolve) => {
    // The library calls the functions that wait in this list.
    Object.assign(globalThis, { OneSignalDeferred: [resolve] });
    const script = document.createElement('script');
    script.src = settings.pushLibrary;
    document.head.append(script);
  });
}

/** Ends the library's service worker, and with it the subscription. This works without a connection, too. */
async function endSubscription(): Promise<void> {
  const workers = (await navigator.serviceWorker?.getRegistrations()) ?? [];
  const worker = workers.find(({ scope }) => scope.endsWith(folder));
  for (const notification of (await worker?.getNotifications()) ?? []) notification.close();
  await worker?.unregister();
}
