/*
 * Shows a student's applications, one kind of career at a time, with the interview and its state.
 * Choosing a segment makes the list load that kind through `mgsstdstt`, using the stored phone
 * number. The state of a row depends on its status code and on whether the interview has ended by
 * the list's moment. Opening a card leads to the history, unless the device is offline or the
 * company's account is deleted.
 */
import { Component, inject } from '@angular/core';
import type { CareerKind } from '../../api/college';
import type { CareerState } from '../../api/students';
import { careerStatus } from '../rules/careers';
import { accountCodes, same } from '../rules/codes';
import { minutePassed } from '../rules/event-terms';
import { Alerts } from '../services/alerts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedCategory } from '../services/sign-in';
import { careerSegments } from '../shared/college/kinds';
import { CardOpener } from '../shared/lists/card-opener';
import { KindLoad } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { StateLine } from '../shared/lists/state-line';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';

/** A student's applications to careers, each with its state. */
@Component({
  selector: 'app-status-student-status',
  template: `
    <app-list-page title="Status">
      <app-segments [segments]="kinds" [chosen]="list.kind" (choose)="segmentStdnt($event)" />
      <section *appRow="let row of list; by: 'pstrid'" class="card">
        @if (isDeleted(row)) {
          <app-card-opener (open)="stdstshis(row)">{{ row.crpname }}</app-card-opener>
          <p class="gone">
            Company Account seems to be Deleted
            {{ row.deleted_on ? scrpt.formatDate(row.deleted_on) : '' }}
          </p>
        } @else {
          <app-card-opener (open)="stdstshis(row)">ID : {{ row.pstrid }}</app-card-opener>
          <app-fact label="Interview Date :">{{ scrpt.formatDate(row.intrvwdt) }}</app-fact>
          <app-fact label="Interview Time :">{{ [row.startdt, row.enddt] | joined: ' - ' }}</app-fact>
          <app-fact label="Status :">
            @if (status(row); as state) {
              <app-state [state]="state" />
            }
          </app-fact>
          <app-contact company [name]="row.crpname" [phones]="[row.crpphone]" />
        }
      </section>
      Latest Status of each Request is displayed in this page
    </app-list-page>
  `,
  styles: `
    app-contact {
      margin-top: 8px;
    }

    .gone {
      margin: 0;
    }
  `,
  host: { class: 'view' },
  imports: [CardOpener, Contact, Fact, Joined, ListPage, ListRow, Segments, StateLine],
})
export class StudentStatus {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(Alerts);
  private readonly pages = inject(Pages);

  protected readonly kinds = careerSegments;
  /**
   * Opens on 'ntrnshp'. The list hands the current kind to the loader, so the loader needs no
   * field for it.
   */
  protected readonly list = new KindLoad('ntrnshp', (ctg: CareerKind) => this.mgsstdstt(ctg), 'Loading ...');

  constructor() {
    this.list.loadOnEntry();
  }

  protected segmentStdnt(kind: CareerKind): void {
    this.list.change(kind);
  }

  /**
   * Used twice: the template chooses the card's content by it, and `stdstshis` refuses to open the
   * history.
   */
  protected isDeleted({ active }: CareerState): boolean {
    return same(active, accountCodes.deleted);
  }

  /**
   * The end of the interview is the limit, not its start, so an interview in progress hasn't
   * passed yet.
   */
  protected status({ status, intrvwdt, enddt }: CareerState) {
    return careerStatus(status, minutePassed(intrvwdt, enddt, this.list.moment));
  }

  /**
   * Checks the connection first, then the account. Offline, neither the alert nor the history is
   * opened from here.
   */
  protected async stdstshis(row: CareerState): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    if (this.isDeleted(row)) {
      const message = 'Company profile seems to be deleted';
      // `void` drops the alert's result, so the method doesn't wait for the alert.
      return void this.alerts.show({ header: 'Profile Deleted', message, buttons: ['Ok'] });
    }
    // The history page gets the student's number under the name `phone`, together with the kind
    // from the row itself, not the one chosen in the list.
    const { pstrid, mgsphn: phone, ctg } = row;
    this.pages.open('/ordhistory', { pstrid, phone, ctg });
  }

  private async mgsstdstt(ctg: CareerKind): Promise<CareerState[] | undefined> {
    // If no category is stored, the empty object keeps the destructuring from throwing.
    const { mgsphn = '' } = storedCategory() ?? {};
    // A reply without `requestStatus` reaches the list as undefined.
    return (await this.authService.mgspostData({ mgsphn, ctg }, 'mgsstdstt')).requestStatus;
  }
}
