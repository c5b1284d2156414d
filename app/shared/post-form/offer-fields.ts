/*
 * Edits the early-bird members of the parent's `terms` in place and lists the resulting price of
 * each ticket class. The tick line opens the rest of the form; the kind of offer then decides
 * between seat counts and a last date, and the kind of discount between a percentage and a price.
 * Changes to the discount pass through `discount`, which stores them and hands the terms to
 * `applyDiscount`. The list below reads the `totalvalue` members through `amounts` whenever the
 * template is checked.
 */
import { Component, inject, input } from '@angular/core';
import type { PostTerms } from '../../../api/terms';
import { isGiven, same } from '../../rules/codes';
import { localDay } from '../../rules/dates';
import { digits } from '../../rules/typed';
import { ScriptProvider } from '../../services/script.provider';
import { ChoiceField } from '../fields/choice-field';
import { CountField } from '../fields/count-field';
import { DateField } from '../fields/date-field';
import { TextField } from '../fields/text-field';
import { TickLine } from '../fields/tick-line';
import { applyDiscount, hasSeveralClasses, member, usedClasses } from './terms';

/**
 * The default labels. Their shape is also the type of the `words` input, so a form that passes its
 * own must give all four.
 */
const offerWords = {
  till: 'Offer valid Till',
  discount: 'Discount Type',
  percentage: 'Discount Percentage',
  price: 'Discount Price',
};

/**
 * The early-bird offer of a paid event, and what each ticket costs with it. It fills the form's `terms`; a form shows
 * it for paid events only.
 */
@Component({
  selector: 'app-offer-fields',
  template: `
    @let terms = this.terms();
    @let offered = same(terms.erlybrdffr, 1);
    <section class="card">
      <app-tick-line [ticked]="offered" (toggled)="erlybrdffr()">Early Bird Offer</app-tick-line>
      @if (offered) {
        <app-choice-field
          field="ffrtyp"
          label="Offer Type"
          [choices]="offers"
          [disabled]="fixed()"
          [(value)]="terms.ffrtyp"
        />
        @if (terms.ffrtyp === 'seat') {
          @for (number of usedClasses(terms); track number) {
            <app-count-field
              unit="Seat(s)."
              [attr.field]="member('erlybrdst', number)"
              [label]="
                hasSeveralClasses(terms) ? 'Offer valid Till Ticket Class(' + number + ')' : words().till
              "
              [limit]="4"
              [(count)]="terms[member('erlybrdst', number)]"
            />
          }
        }
        @if (terms.ffrtyp === 'date' && lastDay() !== '') {
          <app-date-field
            field="erlybrddt"
            hint="Select Date"
            [label]="words().till"
            [first]="today"
            [last]="lastDay()"
            [start]="today"
            [(day)]="terms.erlybrddt"
          />
        }
        <app-choice-field
          field="dscnttyp"
          [label]="words().discount"
          heading="Discount Type"
          [choices]="discounts"
          [disabled]="fixed()"
          [value]="terms.dscnttyp"
          (valueChange)="discount({ dscnttyp: $event })"
        />
        @if (terms.dscnttyp === 'prcntg') {
          <app-text-field
            field="dscntprcntg"
            type="tel"
            [label]="words().percentage"
            [limit]="2"
            [rule]="digits"
            [texts]="digitTexts"
            [text]="text(terms.dscntprcntg)"
            (textChange)="discount({ dscntprcntg: $event ?? '' })"
          />
        }
        @if (terms.dscnttyp === 'prz') {
          <app-text-field
            field="dscntprz"
            type="tel"
            [label]="words().price"
            [rule]="digits"
            [texts]="digitTexts"
            [text]="text(terms.dscntprz)"
            (textChange)="discount({ dscntprz: $event ?? '' })"
          />
        }
      }
    </section>

    @if (amounts(); as lines) {
      @if (lines.length) {
        <section class="card" role="status">
          @for (line of lines; track line.label) {
            <p>
              {{ line.label }} <strong>₹{{ line.amount }}/-</strong>
            </p>
          }
        </section>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    app-tick-line + * {
      margin-top: 10px;
    }

    p {
      display: flex;
      justify-content: space-between;
      gap: 16px;
      margin: 0;
      line-height: 1.4;
    }

    p + p {
      margin-top: 8px;
    }

    strong {
      white-space: nowrap;
    }
  `,
  imports: [ChoiceField, CountField, DateField, TextField, TickLine],
})
export class OfferFields {
  /**
   * The object is changed in place and the signal keeps the same reference, so a `computed` over
   * it would not notice an edit. That is why the values are read in the template and in plain
   * methods.
   */
  readonly terms = input.required<PostTerms>();
  /** The last day of the event, empty until it is chosen; absent where the form doesn't know it. */
  readonly lastDay = input<string>();
  /** True if the kinds of offer and discount can't be changed. */
  readonly fixed = input(false);
  /** Whether the amounts are shown in whole rupees. */
  readonly whole = input(false);
  /**
   * Passed words replace the defaults as a whole; the two are not merged.
   */
  readonly words = input(offerWords);

  /**
   * Read once, when the component is created. It is both the first day that can be picked and the
   * day the picker starts at.
   */
  protected readonly today = localDay(inject(ScriptProvider).newdate());
  /**
   * The values are what `terms.ffrtyp` stores, and the template compares against them: "seat"
   * shows a count for each used class, "date" a date field. The date field stays away while
   * `lastDay` is an empty string.
   */
  protected readonly offers = [
    { text: 'Offer By Seat', value: 'seat' },
    { text: 'Offer By Date', value: 'date' },
  ];
  /**
   * These values go to `terms.dscnttyp`. They must match the comparisons in the template and in
   * `amounts`, or no field for the discount appears.
   */
  protected readonly discounts = [
    { text: 'Discount By Percent(%)', value: 'prcntg' },
    { text: 'Discount By Price(₹)', value: 'prz' },
  ];
  protected readonly digits = digits;
  protected readonly digitTexts = { pattern: 'Special Symbols or Unwanted Spaces are NOT Allowed.' };

  /**
   * The helpers below are class members because a template can't reach the imports of its module.
   */
  protected readonly same = same;
  protected readonly hasSeveralClasses = hasSeveralClasses;
  protected readonly usedClasses = usedClasses;
  protected readonly member = member;

  protected erlybrdffr(): void {
    // Writes the flag only. What was typed for the offer stays in `terms`, so it shows again if
    // the offer is ticked once more.
    this.terms().erlybrdffr = same(this.terms().erlybrdffr, 1) ? 0 : 1;
  }

  /**
   * Turns null into an empty field instead of the word "null". A zero is kept: 0 becomes "0".
   */
  protected text(value: string | number | null): string {
    return String(value ?? '');
  }

  protected discount(change: Partial<PostTerms>): void {
    // `Object.assign` changes the terms themselves and returns them, so `applyDiscount` already
    // sees the new kind, percentage or price.
    applyDiscount(Object.assign(this.terms(), change));
  }

  /** What each ticket costs, once a discount is typed. */
  protected amounts(): { label: string; amount: number }[] {
    const terms = this.terms();
    // Any kind other than "prz" falls back to the percentage, also when no kind is chosen yet.
    const typed = terms.dscnttyp === 'prz' ? terms.dscntprz : terms.dscntprcntg;
    // An empty text, null and the number 0 all count as nothing typed and give no lines.
    if (!same(terms.erlybrdffr, 1) || !typed) return [];
    // A used class without a total is left out, so no line shows an amount that isn't there.
    const numbers = usedClasses(terms).filter((number) => isGiven(terms[member('totalvalue', number)]));
    return numbers.map((number) => {
      const amount = Number(terms[member('totalvalue', number)]);
      // Class 1 is numbered only if class 2 is listed too: [1] gives "Amount after discount:",
      // while [1, 2] gives "for Ticket Class(1)" and "for Ticket Class(2)". The template tracks
      // the lines by these labels, so they must differ.
      const which = number > 1 || numbers.includes(2) ? ` for Ticket Class(${number})` : '';
      // Whole rupees are cut off, not rounded: 149.75 shows as 149.
      return { label: `Amount after discount${which}:`, amount: this.whole() ? Math.trunc(amount) : amount };
    });
  }
}
