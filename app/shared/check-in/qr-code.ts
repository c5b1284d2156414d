import { Component, computed, input } from '@angular/core';
import { encodeQR } from 'qr';

/** A QR code. Pages show its text beside it, for people who can't scan it. */
@Component({
  selector: 'app-qr-code',
  template: `
    <svg role="img" aria-label="QR Code" [attr.viewBox]="'0 0 ' + size() + ' ' + size()">
      <path [attr.d]="path()" />
    </svg>
  `,
  styles: `
    svg {
      display: block;
      /* Fits between header and footer on a low screen: a scanner needs the whole code. */
      width: min(100%, 300px, 100dvh - 140px);
      margin: 0 auto;
      background: #ffffff;
      shape-rendering: crispEdges;
    }
  `,
})
export class QrCode {
  readonly text = input.required<string>();

  private readonly dots = computed(() => encodeQR(this.text(), 'raw', { ecc: 'low', border: 2 }));
  protected readonly size = computed(() => this.dots().length);
  protected readonly path = computed(() =>
    this.dots()
      .flatMap((row, y) => row.flatMap((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : [])))
      .join(''),
  );
}
