import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

let script: Promise<string> | undefined;

/** The map library as one script, built at the first call. */
export function mapLibrary(): Promise<string> {
  return (script ??= bundle());
}

async function bundle(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [fileURLToPath(new URL('library.ts', import.meta.url))],
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    loader: { '.css': 'text' },
  });
  return outputFiles[0].text;
}
