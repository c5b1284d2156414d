import type { Page } from '@playwright/test';
import { encodeQR } from 'qr';
import decodeQR from 'qr/decode.js';

/**
 * Lets the phone's camera see a QR code from now on. There are two on its back, in the order of an Android phone, and
 * only the main one can focus on the code.
 */
export async function showCode(page: Page, text: string): Promise<void> {
  await page.evaluate(
    (dots) => {
      const canvas = document.createElement('canvas');
      canvas.width = canvas.height = dots.length * 8;
      const paint = () => {
        const context = canvas.getContext('2d')!;
        context.fillStyle = '#ffffff';
        context.fillRect(0, 0, canvas.width, canvas.height);
        context.fillStyle = '#000000';
        dots.forEach((row, y) => row.forEach((dark, x) => dark && context.fillRect(x * 8, y * 8, 8, 8)));
      };
      const ids = ['camera2 2, facing back', 'camera2 1, facing front', 'camera2 0, facing back'];
      const cameras = ids.map((label) => ({ label, deviceId: label }) as MediaDeviceInfo);
      navigator.mediaDevices.enumerateDevices = async () => cameras;
      navigator.mediaDevices.getUserMedia = async (asked) => {
        const { deviceId } = asked!.video as MediaTrackConstraints;
        if (deviceId !== ids.at(-1)) return document.createElement('canvas').captureStream();
        const stream = canvas.captureStream(10);
        // The stream of a canvas has a new frame only when something is painted.
        setInterval(paint, 100);
        return stream;
      };
    },
    encodeQR(text, 'raw', { border: 4 }),
  );
}

/** Reads the QR code that the page shows, as a scanner at the door does if the phone is turned 15 degrees away from it. */
export async function readCode(page: Page): Promise<string> {
  const code = page.getByRole('img', { name: 'QR Code' });
  await code.evaluate(({ style }) => (style.transform = 'perspective(600px) rotateY(15deg)'));
  const picture = await code.screenshot();
  const seen = await page.evaluate(
    async (source) => {
      const image = Object.assign(new Image(), { src: source });
      await image.decode();
      const { width, height } = image;
      const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
      context.drawImage(image, 0, 0);
      const { data } = context.getImageData(0, 0, width, height);
      return { width, height, data };
    },
    `data:image/png;base64,${picture.toString('base64')}`,
  );
  return decodeQR(seen);
}
