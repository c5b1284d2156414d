import { Component, inject } from '@angular/core';
import { OtpEntry } from '../shared/fields/otp-entry';
import { Registration } from './registration';

/** Above a form's Submit, once the server has refused a registration: the user can correct the code and go on. */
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
