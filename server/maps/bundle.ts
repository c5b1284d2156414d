import { build } from 'esbuild';
import { createHash } from 'node:crypto';
import { fileURLToPath } from 'node:url';

let library: Promise<string> | undefined;

/** The map library as one script, built at the first call. */
export function mapLibrary(): Promise<string> {
  return (library ??= bundle());
}

/**
 * A key that changes with the library. The address of the script contains it, so that browsers can cache the script for
 * good.
 */
export async function mapKey(): Promise<string> {
  return `sample-${createHash('sha1')
    .update(await mapLibrary())
    .digest('hex')
    .slice(0, 8)}`;
}

async function bundle(): Promise<string> {
  const tileScript = await script('tiles.ts');
  return script('library.ts', { tileScript: JSON.stringify(tileScript) });
}

async function script(file: string, define: Record<string, string> = {}): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [fileURLToPath(new URL(file, import.meta.url))],
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    loader: { '.css': 'text' },
    define,
  });
  return outputFiles[0].text;
}
