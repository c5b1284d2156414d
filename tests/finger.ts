import type { Page } from '@playwright/test';

/**
 * Swipes with touch events. Unlike those of a mouse, they all go to the element where the touch began, and get lost if
 * the app removes it.
 */
export async function swipe(page: Page, [x, y]: [number, number], right: number, down = 0): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + right * part, y: y + down * part }],
    });
  await touch('touchStart');
  for (let step = 1; step <= 20; step++) {
    await touch('touchMove', step / 20);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await touch('touchEnd');
}

/** Zooms in with two fingers, on the middle of the screen or above it. */
export async function enlarge(page: Page, y = 400): Promise<void> {
  const fingers = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', apart = 0) => {
    const points = [-apart, apart].map((offset, id) => ({ x: 195, y: y + offset, id }));
    return fingers.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : points });
  };
  await touch('touchStart', 40);
  for (let apart = 40; apart < 160; apart += 10) {
    await touch('touchMove', apart);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await touch('touchEnd');
}
