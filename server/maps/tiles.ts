import { drawTile } from './picture';

/** What the map asks for: a tile of the picture, or, without one, to forget the tile of that number. */
export interface Order {
  number: number;
  tile?: { x: number; y: number; z: number; sharpness: number };
}

export interface Delivery {
  number: number;
  picture: Blob;
}

// Draws the tiles beside the page, which stays quick meanwhile.
const waiting = new Map<number, Required<Order>['tile']>();
let drawing = false;

addEventListener('message', ({ data: { number, tile } }: MessageEvent<Order>) => {
  if (tile) waiting.set(number, tile);
  else waiting.delete(number);
  if (!drawing) void draw();
});

/** One at a time, so that what is needed no longer can be called off. */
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
