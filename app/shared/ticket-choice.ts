/*
 * Offers the price classes of a post in a select and shows the amount as soon as one is chosen.
 * The choice lives in the two-way model prcclss, which the parent shares: the select displays it,
 * writes to it, and the amount is worked out from it. A new post changes the classes on offer,
 * while prcclss keeps its value until the select or the parent sets another.
 */
import { Component, computed, input, model } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { Ticketed } from '../../api/posts';
import { TicketAmount } from './ticket-amount';
import { ticketClasses } from './tickets';

/** Which ticket class of an event the user wants, and what that costs. */
@Component({
  selector: 'app-ticket-choice',
  template: `
    <div class="field">
      <ion-select
        label="Price Class"
        labelPlacement="stacked"
        fill="outline"
        [interfaceOptions]="{ header: 'Price Class' }"
        [value]="prcclss()"
        (ionChange)="prcclss.set($event.detail.value)"
      >
        @for (each of classes(); track each.value) {
          <ion-select-option [value]="each.value">{{ each.name }}</ion-select-option>
        }
      </ion-select>
    </div>
    @if (prcclss()) {
      <p>
        Amount to be Paid:-
        <app-ticket-amount [post]="post()" [today]="today()" [prcclss]="prcclss()" />
      </p>
    }
  `,
  styles: `
    .field {
      margin: 0;
    }

    p {
      margin: 14px 0 0;
      line-height: 1.5;
    }

    app-ticket-amount {
      font-weight: 600;
    }
  `,
  host: { class: 'card' },
  imports: [IonSelect, IonSelectOption, TicketAmount],
})
export class TicketChoice {
  readonly post = input.required<Ticketed>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();
  /** "tcktclss1" to "tcktclss10"; empty until the user has chosen. */
  readonly prcclss = model.required<string>();

  /**
   * Worked out again when the post input receives another object; a change inside the same object
   * goes unnoticed. The values must differ, because the template tracks the options by them.
   */
  protected readonly classes = computed(() => ticketClasses(this.post()));
}
