// The phone's one service worker. Android takes notifications only from here, and Angular's part keeps the app's files.

addEventListener('notificationclick', (event) => {
  event.notification.close();
  const open = clients
    .matchAll({ type: 'window', includeUncontrolled: true })
    .then(([page]) => (page ? page.focus() : clients.openWindow('/')));
  event.waitUntil(open);
});

const files = /^\/(assets\/.+|[\w-]+\.(js|css))$/;

/** The pages that run a newer build than the one that is kept here: their files come from the server. */
const newer = new Set();
let renewing = false;

addEventListener('fetch', (event) => {
  const { request, clientId, resultingClientId } = event;
  const opens = request.mode === 'navigate';
  const isFile = files.test(request.url.slice(location.origin.length));
  if (opens ? renewing : !isFile || newer.has(clientId)) {
    // Past Angular's part
    event.stopImmediatePropagation();
    if (opens) event.respondWith(newerPage(event));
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

/** Where a kept file fails or takes too long, the server is asked as well, and the first to have the file gives it. */
async function orServer(kept, request) {
  const found = good(kept);
  const patience = new Promise((resolve) => setTimeout(resolve, wait));
  const answer = await Promise.race([found, patience]).catch(() => undefined);
  if (answer) return answer;
  wait = 0;
  found.then(() => (wait = usual)).catch(() => undefined);
  // Once the taking in of a new build has broken off, Angular's part opens no page for a while. The last build is still here.
  return Promise.any([found, good(fetch(request))]).catch(() => lastBuilt(request));
}

function lastBuilt(request) {
  return caches.match(request.mode === 'navigate' ? '/index.html' : request);
}

/** A server that has another build by now answers, too, but without the file. */
async function good(answer) {
  const response = await answer;
  if (!response.ok) throw new Error(`${response.status} for ${response.url}`);
  return response;
}

/**
 * The app starts with the files that are kept here. Where its server has others, it opens again with those at once.
 * Angular's part takes them in meanwhile; until it has them all, the old ones stay for a start without a connection.
 */
async function renew(client) {
  const kept = await keptList();
  const latest = await (await latestList({ signal: AbortSignal.timeout(3000) })).json();
  if (JSON.stringify(latest.hashTable) === JSON.stringify(kept.hashTable)) return;
  const window = await clients.get(client);
  if (!window) return;
  renewing = true;
  await window.navigate(window.url).finally(() => (renewing = false));
}

/** From the server. If the connection has gone again, the app goes on with what is kept. */
async function newerPage({ request, resultingClientId }) {
  const page = await good(load(request)).catch(() => undefined);
  if (page) newer.add(resultingClientId);
  return page ?? lastBuilt(request);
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
async function latestList(options) {
  const response = await load('/ngsw.json', { cache: 'no-cache', ...options });
  // Where there is none any more, Angular's part gives up its place. Any other answer without a list is none.
  if (response.status === 404 || (await response.clone().json()).hashTable) return response;
  throw new Error(`${response.status} without a list`);
}

// Angular's part would load the whole list at every start.
self.fetch = (request) => (request.url.includes('/ngsw.json?') ? latestList() : load(request));

// The page that is open while the worker comes goes on without it.
clients.claim = async () => undefined;

importScripts('/ngsw-worker.js');
