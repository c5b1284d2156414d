import { Component, input, model, output, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import { addIcons } from 'ionicons';
import { callOutline } from 'ionicons/icons';
import { invalid } from './invalid';
import { typedMobile } from './typed-text';

/** The field for a mobile number of ten digits. Errors show below it once the user has left it. */
@Component({
  selector: 'app-phone-entry',
  template: `
    <div class="field" field="phone">
      <span class="label">{{ label() }}</span>
      <ion-input
        fill="outline"
        type="tel"
        enterkeyhint="send"
        autocomplete="tel-national"
        [attr.aria-label]="label()"
        [placeholder]="hint()"
        [value]="phone()"
        [class]="wrong() && invalid"
        [errorText]="wrong()"
        (ionInput)="phone.set(typedMobile($event.target))"
        (ionBlur)="touched.set(true)"
        (keydown.enter)="enter($event)"
      >
        @if (icon()) {
          <ion-icon slot="start" name="call-outline" aria-hidden="true" />
        }
      </ion-input>
    </div>
  `,
  imports: [IonIcon, IonInput],
})
export class PhoneEntry {
  readonly label = input.required<string>();
  readonly hint = input.required<string>();
  readonly icon = input(false);
  readonly lengthText = input('Mobile number should be 10 digits.');
  readonly phone = model.required<string>();
  /** Whether the user has been in the field and left it. */
  readonly touched = signal(false);
  /** Emits when the user presses Enter. */
  readonly entered = output();
  protected readonly invalid = invalid;
  protected readonly typedMobile = typedMobile;

  constructor() {
    addIcons({ callOutline });
  }

  hasSymbols(): boolean {
    return /\D/.test(this.phone());
  }

  protected enter(key: Event): void {
    // Otherwise, the same key press would also activate the element that gets the focus next.
    key.preventDefault();
    this.touched.set(true);
    this.entered.emit();
  }

  protected wrong(): string {
    if (!this.touched()) return '';
    const length = !!this.phone() && this.phone().length !== 10 && this.lengthText();
    const symbols = this.hasSymbols() && 'Special Symbols are NOT Allowed.';
    return [length, symbols].filter(Boolean).join('\n');
  }
}
