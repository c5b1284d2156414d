// The phone's one service worker. Android takes notifications only from here, and Angular's part keeps the app's files.

addEventListener('notificationclick', (event) => {
  event.notification.close();
  const open = clients
    .matchAll({ type: 'window', includeUncontrolled: true })
    .then(([page]) => (page ? page.focus() : clients.openWindow('/')));
  event.waitUntil(open);
});

const files = /^\/(assets\/.+|[\w-]+\.(js|css))$/;

addEventListener('fetch', (event) => {
  const { request, resultingClientId } = event;
  const opens = request.mode === 'navigate';
  if (!opens && !files.test(request.url.slice(location.origin.length))) {
    // What doesn't come with the app goes past the worker.
    event.stopImmediatePropagation();
    return;
  }
  const respondWith = event.respondWith.bind(event);
  event.respondWith = (kept) => {
    const answer = orServer(kept, request);
    if (opens) {
      const page = answer.then((response) => response.clone().text());
      event.waitUntil(renew(resultingClientId, page).catch(() => undefined));
    }
    respondWith(answer);
  };
});

/** Where the kept files fail, or take too long, the app comes from its server. */
async function orServer(kept, request) {
  const patience = new Promise((resolve) => setTimeout(resolve, 2000));
  const answer = await Promise.race([kept, patience]).catch(() => undefined);
  return answer ?? fetch(request).catch(() => kept);
}

/** The app starts with the page that is kept here. Where its server has a newer one, that takes over at once. */
async function renew(client, page) {
  const latest = await fetch('/', { cache: 'no-cache', signal: AbortSignal.timeout(3000) });
  const current = built(await latest.text());
  if (!current || current === built(await page)) return;
  for (const name of await caches.keys()) await caches.delete(name);
  await registration.unregister();
  const window = await clients.get(client);
  await window?.navigate(window.url);
}

/** The built files that a page names. Any other page, such as the sign-in of a hotel's network, names none. */
function built(page) {
  return page.match(/\b(main|styles)-[\w-]{8}\.(js|css)\b/g)?.join();
}

// The page that is open while the worker comes goes on without it.
clients.claim = async () => undefined;

importScripts('/ngsw-worker.js');
