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
