import type { PushArrival, PushLibrary, PushOptions } from '../../app/phone/push';

/*
 * A stand-in for the push service's library. The local server sends the notifications, and only while the app is open.
 * The ids are stored as the library does it: they stay until this database is deleted.
 */

let options: PushOptions;
let database: IDBDatabase;
let ids: { id?: string; token?: string } = {};
let onChange = (): void => undefined;
let onArrival = (_arrival: PushArrival): void => undefined;

const library: PushLibrary = {
  async init(given) {
    options = given;
    const opening = indexedDB.open('ONE_SIGNAL_SDK_DB');
    opening.onupgradeneeded = () => opening.result.createObjectStore('Ids');
    database = await result(opening);
    ids = (await result(database.transaction('Ids').objectStore('Ids').get('ids'))) ?? {};
  },
  User: {
    PushSubscription: {
      get id() {
        return ids.id;
      },
      get token() {
        return ids.token;
      },
      addEventListener: (_event, listener) => (onChange = listener),
    },
  },
  Notifications: {
    requestPermission: subscribe,
    addEventListener: (_event, listener) => (onArrival = listener),
  },
};

async function subscribe(): Promise<void> {
  const { serviceWorkerPath, serviceWorkerParam } = options;
  const file = `/push/worker.js?${serviceWorkerPath}`;
  const worker = await navigator.serviceWorker.register(file, serviceWorkerParam);
  while (!worker.active) await pause(50);
  if (!ids.id) create();
  void listen(worker);
}

/** Stores new ids, as the service gives them to a phone that it doesn't know. */
function create(): void {
  ids = { id: crypto.randomUUID(), token: `https://push.example/${crypto.randomUUID()}` };
  database.transaction('Ids', 'readwrite').objectStore('Ids').put(ids, 'ids');
  onChange();
}

/** Shows what arrives as long as the page is open. */
async function listen(worker: ServiceWorkerRegistration): Promise<void> {
  for (;;) {
    const response = await fetch(`/phone/messages?for=${ids.id}`).catch(() => undefined);
    if (response?.ok) await show(await response.text(), worker);
    else await pause(10_000);
  }
}

async function show(body: string, worker: ServiceWorkerRegistration): Promise<void> {
  const workers = await navigator.serviceWorker.getRegistrations();
  // The subscription has ended with the service worker.
  if (!workers.some(({ scope }) => scope === worker.scope)) return;
  let isShown = true;
  const preventDefault = () => void (isShown = false);
  if (document.visibilityState === 'visible') onArrival({ notification: { body }, preventDefault });
  if (!isShown) return;
  worker.active?.postMessage({
    body,
    icon: 'assets/icon/icon.png',
    data: options,
    // On a computer, the notification would otherwise go after some seconds. On a phone it stays.
    requireInteraction: true,
  });
}

function result<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve) => (request.onsuccess = () => resolve(request.result)));
}

function pause(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}

const page = globalThis as unknown as {
  OneSignal?: PushLibrary;
  /** The app's functions that wait for the library. */
  OneSignalDeferred: ((library: PushLibrary) => void)[];
};
// If the page loads the library twice, the second one does nothing.
if (!page.OneSignal) {
  page.OneSignal = library;
  for (const run of page.OneSignalDeferred) run(library);
}
