import { createHash } from 'node:crypto';
import { script } from '../script';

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
  const tileScript = await script('maps/tiles.ts');
  return script('maps/library.ts', { tileScript: JSON.stringify(tileScript) });
}
