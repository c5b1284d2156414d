import { Injectable } from '@angular/core';

/** Reads QR codes from the camera. */
@Injectable({ providedIn: 'root' })
export class Scanner {
  /**
   * Shows what the camera sees and gives the text of the first code in it. It fails where the user doesn't let the app
   * use the camera, and ends without a text when it is stopped.
   */
  async read(view: HTMLVideoElement, stopped: AbortSignal): Promise<string | undefined> {
    // Few users ever scan: the library for it is loaded by those who do.
    const { default: decode } = await import('qr/decode.js');
    const stream = await openCamera();
    // Only one, because iPhones refuse new canvases after some hundred.
    const canvas = document.createElement('canvas');
    try {
      view.srcObject = stream;
      await view.play();
      while (!stopped.aborted) {
        const text = textIn(view, canvas, decode);
        if (text) return text;
        await nextPicture();
      }
      return undefined;
    } finally {
      for (const track of stream.getTracks()) track.stop();
    }
  }
}

/**
 * Opens the main camera on the back. An Android phone with several gives another one, which may not focus on what is
 * near. The labels tell them apart ("camera2 0, facing back"), but only after the user has let the app use the camera.
 */
async function openCamera(): Promise<MediaStream> {
  const { mediaDevices } = navigator;
  const facingMode = 'environment';
  const stream = await mediaDevices.getUserMedia({ video: { facingMode } });
  const cameras = await mediaDevices.enumerateDevices();
  const onBack = cameras.filter(({ label }) => label.includes('facing back'));
  const [main] = onBack.sort((one, other) => one.label.localeCompare(other.label));
  const [track] = stream.getVideoTracks();
  if (!main || track.getSettings().deviceId === main.deviceId) return stream;
  // A phone opens one camera at a time.
  track.stop();
  return mediaDevices.getUserMedia({ video: { facingMode, deviceId: main.deviceId } });
}

/** A code fills much of the view, so a small picture of it is enough and read fast. */
const longestSide = 640;

function textIn(
  view: HTMLVideoElement,
  canvas: HTMLCanvasElement,
  decode: typeof import('qr/decode.js').default,
): string {
  const scale = Math.min(1, longestSide / Math.max(view.videoWidth, view.videoHeight));
  const width = Math.round(view.videoWidth * scale);
  const height = Math.round(view.videoHeight * scale);
  if (!width || !height) return '';
  Object.assign(canvas, { width, height });
  const picture = canvas.getContext('2d', { willReadFrequently: true })!;
  picture.drawImage(view, 0, 0, width, height);
  try {
    return decode(picture.getImageData(0, 0, width, height));
  } catch {
    // No code in this picture.
    return '';
  }
}

function nextPicture(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 100));
}
