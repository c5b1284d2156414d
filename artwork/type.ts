import { ink } from './shapes';

export const font = 'Manrope';

/** Centred lines of text under one another, the first one standing on y. */
export const lines = (texts: string[], x: number, y: number, size: number, weight: number, fill = ink) =>
  texts
    .map(
      (words, i) =>
        `<text x="${x}" y="${y + i * size * 1.25}" font-family="${font}, sans-serif" font-size="${size}" font-weight="${weight}" text-anchor="middle" fill="${fill}">${words}</text>`,
    )
    .join('');
