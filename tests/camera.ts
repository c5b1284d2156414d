import type { Page } from '@playwright/test';
import { encodeQR } from 'qr';

/** Lets the phone's camera see a QR code from now on. */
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
      navigator.mediaDevices.getUserMedia = async () => {
        const stream = canvas.captureStream(10);
        // The stream of a canvas has a new frame only when something is painted.
        setInterval(paint, 100);
        return stream;
      };
    },
    encodeQR(text, 'raw', { border: 4 }),
  );
}
