import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Bases } from '../api/bases';
import { blood } from './blood';
import { college } from './college';
import { events } from './events';
import { send, sendFile } from './files';
import { keys } from './keys';
import { mapLibrary } from './maps/bundle';
import { picture } from './pictures';
import { products } from './products';
import { script } from './script';
import { services } from './services';
import { World, uploadedPicture } from './world';

type Handler = (sent: never, world: World) => object | Promise<object>;

const bases: Record<keyof Bases, Record<string, Handler>> = {
  api: products,
  mgsapi: college,
  vntapi: events,
  bldapi: blood,
  srvcapi: services,
  apikeys: keys,
};

/** The handlers by path, in a `Map`, because an object would also have entries such as `constructor`. */
const handlers = new Map<string, Handler>(
  Object.entries(bases).flatMap(([base, endpoints]) =>
    Object.entries(endpoints).map(([name, handler]) => [`/dezodivo/${base}/${name}`, handler]),
  ),
);

/** The most bytes that a request may have: enough for all its pictures. */
const longestBody = 50_000_000;

/** Ends a request without an answer. The status says why. */
class Refusal extends Error {
  constructor(readonly status: number) {
    super();
  }
}

export interface RunningServer {
  address: string;
  world: World;
  close(): Promise<void>;
}

/** Serves the app and everything that it talks to on one address; only HOST lets other machines in. */
export async function startServer(port: number, world = new World()): Promise<RunningServer> {
  const server = createServer((request, response) => {
    respond(request, response, world).catch((error) => {
      if (!(error instanceof Refusal)) console.error(request.url, error);
      response.writeHead(error instanceof Refusal ? error.status : 500).end();
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, process.env['HOST'] || 'localhost', resolve);
  });
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    world,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

async function respond(request: IncomingMessage, response: ServerResponse, world: World): Promise<void> {
  const url = addressOf(request);
  // Lets pages of any origin call. No preflight request comes, because the app posts plain text without further
  // headers.
  response.setHeader('Access-Control-Allow-Origin', '*');

  if (url.pathname === '/phone/messages') return waitForMessage(url, response, world);
  if (url.pathname === '/maps/api/js') {
    send(Buffer.from(await mapLibrary()), 'text/javascript', request, response, true);
    return;
  }
  const [, pushFile] = /^\/(push\/(?:library|worker))\.js$/.exec(url.pathname) ?? [];
  if (pushFile) return send(Buffer.from(await script(pushFile)), 'text/javascript', request, response);
  const handler = handlers.get(url.pathname);
  if (handler) {
    const sent = await payload(request);
    const reply = await orRefusal(() => handler(sent as never, world), request);
    response.setHeader('Content-Type', 'application/json').end(JSON.stringify(reply));
    return;
  }
  const [, path] = /^\/dezodivo\/\w+\/(.+)/.exec(url.pathname) ?? [];
  if (path) return sendPicture(path, response, world);
  await sendFile(url.pathname, request, response);
}

/** Refuses a request whose payload makes its handler throw. The terminal says where, in case the fault is there. */
function orRefusal<Reply>(handle: () => Reply, { url }: IncomingMessage): Reply {
  try {
    return handle();
  } catch (error) {
    const [reason, place = ''] = String((error as Error).stack).split('\n');
    console.error(`${url} can't read what was sent: ${reason} ${place.trim()}`);
    throw new Refusal(400);
  }
}

function addressOf(request: IncomingMessage): URL {
  try {
    const url = new URL(request.url ?? '/', 'http://localhost');
    decodeURIComponent(url.pathname);
    return url;
  } catch {
    throw new Refusal(400);
  }
}

function sendPicture(path: string, response: ServerResponse, world: World): void {
  const [, type, data] = uploadedPicture.exec(world.uploads.get(path) ?? '') ?? [];
  const drawn = data ? undefined : picture(path);
  if (data) response.setHeader('Content-Type', type).end(Buffer.from(data, 'base64'));
  else if (drawn) response.setHeader('Content-Type', 'image/svg+xml').end(drawn);
  else response.writeHead(404).end();
}

function waitForMessage(url: URL, response: ServerResponse, world: World): void {
  const leave = world.wait(url.searchParams.get('for') ?? '', (text) => {
    response.setHeader('Content-Type', 'text/plain; charset=utf-8').end(text);
  });
  response.once('close', leave);
}

async function payload(request: IncomingMessage): Promise<unknown> {
  if (Number(request.headers['content-length']) > longestBody) throw new Refusal(413);
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length;
    // Reads a body that is too long to its end, so that the client can receive the refusal, but doesn't store it.
    if (length <= longestBody) chunks.push(chunk);
  }
  if (length > longestBody) throw new Refusal(413);
  const text = Buffer.concat(chunks).toString('utf8');
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    throw new Refusal(400);
  }
}
