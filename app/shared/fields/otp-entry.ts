import { Component, input, model, output, signal, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import { addIcons } from 'ionicons';
import { keyOutline } from 'ionicons/icons';
import { hasOnlyDigits } from '../../rules/typed';
import { invalid } from './invalid';
import { typedCode } from './typed-text';

/** The entry of a one-time password: the number that it was sent to, the field for it, and the button for a new one. */
@Component({
  selector: 'app-otp-entry',
  template: `
    @if (phone()) {
      <p>A 6-Digit OTP (One Time Password) will be sent via SMS to {{ phone() }}</p>
      <button type="button" class="link" (click)="wrongNumber.emit()">
        Click here if the above mentioned Mobile Number is Wrong?
      </button>
    }
    <div class="field code" field="code">
      <span class="label">Enter The Verify OTP</span>
      <ion-input
        aria-label="Enter The Verify OTP"
        fill="outline"
        type="tel"
        inputmode="numeric"
        autocomplete="one-time-code"
        [enterkeyhint]="phone() ? 'go' : 'done'"
        [placeholder]="hint()"
        [value]="code()"
        [class]="wrong() && invalid"
        [errorText]="wrong()"
        (ionInput)="code.set(typedCode($event.target, code(), 6))"
        (ionBlur)="touched.set(true)"
        (keydown.enter)="enter($event)"
      >
        <ion-icon slot="start" name="key-outline" aria-hidden="true" />
      </ion-input>
    </div>
    <ion-button class="again" fill="clear" [disabled]="left() !== 0" (click)="resend.emit()">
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

    .code:first-child {
      margin-top: 0;
    }

    .again {
      --padding-start: 0;
    }

    /* Ionic would fade a disabled button, but its countdown must stay readable. */
    .again.button-disabled {
      --color: var(--ink-soft);
      opacity: 1;
    }
  `,
  imports: [IonButton, IonIcon, IonInput],
})
export class OtpEntry {
  /** The number that the code is sent to. Without it, the sentence and the link about it are hidden. */
  readonly phone = input<string>();
  readonly hint = input('eg. xxxxxxxx');
  readonly requiredText = input('OTP number required');
  /** A code that the server has refused. */
  readonly refused = input('');
  /** Seconds until a new code may be asked for. */
  readonly left = input.required<number>();
  readonly code = model.required<string>();
  /** Whether the user has been in the field and left it. */
  readonly touched = signal(false);
  /** Emits when the user presses Enter. */
  readonly entered = output();
  readonly resend = output();
  readonly wrongNumber = output();

  private readonly field = viewChild.required(IonInput);
  protected readonly invalid = invalid;
  protected readonly typedCode = typedCode;

  constructor() {
    addIcons({ keyOutline });
  }

  /** Brings the field into view, once it is drawn. */
  async show(): Promise<void> {
    (await this.field().getInputElement()).scrollIntoView({ block: 'center', behavior: 'smooth' });
  }

  protected enter(key: Event): void {
    // Otherwise, the same key press would also activate the element that gets the focus next.
    key.preventDefault();
    this.touched.set(true);
    this.entered.emit();
  }

  protected wrong(): string {
    const code = this.code();
    if (code && code === this.refused()) return 'This OTP may be wrong, or it was used already.';
    if (!this.touched()) return '';
    const length = !code ? this.requiredText() : code.length < 6 && 'OTP number should be 6 digits.';
    const symbols = !hasOnlyDigits(code) && 'Special symbols are NOT allowed.';
    return [length, symbols].filter(Boolean).join('\n');
  }
}
