addEventListener('notificationclick', (event) => {
  const { notificationClickHandlerMatch, notificationClickHandlerAction } = event.notification.data;
  const isFocused = notificationClickHandlerMatch === 'origin' && notificationClickHandlerAction === 'focus';
  event.notification.close();
  const open = clients
    .matchAll({ type: 'window', includeUncontrolled: true })
    .then(([page]) => (page && isFocused ? page.focus() : clients.openWindow('/')));
  event.waitUntil(open);
});
