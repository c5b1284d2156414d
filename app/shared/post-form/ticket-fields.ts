/*
 * Shows the fields for seats and prices, and writes what is typed straight into the record that
 * the form passes in. The number of classes decides the layout: a free event has only its seats, a
 * single class has one price and its seats, and several classes get a card each plus a total. A
 * paid event without a chosen number of classes shows neither price nor seats yet. A typed price
 * takes a path of its own, because the discounted amount has to follow it.
 */
import { Component, computed, input } from '@angular/core';
import type { PostTerms } from '../../../api/terms';
import { digits } from '../../rules/typed';
import { ChoiceField } from '../fields/choice-field';
import { CountField } from '../fields/count-field';
import { TextField } from '../fields/text-field';
import {
  type ClassNumber,
  classNumbers,
  applyDiscount,
  hasSeveralClasses,
  isPaidEvent,
  member,
  usedClasses,
} from './terms';

/**
 * The seats of an event, and what they cost: one price, or up to ten ticket classes with a name, seats and a price
 * each. It fills the form's `terms`.
 */
@Component({
  selector: 'app-ticket-fields',
  template: `
    @let terms = this.terms();
    @let paid = isPaidEvent(terms);
    <section class="card">
      @if (paid) {
        <app-choice-field
          field="prcclss"
          label="Price Class"
          [choices]="classes()"
          [(value)]="terms.prcclss"
        />
      }
      @if (hasSeveralClasses(terms)) {
        <app-count-field
          field="ovrllnosts"
          label="Total Number of Tickets"
          [limit]="6"
          [(count)]="terms.ovrllnosts"
        />
      } @else {
        @if (usedClasses(terms).length) {
          <app-text-field
            field="stamt"
            label="Price Per Seat"
            type="tel"
            [limit]="5"
            [rule]="digits"
            [texts]="digitTexts"
            [text]="text(terms.stamt)"
            (textChange)="percentprz(1, $event)"
          />
        }
        @if (!paid || usedClasses(terms).length) {
          <app-count-field field="nosts" label="Total No. of Seats" [limit]="6" [(count)]="terms.nosts" />
        }
      }
    </section>

    @if (hasSeveralClasses(terms)) {
      @for (number of usedClasses(terms); track number) {
        @let name = member('tcktnm', number);
        @let price = member('stamt', number);
        <section
          class="card"
          role="group"
          [attr.field]="name"
          [attr.aria-label]="'Ticket Class (' + number + ')'"
        >
          <h2>Ticket Class ({{ number }}):-</h2>
          <app-text-field
            label="Name of the Ticket"
            [capitals]="true"
            [text]="text(terms[name])"
            (textChange)="terms[name] = $event"
          />
          <div class="pair">
            <app-count-field
              label="Number of Tickets"
              [attr.field]="member('nosts', number)"
              [limit]="5"
              [(count)]="terms[member('nosts', number)]"
            />
            <app-text-field
              label="Price Per Seat"
              [attr.field]="price"
              type="tel"
              [limit]="5"
              [rule]="digits"
              [texts]="digitTexts"
              [text]="text(terms[price])"
              (textChange)="percentprz(number, $event)"
            />
          </div>
        </section>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* The first label is longer. The bottom margin is cancelled, because these fields are the last in the card. */
    .pair {
      grid-template-columns: 1.2fr 1fr;
      margin-bottom: -14px;
    }
  `,
  imports: [ChoiceField, CountField, TextField],
})
export class TicketFields {
  /**
   * Changed in place and never replaced here, so the form finds the new values in the same object
   * that it passed.
   */
  readonly terms = input.required<PostTerms>();
  /**
   * The lowest number of ticket classes to choose. A stored event can't get fewer, because people may hold their
   * tickets.
   */
  readonly least = input(1);

  /**
   * With `least` at 3, the choices are 3 to 10. It must be at least 1: with 0, the slice would
   * count from the end and leave only 10. The values are texts, which `usedClasses` turns into
   * numbers again.
   */
  protected readonly classes = computed(() =>
    classNumbers.slice(this.least() - 1).map((number) => ({ text: `${number}`, value: `${number}` })),
  );
  protected readonly digits = digits;
  protected readonly digitTexts = { pattern: 'Special Symbols or Unwanted Spaces are NOT Allowed.' };

  /**
   * A template reaches only members of its component, so the imported functions are repeated here.
   */
  protected readonly isPaidEvent = isPaidEvent;
  protected readonly hasSeveralClasses = hasSeveralClasses;
  protected readonly usedClasses = usedClasses;
  /**
   * Gives the key for a class, so that one card template serves all of them: `stamt` for class 1,
   * `stamt2` for class 2.
   */
  protected readonly member = member;

  /**
   * Stores the price first, because `applyDiscount` reads it from the record. Only this class is
   * calculated again: with 10 percent off, a price of 300 sets its amount to 270. Without a kind
   * of discount, or when the price is emptied, the old amount stays.
   */
  protected percentprz(number: ClassNumber, price: string | null): void {
    this.terms()[member('stamt', number)] = price;
    applyDiscount(this.terms(), [number]);
  }

  /**
   * The record may hold numbers or null where the text fields take a text. Null and undefined
   * become empty, but a price of 0 stays visible as "0".
   */
  protected text(value: string | number | null | undefined): string {
    return String(value ?? '');
  }
}
