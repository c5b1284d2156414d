/*
 * Lists the events of one kind at a time that were shared with the signed-in officer. The segments
 * choose the kind, KindLoad keeps it along with the rows, and vntshrstatus fetches the rows for
 * it. Each card works out its state from the row, and a tap on it opens the history of that event.
 */
import { Component, inject } from '@angular/core';
import type { EventKind } from '../../api/college';
import type { SharedEventState } from '../../api/officers';
import { sharedEventState } from '../rules/shared-posts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { eventSegments } from '../shared/college/kinds';
import { CardOpener } from '../shared/lists/card-opener';
import { KindLoad } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { StateLine } from '../shared/lists/state-line';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';

/** The events that other colleges have shared with a placement officer, each with the officer's answer. */
@Component({
  selector: 'app-status-two-shared-events',
  template: `
    <app-list-page title="Request Details">
      <app-segments [segments]="kinds" [chosen]="list.kind" (choose)="onSegmentSelected($event)" />
      <section *appRow="let event of list; by: 'vntid'" class="card">
        <app-card-opener (open)="stdvntshis(event)">ID : {{ event.vntid }}</app-card-opener>
        <app-fact label="Event On :">{{ scrpt.formatDate(event.vntdt) }}</app-fact>
        <app-fact label="Time :">{{ [event.startdt, event.enddt] | joined: ' - ' }}</app-fact>
        <app-fact label="Event Status :">
          @if (state(event); as answer) {
            <app-state [state]="answer" />
          }
        </app-fact>
        <app-contact company [name]="event.plcclgname" [phones]="[event.plcphn]" />
      </section>
      Latest Status of each Broadcast is displayed in this page
    </app-list-page>
  `,
  styles: `
    app-contact {
      margin-top: 8px;
    }
  `,
  host: { class: 'view' },
  imports: [CardOpener, Contact, Fact, Joined, ListPage, ListRow, Segments, StateLine],
})
export class SharedEvents {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  protected readonly kinds = eventSegments;
  /**
   * Starts with the kind "wrkshp". The arrow function keeps this bound to the component when
   * KindLoad calls it with the kind to fetch.
   */
  protected readonly list = new KindLoad('wrkshp', (ctg: EventKind) => this.vntshrstatus(ctg));

  constructor() {
    // Apart from a change of segment, nothing else in this class starts a load.
    this.list.loadOnEntry();
  }

  protected onSegmentSelected(kind: EventKind): void {
    this.list.change(kind);
  }

  /**
   * Judges the rows by the moment kept in the list, not by a clock read here, so all cards of a
   * list agree on what is past. If there is no state, the card shows the label alone.
   */
  protected state(event: SharedEventState) {
    return sharedEventState(event, this.list.moment);
  }

  /**
   * Takes the kind from the event itself and not from the chosen segment. The history page expects
   * it under the name ctgtbl.
   */
  protected stdvntshis({ vntid, ctg }: SharedEventState): void {
    this.pages.openOnline('/ordhistory', { vntid, ctgtbl: ctg });
  }

  /**
   * Reads the officer at each load, so a sign-in that changed since the last one is respected. The
   * result is undefined if the reply has no deliveryitemsData.
   */
  private async vntshrstatus(ctg: EventKind): Promise<readonly SharedEventState[] | undefined> {
    const { plcphn, plcmntfcrid } = storedOfficer();
    // Without as const, the type of clgid would widen from its literal to string.
    const question = { plcphn, plcmntfcrid, ctg, clgid: '' } as const;
    return (await this.authService.mgspostData(question, 'vntshrstatus')).deliveryitemsData;
  }
}
