import { Injectable, inject } from '@angular/core';
import { Position } from './position';

/** What the phone must allow before the app can use it. Browsers hand over chosen files without a permission. */
@Injectable({ providedIn: 'root' })
export class Permissions {
  private readonly position = inject(Position);

  /** Asks for everything at once, so that no question interrupts the user later. */
  async request(): Promise<void> {
    await Promise.all([this.position.requestPermission(), requestCamera()]);
  }
}

async function requestCamera(): Promise<void> {
  try {
    const { state } = await navigator.permissions.query({ name: 'camera' });
    if (state !== 'prompt') return;
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
  } catch {
    // No camera, or none for this app: scanning will say so when it is asked for.
  }
}
