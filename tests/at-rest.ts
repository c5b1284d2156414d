import type { Page, Request } from '@playwright/test';
import { isDeepStrictEqual } from 'node:util';
import { expect } from './fixture';

/**
 * Tracks the requests of a page. Returns a function that waits until no request is pending and nothing on the page
 * moves or changes, and then gives its texts. Before that, texts and colours aren't final.
 */
export function follow(page: Page): () => Promise<string[]> {
  const open = new Set<Request>();
  let changed = 0;
  const end = (request: Request) => {
    if (open.delete(request)) changed = performance.now();
  };
  page.on('request', (request) => {
    // This request waits for text messages, so it stays pending as long as the page is open.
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
      // On a busy machine the pauses between two changes are longer, so the wait grows with the time so far.
      expect(now - changed).toBeGreaterThan(Math.max(50, (changed - start) / 2));
    }).toPass({ intervals: [100] });
    return texts!;
  };
}

/** True unless the text is a countdown, which changes every second. */
function isLasting(text: string): boolean {
  return !/^in \d+s$/.test(text);
}

/** All texts of the page, and the values of its fields; undefined while something moves or a loader is open. */
async function textsAtRest(): Promise<string[] | undefined> {
  // A response that has just arrived is rendered within the next frames.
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
  const fields = [...app.querySelectorAll<HTMLInputElement>('input, textarea')];
  const shown = fields.filter((field) => !field.closest('.ion-page-hidden'));
  return [...texts, ...shown.map(({ value }) => value)];
}
