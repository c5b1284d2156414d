import { chromium } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { mkdirSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { bandPictures } from './bands';
import { cardPictures } from './cards';
import { iconPictures } from './icons';
import { logoPictures } from './logo';
import { slidePictures } from './slides';
import { tilePictures } from './tiles';
import { font } from './type';

// Draws every picture of the app anew, or those whose names contain the word that is given:
//   npx tsx artwork/render.ts [word]
// Needs the Debian packages chromium, fonts-manrope, pngquant and ffmpeg.

export interface Picture {
  /** The whole SVG. */
  art: string;
  /** Pixels of the file for each unit of the SVG. */
  scale: number;
}

const assets = join(import.meta.dirname, '..', 'assets');
const word = process.argv[2] ?? '';
const pictures: Record<string, Picture> = {
  ...slidePictures,
  ...tilePictures,
  ...logoPictures,
  ...bandPictures,
  ...cardPictures,
  ...iconPictures,
};

if (!execFileSync('fc-list', [font]).length) throw new Error(`The font ${font} is missing.`);

const browser = await chromium.launch({ executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium' });
for (const [name, { art, scale }] of Object.entries(pictures)) {
  if (!name.includes(word)) continue;
  const file = join(assets, name);
  mkdirSync(dirname(file), { recursive: true });
  const page = await browser.newPage({ deviceScaleFactor: scale });
  await page.setContent(`<style>body{margin:0}svg{display:block}</style>${art}`);
  const drawing = page.locator('svg').first();
  if (name.endsWith('.jpeg')) {
    await drawing.screenshot({ path: file, type: 'jpeg', quality: 80 });
  } else {
    const full = await drawing.screenshot({ omitBackground: true });
    writeFileSync(
      file,
      execFileSync('pngquant', ['--nofs', '--speed', '1', '--strip', '96', '-'], { input: full }),
    );
  }
  await page.close();
  console.log(`${statSync(file).size} ${name}`);
}
await browser.close();

if ('audio/hollow.mp3'.includes(word)) {
  const file = join(assets, 'audio/hollow.mp3');
  mkdirSync(dirname(file), { recursive: true });
  // Two knocks on hollow wood, the second one higher: a tone that dies away, and its overtone that dies sooner.
  const knock = (note: number, start: number) => {
    const t = `(t-${start})`;
    const tone = (pitch: number, loss: number) => `exp(-${loss}*${t})*sin(2*PI*${pitch}*${t})`;
    return `gte(t,${start})*(0.6*${tone(note, 17)}+0.25*${tone(note * 2.76, 45)})`;
  };
  const sound = `aevalsrc='${knock(523, 0)}+${knock(784, 0.16)}':s=44100:d=0.7`;
  execFileSync('ffmpeg', ['-v', 'error', '-y', '-f', 'lavfi', '-i', sound, '-b:a', '64k', file]);
}
