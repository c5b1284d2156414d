import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { TicketRow } from '../../api/tickets';
import { same } from '../rules/codes';
import { ticketCodes, ticketLines, ticketPayments } from '../rules/ticket-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity } from '../services/sign-in';
import { CardOpener } from '../shared/lists/card-opener';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Refresher } from '../shared/lists/refresher';
import { type Stamp, StampedCard } from '../shared/lists/stamped-card';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';

/** The events that the user has applied to, each with its state. */
@Component({
  selector: 'app-status-event-status',
  template: `
    <app-header title="Applied Events" />
    <ion-content class="paper">
      <app-refresher [refresh]="doRefresh" />
      @for (row of list.drawn; track row.vntid) {
        <app-stamped-card [stamp]="stamp(row)">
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
            <p class="price">₹ {{ row.pdprz }} /-</p>
          }
        </app-stamped-card>
      }
      <app-list-note [list]="list">All the applied Event details is displayed in this page</app-list-note>
    </ion-content>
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
  imports: [CardOpener, Contact, Fact, Header, IonContent, ListNote, Refresher, StampedCard],
})
export class EventStatus {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);

  protected readonly list = new ListLoad(() => this.vntstts());
  private currDate = this.scrpt.newdate();

  protected readonly doRefresh = () => this.list.refresh();

  constructor() {
    inject(Visit).onEntry(() => this.list.load());
  }

  protected isDeleted({ usractive }: TicketRow): boolean {
    return same(usractive, 3);
  }

  protected lines(row: TicketRow): string[] {
    return ticketLines(row, this.currDate);
  }

  protected stamp({ status, active, vntpd }: TicketRow): Stamp | undefined {
    if (same(status, ticketCodes.cancelled) || same(active, 2)) return 'cancelled';
    return same(vntpd, ticketPayments.paid) ? 'paid' : undefined;
  }

  protected vnthistory({ vntid }: TicketRow): void {
    if (this.networkonline.requireOnline()) void this.nav.navigateForward(['/ordhistory', { vntid }]);
  }

  private async vntstts(): Promise<TicketRow[] | undefined> {
    const { id: vntcusid, phone: vntcusphn } = storedIdentity('vntuserData');
    const question = { vntcusid, vntcusphn, reqdt: '', vntcusmail: '', vntcusnm: '', nosts: '' } as const;
    const { vntstts } = await this.authService.vntpostData(question, 'vntstts');
    this.currDate = this.scrpt.newdate();
    return vntstts;
  }
}
