import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';

const root = join(import.meta.dirname, '..', 'dist');

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
};

/**
 * The Content-Security-Policy: the app loads everything from its own address, apart from the styles of its components,
 * and pictures and a worker that it creates itself.
 */
const policy = [
  "default-src 'self'",
  "style-src 'self' 'unsafe-inline'",
  "img-src 'self' data: blob:",
  "worker-src 'self' blob:",
  "base-uri 'self'",
].join('; ');

const compressed = new Map<string, Buffer>();

/** Sends a file of the built app. An address without a file gets the app's page, because it is a route of the app. */
export async function sendFile(
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  const asked = normalize(join(root, decodeURIComponent(path)));
  const isFile = asked.startsWith(root + sep) && extname(asked) in types;
  const file = isFile ? asked : join(root, 'index.html');
  let content: Buffer;
  try {
    content = await readFile(file);
  } catch {
    response.writeHead(404).end();
    return;
  }
  if (extname(file) === '.html') response.setHeader('Content-Security-Policy', policy);
  // Built files carry their fingerprint in the name; everything else may change with the next build.
  const lasting = /-[\w-]{8}\.(js|css)$/.test(file);
  const pressed = lasting ? await readFile(`${file}.br`).catch(() => undefined) : undefined;
  if (pressed) compressed.set(`br ${tagOf(content)}`, pressed);
  send(content, types[extname(file)], request, response, lasting);
}

/**
 * Sends content. Browsers cache lasting content for good. Anything else they request again, and get it only if it has
 * changed.
 */
export function send(
  content: Buffer,
  type: string,
  request: IncomingMessage,
  response: ServerResponse,
  lasting = false,
): void {
  const tag = tagOf(content);
  response.setHeader('Content-Type', type).setHeader('ETag', tag);
  response.setHeader('Cache-Control', lasting ? 'max-age=31536000, immutable' : 'no-cache');
  if (request.headers['if-none-match'] === tag) {
    response.writeHead(304).end();
    return;
  }
  const encoding = /^(text|application)/.test(type) && accepted(request);
  if (!encoding) {
    response.end(content);
    return;
  }
  const key = `${encoding} ${tag}`;
  if (!compressed.has(key)) compressed.set(key, compress(content, encoding));
  response.setHeader('Content-Encoding', encoding).end(compressed.get(key));
}

function tagOf(content: Buffer): string {
  return `"${createHash('sha1').update(content).digest('base64')}"`;
}

function accepted(request: IncomingMessage): 'br' | 'gzip' | undefined {
  const encodings = String(request.headers['accept-encoding']);
  if (/\bbr\b/.test(encodings)) return 'br';
  return /\bgzip\b/.test(encodings) ? 'gzip' : undefined;
}

function compress(content: Buffer, encoding: 'br' | 'gzip'): Buffer {
  if (encoding === 'gzip') return gzipSync(content);
  return brotliCompressSync(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } });
}
