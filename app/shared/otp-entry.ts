import { Component, input, model, output, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonInput } from '@ionic/angular/ion-input';

/** Where a user proves a phone number: who the code went to, the field for it, and the way to a new code. */
@Component({
  selector: 'app-otp-entry',
  template: `
    <p>A 6-Digit OTP (One Time Password) will be sent via SMS to {{ phone() }}</p>
    <button type="button" class="link" (click)="wrongNumber.emit()">
      Click here if the above mentioned Mobile Number is Wrong?
    </button>
    <div class="field code">
      <span class="label">Enter The Verify OTP</span>
      <ion-input
        aria-label="Enter The Verify OTP"
        fill="outline"
        type="tel"
        inputmode="numeric"
        autocomplete="one-time-code"
        [maxlength]="6"
        [placeholder]="placeholder()"
        [value]="code()"
        (ionInput)="code.set($event.detail.value ?? '')"
        (ionBlur)="touched.set(true)"
      />
      @if (touched()) {
        @if (!code()) {
          <p class="error">{{ requiredText() }}</p>
        } @else if (code().length < 6) {
          <p class="error">OTP number should be 6 digits.</p>
        }
        @if (!digits(code())) {
          <p class="error">Special symbols are NOT allowed.</p>
        }
      }
    </div>
    <ion-button fill="clear" [disabled]="left() !== 0" (click)="resend.emit()">
      Re-Send OTP
      @if (left()) {
        in {{ left() }}s
      }
    </ion-button>
  `,
  styles: `
    .code {
      margin: 20px 0 4px;
    }
  `,
  imports: [IonButton, IonInput],
  // The placeholder belongs to the field inside only.
  host: { '[attr.placeholder]': 'null' },
})
export class OtpEntry {
  readonly phone = input.required<string>();
  readonly placeholder = input('eg. xxxxxxxx');
  readonly requiredText = input('OTP number required');
  /** Seconds until a new code may be asked for. */
  readonly left = input.required<number>();
  readonly code = model.required<string>();
  /** Whether the user has been in the field and left it. */
  readonly touched = signal(false);
  readonly resend = output();
  readonly wrongNumber = output();

  protected digits(text: string): boolean {
    return /^\d*$/.test(text);
  }
}
