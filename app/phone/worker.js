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
    if (opens) event.waitUntil(renew(resultingClientId).catch(() => undefined));
    respondWith(answer);
  };
});

/** Milliseconds in which a kept file must come. While the phone takes the files in, none does: only the first is waited for. */
const usual = 2000;
let wait = usual;

/** Where the kept files fail, or take too long, the app comes from its server. */
async function orServer(kept, request) {
  const patience = new Promise((resolve) => setTimeout(resolve, wait));
  const answer = await Promise.race([kept, patience]).catch(() => undefined);
  if (!answer) {
    wait = 0;
    kept.then(() => (wait = usual)).catch(() => undefined);
  }
  return answer ?? fetch(request).catch(() => kept);
}

/** The app starts with the files that are kept here. Where its server has others, those take over at once. */
async function renew(client) {
  const kept = await keptList();
  const latest = await (await latestList({ signal: AbortSignal.timeout(3000) })).json();
  if (JSON.stringify(latest.hashTable) === JSON.stringify(kept.hashTable)) return;
  for (const name of await caches.keys()) await caches.delete(name);
  await registration.unregister();
  const window = await clients.get(client);
  await window?.navigate(window.url);
}

/** What Angular's part has written down of the build that it keeps. */
async function keptList() {
  const notes = await caches.open('ngsw:/:db:control');
  const read = async (name) => (await notes.match(`/${name}`)).json();
  const { latest } = await read('latest');
  return (await read('manifests'))[latest];
}

const load = fetch;

/** The files of the server's build. As long as they are the same, it says no more than that. */
function latestList(options) {
  return load('/ngsw.json', { cache: 'no-cache', ...options });
}

// Angular's part would load the whole list at every start.
self.fetch = (request) => (request.url.includes('/ngsw.json?') ? latestList() : load(request));

// The page that is open while the worker comes goes on without it.
clients.claim = async () => undefined;

importScripts('/ngsw-worker.js');
