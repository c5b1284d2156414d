/*
 * Edits a percentage as two texts, `percent` for the whole part and `decimal` for the rest, each
 * bound both ways to the parent. Input in the first part goes through `gotoNextField`, which may
 * fill both parts or move the focus on; input in the second goes through `takeDecimals`. Both
 * models take what `put` returns, not the raw text. Messages wait until the focus has left a part.
 */
import { Component, input, model, signal } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { digits, keeps, percentage } from '../../rules/typed';
import { invalid } from '../fields/invalid';
import { put, textIn } from '../fields/typed-text';

/** A percentage in two parts: after two digits the cursor goes on to the decimals. */
@Component({
  selector: 'app-percent-field',
  template: `
    <div class="field" (focusout)="left.set(true)">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <div class="parts">
        <ion-input
          fill="outline"
          type="tel"
          inputmode="numeric"
          [attr.aria-label]="label()"
          [class]="left() && !wholeFits() ? invalid : ''"
          [value]="percent()"
          (ionInput)="gotoNextField(next, $event.target)"
        />
        <span>.</span>
        <ion-input
          #next
          fill="outline"
          type="tel"
          inputmode="numeric"
          [attr.aria-label]="label() + ', decimals'"
          [class]="left() && !decimalsFit() ? invalid : ''"
          [value]="decimal()"
          (ionInput)="takeDecimals($event.target)"
        />
        <span>%</span>
      </div>
      @if (left() && !wholeFits()) {
        <p class="error">Only Numbers Allowed. Percentage value should be out of 100.</p>
        <p class="error">CGPA is NOT Accepted (i.e., out of 10 is NOT Accepted)</p>
      }
      @if (left() && !decimalsFit()) {
        <p class="error">Percentage should be a Number.</p>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .parts {
      display: grid;
      grid-template-columns: 1fr auto 1fr auto;
      align-items: center;
      gap: 8px;
    }
  `,
  imports: [IonInput],
})
export class PercentField {
  readonly label = input('Percentage');
  readonly percent = model.required<string>();
  readonly decimal = model.required<string>();

  /**
   * Set by the first `focusout` of either part, even when the focus only moves from one to the
   * other, and not reset afterwards.
   */
  protected readonly left = signal(false);
  protected readonly invalid = invalid;

  protected wholeFits(): boolean {
    return keeps(this.percent(), percentage);
  }

  protected decimalsFit(): boolean {
    return keeps(this.decimal(), digits);
  }

  /**
   * Removes a leading dot or comma. Users who type "82.5" in one go type the dot here, because the focus has moved
   * already.
   */
  protected takeDecimals(field: HTMLIonInputElement): void {
    // Only one leading sign goes: ".5" becomes "5".
    this.decimal.set(put(field, textIn(field).replace(/^[.,]/, ''), this.decimal(), 2));
  }

  /**
   * Typing "8" leaves the focus here; "82" moves it to the decimals.
   */
  protected gotoNextField(next: IonInput, field: HTMLIonInputElement): void {
    // For "82.55 %" the pattern yields "82" and "55". "7.5" and "100" don't match, because it
    // wants exactly two digits and then a separator, so such text goes to `put` whole.
    const text = textIn(field);
    // Pasted or dictated, both parts come at once.
    const parts = /^(\d\d)[.,](\d\d?) ?%?$/.exec(text.trim());
    if (parts) this.decimal.set(parts[2]);
    const whole = put(field, parts?.[1] ?? text, this.percent(), 2);
    // Must be compared before the model is set, or the lengths would be equal and the focus would
    // never move. Deleting a digit makes the text shorter, so the user can correct this part
    // without being sent on.
    const grown = whole.length > this.percent().length;
    this.percent.set(whole);
    if (grown && whole.length === 2) void next.setFocus();
  }
}
