import type { Page, Request } from '@playwright/test';
import { isDeepStrictEqual } from 'node:util';
import { expect } from './fixture';

/**
 * Follows a page. What it gives waits until the page has all that it has asked for and nothing on it moves or changes;
 * before, neither its texts nor its colours are its own. Then it gives the texts.
 */
export function follow(page: Page): () => Promise<string[]> {
  const open = new Set<Request>();
  let changed = 0;
  const end = (request: Request) => {
    if (open.delete(request)) changed = performance.now();
  };
  page.on('request', (request) => {
    // The phone waits there for text messages as long as the page is open.
    if (!request.url().includes('/phone/messages')) open.add(request);
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  return async () => {
    const start = (changed = performance.now());
    let texts: string[] | undefined;
    await expect(async () => {
      const found = await page.evaluate(textsAtRest);
      const now = performance.now();
      const isSame = isDeepStrictEqual(found?.filter(isLasting), texts?.filter(isLasting));
      if (!found || open.size || !isSame) changed = now;
      texts = found;
      // On a busy machine a page also pauses for longer before it goes on.
      expect(now - changed).toBeGreaterThan(Math.max(50, (changed - start) / 2));
    }).toPass({ intervals: [100] });
    return texts!;
  };
}

/** A countdown never comes to rest. */
function isLasting(text: string): boolean {
  return !/^in \d+s$/.test(text);
}

/** All that the page says, with what its fields hold; nothing while something moves. */
async function textsAtRest(): Promise<string[] | undefined> {
  // What has just arrived is drawn with the next frame.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  const moves = document
    .getAnimations()
    .some(
      ({ playState, effect }) => playState === 'running' && effect?.getComputedTiming().endTime !== Infinity,
    );
  const app = document.querySelector('ion-app:has(.ion-page)');
  if (!app || moves || document.querySelector('ion-loading')) return undefined;
  const texts: string[] = [];
  const nodes = document.createTreeWalker(app, NodeFilter.SHOW_TEXT);
  while (nodes.nextNode()) {
    const { data, parentElement } = nodes.currentNode as Text;
    if (data.trim() && !parentElement?.closest('style, ion-menu, .ion-page-hidden')) texts.push(data.trim());
  }
  const fields = [...app.querySelectorAll<HTMLInputElement>('input, textarea')].map(({ value }) => value);
  return [...texts, ...fields];
}
