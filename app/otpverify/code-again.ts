import { Component, inject } from '@angular/core';
import { OtpEntry } from '../shared/fields/otp-entry';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';

/** Above a form's Submit, once the server has refused a registration: the user can correct the code and go on. */
@Component({
  selector: 'app-code-again',
  template: `
    @if (records.refused) {
      <div class="card">
        <app-otp-entry
          [refused]="records.refused"
          [left]="code.lock.maxTime"
          [(code)]="records.otp"
          (resend)="code.sendotp()"
        />
      </div>
    }
  `,
  imports: [OtpEntry],
})
export class CodeAgain {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly code = inject(OneTimeCode);
}
