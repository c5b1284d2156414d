import { Component, booleanAttribute, computed, input, model } from '@angular/core';
import type { Ticketed } from '../../../api/posts';
import { ChoiceField } from '../fields/choice-field';
import { TicketAmount } from './ticket-amount';
import { ticketClasses } from '../../rules/tickets';

/** Which ticket class of an event the user wants, and what that costs. */
@Component({
  selector: 'app-ticket-choice',
  template: `
    @if (!settled()) {
      <app-choice-field
        field="class"
        label="Price Class"
        [choices]="classes()"
        [value]="prcclss()"
        (valueChange)="prcclss.set($event)"
      />
    }
    @if (prcclss()) {
      <p>
        Amount to be Paid:-
        <app-ticket-amount [post]="post()" [today]="today()" [prcclss]="prcclss()" />
      </p>
    }
  `,
  styles: `
    p {
      margin: 0;
      line-height: 1.5;
    }

    app-ticket-amount {
      font-weight: 600;
    }
  `,
  host: { class: 'card' },
  imports: [ChoiceField, TicketAmount],
})
export class TicketChoice {
  readonly post = input.required<Ticketed>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();
  /** "tcktclss1" to "tcktclss10"; empty until the user has chosen. */
  readonly prcclss = model.required<string>();
  /** Whether nothing is left to choose. */
  readonly settled = input(false, { transform: booleanAttribute });

  protected readonly classes = computed(() =>
    ticketClasses(this.post()).map(({ name: text, value }) => ({ text, value })),
  );
}
