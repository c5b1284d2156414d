/*
 * Takes the typed number from the shared form's `shopphone`, checks it and closes the filter with
 * `ctg` 1, which marks a search by phone. The button and the enter key run the same method. The
 * reply carries the form's whole record, so criteria chosen above this field go along.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonInput } from '@ionic/angular/ion-input';
import { hasOnlyDigits } from '../rules/typed';
import { typedMobile } from '../shared/fields/typed-text';
import { FilterForm } from './filter-form';

/** Looks for one shop or professional by its phone number, in place of any criteria. */
@Component({
  selector: 'app-phone-search',
  template: `
    <p class="note or">(OR)</p>
    <section class="card">
      <div class="field">
        <span class="label">Search with Phone No</span>
        <ion-input
          fill="outline"
          type="tel"
          enterkeyhint="search"
          placeholder="e.g 9876******"
          aria-label="Search with Phone No"
          [value]="form.fltr.shopphone"
          (ionInput)="form.fltr.shopphone = typedMobile($event.target)"
          (keydown.enter)="filterph()"
        />
      </div>
      <ion-button expand="block" fill="outline" class="main-button" (click)="filterph()">SEARCH</ion-button>
    </section>
  `,
  styles: '.or { text-align: center; }',
  imports: [IonButton, IonInput],
})
export class PhoneSearch {
  /** The user's own number. */
  readonly cusphone = input.required<string>();

  protected readonly form = inject(FilterForm);
  protected readonly typedMobile = typedMobile;

  protected filterph(): void {
    const { fltr } = this.form;
    const phone = fltr.shopphone;
    // An empty box gets its own message ahead of the tests of its content. "98765" holds the first
    // two checks and breaks the third, as its length is 5.
    const ready = this.form.passes([
      [!!phone, 'Search Box should NOT be Empty'],
      [hasOnlyDigits(phone), 'Please Check  Mobile Number'],
      [phone.length === 10, 'Mobile Number Should be in 10-Digit'],
      [phone !== String(this.cusphone()), "You Don't have Option to Request to Yourself"],
    ]);
    // The connection is asked for only once the number has passed.
    if (ready && this.form.online()) this.form.close({ ctg: 1, fltr });
  }
}
