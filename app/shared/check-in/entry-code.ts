import { Component, input } from '@angular/core';
import type { Digit } from '../../../api/common';
import { QrCode } from './qr-code';

/** What somebody shows at the door: the code and, for those who type it in, its digits. */
@Component({
  selector: 'app-entry-code',
  template: `
    <app-qr-code [text]="otp() + userid()" />
    <p>OTP : {{ otp() }}</p>
  `,
  styles: `
    p {
      margin: 12px 0 0;
      font-size: 1.125rem;
      font-weight: 600;
      text-align: center;
    }
  `,
  host: { class: 'card' },
  imports: [QrCode],
})
export class EntryCode {
  readonly otp = input.required<string>();
  readonly userid = input.required<Digit>();
}
