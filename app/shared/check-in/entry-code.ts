import { Component, booleanAttribute, input } from '@angular/core';
import type { Digit } from '../../../api/common';
import { QrCode } from './qr-code';

/** The code that the user shows for check-in: as a QR code, and as digits to type. A heading goes inside. */
@Component({
  selector: 'app-entry-code',
  template: `
    <ng-content />
    <app-qr-code [text]="'' + otp() + userid()" />
    @if (or()) {
      <p>(OR)</p>
    }
    <p class="otp">
      {{ label() }} <span translate="no">{{ otp() }}</span>
    </p>
  `,
  styles: `
    :host {
      text-align: center;
    }

    p {
      margin: 8px 0 0;
    }

    .otp {
      font-size: 1.1875rem;
      font-weight: 600;
      letter-spacing: 1px;
    }
  `,
  host: { class: 'card' },
  imports: [QrCode],
})
export class EntryCode {
  readonly otp = input.required<Digit>();
  readonly userid = input.required<Digit>();
  readonly label = input('OTP :');
  /** Shows "(OR)" between the QR code and the digits. */
  readonly or = input(false, { transform: booleanAttribute });
}
