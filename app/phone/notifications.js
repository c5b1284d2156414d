// Lets the page show notifications, which Android takes only from a service worker. It keeps no files.
addEventListener('notificationclick', (event) => {
  event.notification.close();
  const open = clients
    .matchAll({ type: 'window', includeUncontrolled: true })
    .then(([page]) => (page ? page.focus() : clients.openWindow('/')));
  event.waitUntil(open);
});
