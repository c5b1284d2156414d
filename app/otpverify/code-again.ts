import { Component, inject } from '@angular/core';
import { OtpEntry } from '../shared/fields/otp-entry';
import { Registration } from './registration';

/**
 * The one-time password once more, in a form that the server has refused. The user can correct the code and submit
 * again.
 */
@Component({
  selector: 'app-code-again',
  template: `
    @if (registration.refused) {
      <div class="card">
        <app-otp-entry
          [refused]="registration.refused"
          [left]="registration.lock.maxTime"
          [(code)]="registration.otp"
          (resend)="registration.sendotp()"
        />
      </div>
    }
  `,
  imports: [OtpEntry],
})
export class CodeAgain {
  protected readonly registration = inject(Registration);
}
