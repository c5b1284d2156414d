// The phone's one service worker. It keeps the app's files, and Android takes notifications only from here.

addEventListener('notificationclick', (event) => {
  event.notification.close();
  const open = clients
    .matchAll({ type: 'window', includeUncontrolled: true })
    .then(([page]) => (page ? page.focus() : clients.openWindow('/')));
  event.waitUntil(open);
});

/** What the build writes down: each of its files, with a mark of what it holds. The page itself is "/". */
const list = '/files.json';
const files = /^\/(assets\/.+|[\w-]+\.(js|css))$/;

/** While the phone takes in a new build: what has changed, if a page already runs it. */
const newer = new Set();
let renewing = false;

addEventListener('install', (event) => event.waitUntil(takeIn().then(() => skipWaiting())));

addEventListener('fetch', (event) => {
  const { request, resultingClientId } = event;
  const { origin, pathname } = new URL(request.url);
  if (origin !== location.origin) return;
  if (files.test(pathname)) event.respondWith(answer(pathname, request));
  else if (request.mode === 'navigate' && !pathname.startsWith('/dezodivo/')) {
    event.respondWith(answer('/', request));
    event.waitUntil(renew(resultingClientId).catch(() => undefined));
  }
});

async function answer(path, request) {
  const kept = await (await ours()).match(path);
  if (kept && !newer.has(path)) return kept;
  const latest = fetch(request);
  if (!kept) return latest;
  const patience = new Promise((_, reject) => setTimeout(reject, 3000));
  return Promise.race([latest.then(good), patience]).catch(() => kept);
}

/**
 * The app starts with the files that are kept here. Where its server has others, it opens again with those at once, unless
 * the server took so long to say so that the user is at work by now.
 */
async function renew(client) {
  if (renewing) return;
  renewing = true;
  try {
    const start = Date.now();
    const changed = changes(await latestList(), await keptList());
    if (!changed.length) return;
    const page = Date.now() - start < 3000 && (await clients.get(client));
    if (page) {
      changed.forEach((path) => newer.add(path));
      await page.navigate(page.url);
    }
    // The first pages have the connection for themselves.
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    await takeIn();
  } finally {
    renewing = false;
    newer.clear();
  }
}

/** One file after the other, and the page last: until then the old one opens, with its own files. */
async function takeIn() {
  const cache = await ours();
  const [latest, kept] = [await latestList(), await keptList()];
  for (const path of changes(latest, kept)) {
    if (path !== '/') await cache.put(path, await load(path));
  }
  const page = await load('/');
  // The server may have gone on to yet another build.
  if (changes(await latestList(), latest).length) return takeIn();
  await cache.put('/', page);
  await cache.put(list, new Response(JSON.stringify(latest)));
  // Pages that are still open may ask for files of the build before.
  const needed = { ...kept, ...latest, [list]: '' };
  for (const request of await cache.keys()) {
    if (!(new URL(request.url).pathname in needed)) await cache.delete(request);
  }
}

function changes(latest, kept) {
  return Object.keys(latest).filter((path) => latest[path] !== kept[path]);
}

async function latestList() {
  return (await load(list)).json();
}

async function keptList() {
  return (await (await ours()).match(list))?.json() ?? {};
}

async function load(path) {
  return good(await fetch(path, { cache: 'no-cache' }));
}

function good(response) {
  if (!response.ok) throw new Error(`${response.status} for ${response.url}`);
  return response;
}

function ours() {
  return caches.open('files');
}
