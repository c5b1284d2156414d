/** Starts the app's only service worker. It caches the app's files, and Android shows notifications only through it. */
export async function startWorker(): Promise<ServiceWorkerRegistration> {
  await navigator.serviceWorker.register('/worker.js');
  return navigator.serviceWorker.ready;
}

/** Has the service worker cache the whole app, but only after the first pages, which need the connection. */
export function keepFiles(): void {
  setTimeout(() => {
    if (navigator.onLine) startWorker().catch(() => console.warn('The app stays with its server'));
  }, 10_000);
}

/** Has the service worker open the latest build as soon as it has loaded it, however long that takes. */
export function openLatest(): void {
  navigator.serviceWorker?.controller?.postMessage('open the latest build');
}
