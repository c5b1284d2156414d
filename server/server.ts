import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { blood } from './blood';
import { college } from './college';
import { events } from './events';
import { sendFile } from './files';
import { keys } from './keys';
import { mapLibrary } from './maps/bundle';
import { picture } from './pictures';
import { products } from './products';
import { services } from './services';
import { World } from './world';

type Answer = (sent: never, world: World) => object | Promise<object>;

const bases: Record<string, Record<string, Answer>> = {
  api: products,
  mgsapi: college,
  vntapi: events,
  bldapi: blood,
  srvcapi: services,
  apikeys: keys,
};

export interface RunningServer {
  address: string;
  world: World;
  close(): Promise<void>;
}

/** Serves the app and everything that it talks to, on one address of this machine. */
export async function startServer(port: number, world = new World()): Promise<RunningServer> {
  const server = createServer((request, response) => {
    respond(request, response, world).catch((error) => {
      console.error(request.url, error);
      response.writeHead(500).end();
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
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
  const url = new URL(request.url ?? '/', 'http://localhost');
  const [, folder, base, ...rest] = url.pathname.split('/');
  // The app posts plain text and adds no header, so that a page of any origin may ask.
  response.setHeader('Access-Control-Allow-Origin', '*');

  if (url.pathname === '/phone/messages') return waitForMessage(url, response, world);
  if (url.pathname === '/maps/api/js') {
    response.setHeader('Content-Type', 'text/javascript').end(await mapLibrary());
    return;
  }
  if (folder === 'dezodivo' && bases[base]) {
    const answer = bases[base][rest.join('/')];
    if (answer && Object.hasOwn(bases[base], rest[0])) {
      const text = await body(request);
      const reply = await answer((text ? JSON.parse(text) : undefined) as never, world);
      response.setHeader('Content-Type', 'application/json').end(JSON.stringify(reply));
      return;
    }
    const path = rest.join('/');
    const [, type, data] = /^data:(image\/[\w+.-]+);base64,(.*)$/s.exec(world.uploads.get(path) ?? '') ?? [];
    if (data) {
      response.setHeader('Content-Type', type).end(Buffer.from(data, 'base64'));
      return;
    }
    const image = picture(path);
    if (image) response.setHeader('Content-Type', 'image/svg+xml').end(image);
    else response.writeHead(404).end();
    return;
  }
  await sendFile(url.pathname, request, response);
}

function waitForMessage(url: URL, response: ServerResponse, world: World): void {
  const leave = world.wait(url.searchParams.get('for') ?? '', (text) => {
    response.setHeader('Content-Type', 'text/plain; charset=utf-8').end(text);
  });
  response.once('close', leave);
}

async function body(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks).toString('utf8');
}
