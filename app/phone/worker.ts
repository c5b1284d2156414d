/**
 * Starts the app's service worker, which caches the whole app. This comes after the first pages, because they need the
 * connection.
 */
export function keepFiles(): void {
  setTimeout(() => {
    if (!navigator.onLine) return;
    navigator.serviceWorker
      ?.register('/worker.js')
      .catch(() => console.warn('The app stays with its server'));
  }, 10_000);
}

/** Has the service worker open the latest build as soon as it has loaded it, however long that takes. */
export function openLatest(): void {
  navigator.serviceWorker?.controller?.postMessage('open the latest build');
}
