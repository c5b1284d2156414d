/*
 * Lets the organiser choose between a paid and a free event, the approval and payment modes, and
 * the last days to pay and register. All choices are written into the parent's `terms` object in
 * place; the tick lines for approval and payment leave that to `switchPayment`. The modes appear
 * for a paid event only, and auto-approval decides which "Pay Before Event" line is offered. The
 * card with the dates needs `firstDay`, because that day is the upper limit of both date fields.
 */
import { Component, inject, input } from '@angular/core';
import type { NewTerms } from '../../../api/terms';
import { same } from '../../rules/codes';
import { localDay } from '../../rules/dates';
import { ScriptProvider } from '../../services/script.provider';
import { ChoiceField } from '../fields/choice-field';
import { DateField } from '../fields/date-field';
import { TickLine } from '../fields/tick-line';
import { asksPayDay, isPaidEvent, switchPayment } from './terms';

/**
 * The fields for whether an event is free, how participants are approved and pay, and until when they pay and register.
 * They fill the form's `terms`. Projected content: further lines about participants.
 */
@Component({
  selector: 'app-payment-fields',
  template: `
    @let terms = this.terms();
    @let paid = isPaidEvent(terms);
    <section class="card kinds">
      <app-tick-line [ticked]="paid" (toggled)="pdvnt()">Paid Event</app-tick-line>
      <app-tick-line [ticked]="!paid" (toggled)="pdvnt()">Free Event</app-tick-line>
    </section>

    <section class="card">
      <app-tick-line [ticked]="same(terms.autoapprv, 1)" (toggled)="switchPayment(terms, 'autoapprv')">
        Auto-Approve Request for Participants
      </app-tick-line>
      <ng-content />
      @if (paid) {
        <h2>Mode of Payment for Participants:</h2>
        <div field="pymntmd">
          @if (same(terms.autoapprv, 1)) {
            <app-tick-line [ticked]="same(terms.pymntmdnw, 1)" (toggled)="switchPayment(terms, 'pymntmdnw')">
              Pay Before Event
            </app-tick-line>
          } @else {
            <app-tick-line
              [ticked]="same(terms.pymntmdnwaap, 1)"
              (toggled)="switchPayment(terms, 'pymntmdnwaap')"
            >
              Pay Before Event<br />(After Approval)
            </app-tick-line>
          }
          <app-tick-line [ticked]="same(terms.pymntmdvnt, 1)" (toggled)="switchPayment(terms, 'pymntmdvnt')">
            Pay &#64; Event (On Spot)
          </app-tick-line>
        </div>
      }
    </section>

    @if (firstDay()) {
      <section class="card">
        @if (asksPayDay(terms)) {
          <app-date-field
            field="pydt"
            label="Pay on or before"
            hint="Select Date"
            [first]="today"
            [last]="firstDay()"
            [start]="firstDay()"
            [day]="terms.pydt ?? ''"
            (dayChange)="terms.pydt = $event"
          />
        }
        <app-choice-field
          field="prrgs"
          label="Prior Registration Must"
          [choices]="asksPayDay(terms) && terms.prrgs !== 'No' ? yes : yesOrNo"
          [value]="terms.prrgs ?? ''"
          (valueChange)="terms.prrgs = $event"
        />
        @if (terms.prrgs === 'Yes') {
          <app-date-field
            field="prrdt"
            label="Register on or before"
            hint="Select Date"
            [first]="today"
            [last]="firstDay()"
            [start]="firstDay()"
            [day]="terms.prrdt ?? ''"
            (dayChange)="terms.prrdt = $event"
          />
        }
      </section>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    h2 {
      margin: 12px 0 4px;
    }

    .kinds {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(8.5em, 1fr));
      gap: 0 24px;
    }
  `,
  imports: [ChoiceField, DateField, TickLine],
})
export class PaymentFields {
  /**
   * The parent's own object, not a copy: the template and `pdvnt` assign to its members, and the
   * signal doesn't notify when they do.
   */
  readonly terms = input.required<NewTerms>();
  /** The first day of the event; empty until it is chosen. */
  readonly firstDay = input.required<string>();

  /**
   * The lower limit of both date fields, read once when the component is created.
   */
  protected readonly today = localDay(inject(ScriptProvider).newdate());
  /**
   * The only choice while a pay day is asked, unless "No" is stored already. In that case the
   * longer list is shown, so the stored value still has an entry.
   */
  protected readonly yes = [{ text: 'Yes', value: 'Yes' }];
  /**
   * Built from `yes`, so it must be declared after it. The entry that reads "N/A" is stored as
   * "No", the value the template compares with.
   */
  protected readonly yesOrNo = [...this.yes, { text: 'N/A', value: 'No' }];

  protected readonly same = same;
  protected readonly isPaidEvent = isPaidEvent;
  protected readonly asksPayDay = asksPayDay;
  /**
   * Called from the template with the terms and the name of the member to switch, so the tick
   * lines hold no logic of their own.
   */
  protected readonly switchPayment = switchPayment;

  /**
   * Both the "Paid Event" and the "Free Event" line call this, so a tap on either one switches to
   * the other kind, even on the line that is ticked.
   */
  protected pdvnt(): void {
    // Only this flag is written here. The payment modes and days already in `terms` are left as
    // they are.
    this.terms().pdvnt = isPaidEvent(this.terms()) ? 0 : 1;
  }
}
