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
/** The app's pages have no dot in their names. What has one, as the page that verifies an address, is the server's. */
const pages = /^\/(?!dezodivo\/)[^.;]*(;|$)/;

const cache = caches.open('files');

/** The page of a new build, for the one start that `openAgain` makes. The others need files that all lie here. */
let next;
let renewing = false;

addEventListener('install', (event) => event.waitUntil(takeIn().then(() => skipWaiting())));

addEventListener('fetch', (event) => {
  const { request, resultingClientId } = event;
  const { origin, pathname } = new URL(request.url);
  if (origin !== location.origin) return;
  if (files.test(pathname)) event.respondWith(answer(pathname, request));
  else if (request.mode === 'navigate' && pages.test(pathname)) {
    event.respondWith(next ?? answer('/', request));
    next = undefined;
    event.waitUntil(renew(resultingClientId).catch(() => undefined));
  }
});

async function answer(path, request) {
  return (await (await cache).match(path)) ?? fetch(request);
}

/**
 * The app starts with the files that are kept here. Where its server has others, it opens again with those, unless the
 * first of them took so long to come that the user is at work by now.
 */
async function renew(client) {
  if (renewing) return;
  renewing = true;
  try {
    const start = Date.now();
    const { latest, changed } = await compare();
    if (!changed.length) return;
    const first = changed.filter((path) => !/^\/(chunk-.+)?$/.test(path));
    const [page] = await Promise.all([load('/', latest), ...first.map((path) => keep(path, latest))]);
    if (Date.now() - start < 3000) await openAgain(client, page);
    // The first pages have the connection for themselves.
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    await takeIn();
  } finally {
    renewing = false;
  }
}

/** A busy browser takes its time to list a new page, and leads none anywhere before that. */
async function openAgain(client, page) {
  for (let turn = 0; turn < 60; turn++) {
    const start = (await clients.matchAll()).find(({ id }) => id === client);
    if (start) {
      next = page;
      return start.navigate(start.url).finally(() => (next = undefined));
    }
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}

/** One file after the other, and the page last: until then the old one opens, with its own files. */
async function takeIn() {
  const { latest, kept, changed } = await compare();
  // While one worker takes the place of another, both take in the new build.
  if (!changed.length) return;
  for (const path of changed) if (path !== '/') await keep(path, latest);
  await keep('/', latest);
  await (await cache).put(list, new Response(JSON.stringify(latest)));
  // Pages that are still open may ask for files of the build before.
  const needed = { ...kept, ...latest, [list]: '' };
  for (const request of await (await cache).keys()) {
    if (!(new URL(request.url).pathname in needed)) await (await cache).delete(request);
  }
}

async function compare() {
  const latest = await (await load(list)).json();
  const kept = (await (await (await cache).match(list))?.json()) ?? {};
  return { latest, kept, changed: Object.keys(latest).filter((path) => latest[path] !== kept[path]) };
}

async function keep(path, latest) {
  await (await cache).put(path, await load(path, latest));
}

/** Only what was built: many hosts answer with the app's page for a missing file. To that page itself they may add. */
async function load(path, latest = {}) {
  const integrity = /\.(js|css)$/.test(path) ? latest[path] : '';
  const ask = (cache) => fetch(path, { cache, integrity });
  // The mark proves what the browser has of its own. Hosts that compress would send it once more.
  const response = await (integrity ? ask('force-cache').catch(() => ask('reload')) : ask('no-cache'));
  const isPage = /html/.test(response.headers.get('Content-Type'));
  const main = Object.keys(latest).find((name) => name.startsWith('/main-'));
  const text = path === '/' ? await response.clone().text() : '';
  const fits = text ? text.includes(main.slice(1)) : isPage === path.endsWith('.html');
  if (!response.ok || !fits) throw new Error(`${response.status} for ${response.url}`);
  return response;
}
