// A stand-in for the service worker of the push service's library. The app's own file, which the address names, would
// load the real one. Here it runs as well, but loads nothing.
const run = importScripts;
self.importScripts = () => undefined;
run(`/${location.search.slice(1)}`);

addEventListener('message', ({ data: notification }) => {
  // Chromium drops a notification from its list if somebody reads the list at that moment. The tests read it under the
  // same lock.
  navigator.locks.request('notifications', () =>
    registration.showNotification('KeluApp', { ...notification, tag: 'one for all' }),
  );
});

addEventListener('notificationclick', (event) => {
  const { notificationClickHandlerMatch, notificationClickHandlerAction } = event.notification.data;
  const isFocused = notificationClickHandlerMatch === 'origin' && notificationClickHandlerAction === 'focus';
  event.notification.close();
  const open = clients
    .matchAll({ type: 'window', includeUncontrolled: true })
    .then(([page]) => (page && isFocused ? page.focus() : clients.openWindow('/')));
  event.waitUntil(open);
});
