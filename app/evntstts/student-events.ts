/*
 * Shows a student the state of the college events of one kind, with a shorter card if the
 * placement account behind an event is deleted. The chosen segment sets the kind of the list, and
 * the kind selects the endpoint that the states are loaded from. For each card the event's times
 * are compared with the list's moment, and the outcome goes with the row into the rules that word
 * the status. Opening a card leads to its history, also for deleted accounts.
 */
import { Component, inject } from '@angular/core';
import type { EventKind } from '../../api/college';
import type { EventState } from '../../api/students';
import { accountCodes, same } from '../rules/codes';
import { applicationLines } from '../rules/event-applications';
import { endsAfter, minutePassed } from '../rules/event-terms';
import { collegeEvents } from '../rules/post-kinds';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { eventSegments } from '../shared/college/kinds';
import { CardOpener } from '../shared/lists/card-opener';
import { KindLoad } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { When } from '../shared/page/when';

/** The college events that a student was invited to or has applied to, each with its state. */
@Component({
  selector: 'app-evntstts-student-events',
  template: `
    <app-list-page title="Event Status">
      <app-segments [segments]="kinds" [chosen]="list.kind" (choose)="segmentStdnt($event)" />
      <section *appRow="let row of list; by: 'vntid'" class="card">
        @if (isDeleted(row)) {
          <app-card-opener (open)="stdvntshis(row)">{{ row.plcclgname }}</app-card-opener>
          <p class="gone">
            Placement offcials Account seems to be Deleted.{{
              row.deleted_on ? ': ' + scrpt.formatDate(row.deleted_on) : ''
            }}
          </p>
        } @else {
          <app-card-opener (open)="stdvntshis(row)">ID : {{ row.vntid }}</app-card-opener>
          <app-fact label="Interview On :">
            <app-when [day]="row.vntdt" [start]="row.startdt" [end]="row.enddt" />
          </app-fact>
          <app-fact strong label="Event Status :">
            @for (line of status(row); track line) {
              <div>{{ line }}</div>
            }
          </app-fact>
          <app-contact company [name]="row.plcclgname" [phones]="[row.plcphn]" />
        }
      </section>
      Latest Status of each Broadcast is displayed in this page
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
  imports: [CardOpener, Contact, Fact, ListPage, ListRow, Segments, When],
})
export class StudentEvents {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  protected readonly kinds = eventSegments;
  /**
   * Starts with 'wrkshp' whichever way the page was opened, unlike the officers' list. An
   * undefined result of states is passed on to the list as it is.
   */
  protected readonly list = new KindLoad('wrkshp', (kind: EventKind) => this.states(kind), 'Loading ...');

  constructor() {
    this.list.loadOnEntry();
  }

  protected segmentStdnt(kind: EventKind): void {
    this.list.change(kind);
  }

  protected isDeleted({ plcactive }: EventState): boolean {
    // Concerns the account in plcactive, not the student's own. If it holds, the template leaves
    // out times, status and contact, and shows the deletion date if there is one.
    return same(plcactive, accountCodes.deleted);
  }

  /**
   * Works out where the list's moment lies relative to the event. For an event from 10:00 to
   * 12:00, 09:00 gives ahead only, 11:00 gives begun and live, and 13:00 gives begun and over.
   */
  protected status(row: EventState): string[] {
    const { vntdt, startdt, enddt } = row;
    const begun = minutePassed(vntdt, startdt, this.list.moment);
    const over = minutePassed(vntdt, enddt, this.list.moment);
    // Live needs both a start that has passed and an end still to come; without begun, an event of
    // next week would count as live. It isn't written as the opposite of over, because the two
    // come from different rules.
    const live = begun && endsAfter(vntdt, enddt, this.list.moment);
    return applicationLines(
      row,
      { ahead: !begun, begun, over, live },
      'Organizer yet to Approve your Request',
    );
  }

  protected stdvntshis({ vntid, mgsphn, ctg, plcactive }: EventState): void {
    // The category comes from the row, not from the segment. This route is shared with the
    // officers' view, which passes the event's id as pstrid, so the keys can't be swapped between
    // the two.
    this.pages.openOnline('/ordhistory', { cltrlid: vntid, phone: mgsphn, ctgtbl: ctg, plcactive });
  }

  private async states(kind: EventKind): Promise<EventState[] | undefined> {
    // A missing stored student doesn't stop the request; the fallback is sent as the phone
    // instead.
    const mgsphn = storedUser('student')?.mgsphn ?? '';
    // The kind is expressed by the endpoint here, whereas the officers' request keeps one endpoint
    // and names the kind in ctg.
    const endpoint = collegeEvents[kind].states;
    const { requestStatus } = await this.authService.mgspostData({ mgsphn, ctg: '' }, endpoint);
    return requestStatus;
  }
}
