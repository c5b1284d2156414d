// The app's service worker. It caches the app's files.
//
// Angular's own service worker shows a new build one start late and, after an update that broke off, doesn't open the
// app without a connection. The app used it at first, but correcting this meant replacing functions that it calls and
// reading its private cache, which any new version of Angular could have broken.

/** The list that the build writes: each of its files with its hash. The page itself is "/". */
const list = '/files.json';
const files = /^\/(assets\/.+|[\w-]+\.(js|css))$/;
/**
 * The addresses of the app's pages, which have no dot. Those with a dot, such as the page that confirms an e-mail
 * address, belong to the server.
 */
const pages = /^\/(?!dezodivo\/)[^.;]*(;|$)/;

const cache = caches.open('files');

/** The page of a new build, only for the reload by `openAgain`. Other starts need the page whose files are cached. */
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
 * Checks for a new build after the app has started from the cache. If there is one, the app reloads with it, unless its
 * first files took three seconds or more: by then the user is working.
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
    // Old versions of Safari can't navigate a page. There the new build shows at the next start.
    if (Date.now() - start < 3000) await openAgain(client, page).catch(() => undefined);
    // The first pages have the connection for themselves.
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    await takeIn();
  } finally {
    renewing = false;
  }
}

/** Reloads the app. A busy browser lists a new page late, and can't navigate it before, so this tries repeatedly. */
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

/** Caches the latest build, one file after the other. The page is last, because it needs all the others. */
async function takeIn() {
  const { latest, kept, changed } = await compare();
  // While a new worker replaces the old one, both run this, so the other may have done it.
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

/**
 * Loads a file, and checks that it is the one that was built, because many hosts answer with the app's page if a file
 * is missing. The page itself has no check by hash, because hosts may add to it.
 */
async function load(path, latest = {}) {
  const integrity = /\.(js|css)$/.test(path) ? latest[path] : '';
  const ask = (cache) => fetch(path, { cache, integrity });
  // The hash proves that the browser's own copy is right. Otherwise, hosts that compress files would send it again.
  const response = await (integrity ? ask('force-cache').catch(() => ask('reload')) : ask('no-cache'));
  const isPage = /html/.test(response.headers.get('Content-Type'));
  const main = Object.keys(latest).find((name) => name.startsWith('/main-'));
  const text = path === '/' ? await response.clone().text() : '';
  const fits = text ? text.includes(main.slice(1)) : isPage === path.endsWith('.html');
  if (!response.ok || !fits) throw new Error(`${response.status} for ${response.url}`);
  return response;
}
