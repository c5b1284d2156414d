/*
 * Shows the events that the signed-in event user has applied to. The list fetches the rows through
 * `vntstts`, and the template asks the small methods here for each row's lines of state, its stamp
 * and whether to show contact details. The time for the lines comes from the list, not from a
 * clock read in this component. Opening a card leads to the history of that event.
 */
import { Component, inject } from '@angular/core';
import type { TicketRow } from '../../api/tickets';
import { accountCodes, same } from '../rules/codes';
import { isCancelled } from '../rules/event-terms';
import { sumText } from '../rules/order-sums';
import { paymentCodes } from '../rules/payment';
import { ticketCodes, ticketLines } from '../rules/ticket-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { storedIdentity } from '../services/sign-in';
import { CardOpener } from '../shared/lists/card-opener';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { type Stamp, StampedCard } from '../shared/lists/stamped-card';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';

/** The events that the user has applied to, each with its state. */
@Component({
  selector: 'app-status-event-status',
  template: `
    <app-list-page title="Applied Events">
      <app-stamped-card *appRow="let row of list; by: 'vntid'" [stamp]="stamp(row)">
        <app-card-opener (open)="vnthistory(row)">ID : {{ row.vntid }}</app-card-opener>
        @if (isDeleted(row)) {
          <p>Organizer ID : {{ row.vntcusid }}</p>
          <p class="gone">Organizer Account seems to be Deleted.</p>
        } @else {
          <app-contact company [name]="row.vntname" [phones]="[row.vntcusphn]" />
        }
        <app-fact strong label="Status :">
          @for (line of lines(row); track line) {
            <div>{{ line }}</div>
          }
        </app-fact>
        @if (row.pdprz) {
          <p class="price">{{ sumText(row.pdprz, ' /-') }}</p>
        }
      </app-stamped-card>
      All the applied Event details is displayed in this page
    </app-list-page>
  `,
  styles: `
    app-contact {
      margin-top: 8px;
    }

    p {
      margin: 0 0 8px;
    }

    .price {
      margin: 0;
      font-weight: 600;
      text-align: end;
    }
  `,
  host: { class: 'view' },
  imports: [CardOpener, Contact, Fact, ListPage, ListRow, StampedCard],
})
export class EventStatus {
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  /**
   * The loader is wrapped in an arrow function, which keeps `this` and leaves the moment of the
   * call to the list.
   */
  protected readonly list = new ListLoad(() => this.vntstts());

  /**
   * A template reaches only members of its class, so the imported function is exposed as a field.
   */
  protected readonly sumText = sumText;

  constructor() {
    this.list.loadOnEntry();
  }

  /**
   * For a deleted account the template shows the organizer's ID and a notice in place of the name
   * and phone.
   */
  protected isDeleted({ usractive }: TicketRow): boolean {
    return same(usractive, accountCodes.deleted);
  }

  protected lines(row: TicketRow): string[] {
    return ticketLines(row, this.list.moment);
  }

  /**
   * Cancellation is tested first, so a ticket that was paid and then cancelled is stamped
   * 'cancelled', not 'paid'. Either sign is enough: the ticket's own status or the `active` code.
   * A ticket that is neither cancelled nor paid has no stamp.
   */
  protected stamp({ status, active, vntpd }: TicketRow): Stamp | undefined {
    if (same(status, ticketCodes.cancelled) || isCancelled({ active })) return 'cancelled';
    return same(vntpd, paymentCodes.paid) ? 'paid' : undefined;
  }

  protected vnthistory({ vntid }: TicketRow): void {
    this.pages.openOnline('/ordhistory', { vntid });
  }

  private async vntstts(): Promise<TicketRow[] | undefined> {
    const { id: vntcusid, phone: vntcusphn } = storedIdentity('eventUser');
    // `as const` keeps the blank fields as literal types; without it they would widen to `string`.
    const question = { vntcusid, vntcusphn, reqdt: '', vntcusmail: '', vntcusnm: '', nosts: '' } as const;
    // If the reply has no `vntstts`, undefined goes on to the list as it is.
    return (await this.authService.vntpostData(question, 'vntstts')).vntstts;
  }
}
