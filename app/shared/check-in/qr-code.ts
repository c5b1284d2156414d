import { Component, computed, input } from '@angular/core';
import { encodeQR } from 'qr';

/**
 * A QR code. Pages show its text beside it, for people who can't scan it. The code is no vector graphic, because some
 * browsers recolour those in their dark mode, and then the code is black on black.
 */
@Component({
  selector: 'app-qr-code',
  template: `<img alt="QR Code" [src]="picture()" />`,
  styles: `
    img {
      display: block;
      /* For browsers that don't know dvh */
      width: min(100%, 300px);
      /* Fits between header and footer on a low screen: a scanner needs the whole code. */
      width: min(100%, 300px, 100dvh - 140px);
      margin: 0 auto;
      image-rendering: pixelated;
    }
  `,
})
export class QrCode {
  readonly text = input.required<string>();

  // Version 1, the smallest size, has no mark by which a scanner corrects the angle.
  protected readonly picture = computed(() =>
    encodeQR(this.text(), 'data-url', { ecc: 'low', version: 2, border: 2 }),
  );
}
