import { build } from 'esbuild';
import { fileURLToPath } from 'node:url';

/** Bundles a file of this folder, with all that it imports, as a script for browsers. */
export async function script(file: string, define: Record<string, string> = {}): Promise<string> {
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
