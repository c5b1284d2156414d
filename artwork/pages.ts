import { type Page, chromium } from '@playwright/test';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import config from '../playwright.config';
import { build } from '../scripts/ready.js';
import { startServer } from '../server/server';
import { follow } from '../tests/at-rest';
import { type UserKind, signIn } from '../tests/fixture';
import { tapMarker } from '../tests/on-the-map';

// Takes the picture at the top of the README anew, which shows three pages of the app:
//   npx tsx artwork/pages.ts
// Needs the Debian package fonts-roboto-unhinted, because Roboto is the font of Android phones.

build();
const server = await startServer(0);
const browser = await chromium.launch(config.use!.launchOptions);

/** Opens a page of the app, and takes a picture of it when everything on it has loaded. */
async function take(kind: UserKind, address: string, prepare?: (page: Page) => Promise<void>) {
  const page = await browser.newPage({ ...config.use, baseURL: server.address, deviceScaleFactor: 1.5 });
  const settle = follow(page);
  await signIn(page, server.world, kind, address);
  await prepare?.(page);
  await settle();
  return (await page.screenshot()).toString('base64');
}

const map = await take('shopper', '/', tapMarker);
const event = await take('eventUser', '/type/?vntpstid=2024&type=vnt_post');
// Turns one of the user's tickets into a ticket for this event.
server.world.tickets.find(({ vntid }) => vntid === '8805')!.vntid = '2024';
const ticket = await take('eventUser', '/ordhistory;vntid=2024', (page) =>
  page.locator('app-entry-code').scrollIntoViewIfNeeded(),
);

const sheet = await browser.newPage();
const picture = await sheet.evaluate(
  async (pages) => {
    const [gap, corner] = [48, 36];
    const images = pages.map((data) => Object.assign(new Image(), { src: `data:image/png;base64,${data}` }));
    await Promise.all(images.map((image) => image.decode()));
    const [{ width, height }] = images;
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: (width + gap) * images.length - gap, height });
    const context = canvas.getContext('2d')!;
    for (const image of images) {
      context.save();
      context.beginPath();
      context.roundRect(0, 0, width, height, corner);
      context.clip();
      context.drawImage(image, 0, 0);
      // The edge of the page shows on a white background, too.
      context.strokeStyle = '#9fb3b9';
      context.lineWidth = 4;
      context.stroke();
      context.restore();
      context.translate(width + gap, 0);
    }
    return canvas.toDataURL('image/webp', 0.75).split(',')[1];
  },
  [map, event, ticket],
);
writeFileSync(join(import.meta.dirname, 'pages.webp'), picture, 'base64');
await browser.close();
await server.close();
