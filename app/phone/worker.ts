/** The phone's one service worker: it keeps the app's files, and Android takes notifications only from there. */
export async function startWorker(): Promise<ServiceWorkerRegistration> {
  await navigator.serviceWorker.register('/worker.js');
  return navigator.serviceWorker.ready;
}

/** Leaves the first pages the connection, and then has the worker take in the whole app. Offline there is nothing to take. */
export function keepFiles(): void {
  setTimeout(() => {
    if (navigator.onLine) startWorker().catch(() => console.warn('The app stays with its server'));
  }, 10_000);
}
