import { drawTile } from './picture';

/** A message of the map: draws a tile, or, without `tile`, cancels the one with this number. */
export interface Order {
  number: number;
  tile?: { x: number; y: number; z: number; sharpness: number };
}

export interface Delivery {
  number: number;
  picture: Blob;
}

// This worker draws the tiles, so that the main thread stays free.
const waiting = new Map<number, Required<Order>['tile']>();
let drawing = false;

addEventListener('message', ({ data: { number, tile } }: MessageEvent<Order>) => {
  if (tile) waiting.set(number, tile);
  else waiting.delete(number);
  if (!drawing) void draw();
});

/** Draws one tile at a time, so that those which are no longer needed can be cancelled. */
async function draw(): Promise<void> {
  const [next] = waiting;
  drawing = !!next;
  if (!next) return;
  const [number, { x, y, z, sharpness }] = next;
  waiting.delete(number);
  const canvas = new OffscreenCanvas(256 * sharpness, 256 * sharpness);
  const pen = canvas.getContext('2d', { alpha: false })!;
  pen.scale(sharpness, sharpness);
  drawTile(pen, x, y, z);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.92 });
  (postMessage as (delivery: Delivery) => void)({ number, picture });
  setTimeout(draw);
}
