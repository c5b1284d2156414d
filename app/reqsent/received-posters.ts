/*
 * Lists the posters sent to the signed-in officer, one career kind at a time. `list` starts with
 * the kind 'ntrnshp', and choosing a segment hands it another; its rows come from `plcntrrecpstr`,
 * which asks the server for that kind alone. The template works out each row's answer through
 * `state`, and opening a card leads to the history page of that poster.
 */
import { Component, inject } from '@angular/core';
import type { CareerKind } from '../../api/college';
import type { ReceivedPosterState } from '../../api/officers';
import { sharedPostState } from '../rules/shared-posts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { careerSegments } from '../shared/college/kinds';
import { CardOpener } from '../shared/lists/card-opener';
import { KindLoad } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { StateLine } from '../shared/lists/state-line';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';

/** The posters that companies have sent to a placement officer, each with the officer's answer. */
@Component({
  selector: 'app-reqsent-received-posters',
  template: `
    <app-list-page title="Request Details">
      <app-segments [segments]="kinds" [chosen]="list.kind" (choose)="onSegmentSelected($event)" />
      <section *appRow="let poster of list; by: 'pstrid'" class="card">
        <app-card-opener (open)="pclrechistory(poster)">Poster Id: {{ poster.pstrid }}</app-card-opener>
        <app-fact label="Interview On:">{{ scrpt.formatDate(poster.intrvwdt) }}</app-fact>
        <app-fact label="Interview Time :">{{ [poster.startdt, poster.enddt] | joined: '-' }}</app-fact>
        @if (state(poster); as answer) {
          <app-fact label="Status:"><app-state [state]="answer" /></app-fact>
        }
        <app-contact company [name]="poster.crpname" [phones]="[poster.crpphone]" />
      </section>
      Latest status received from Company is displayed in this page.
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
export class ReceivedPosters {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  /**
   * Copies the one segment whose label differs, so the shared `careerSegments` stays unchanged for
   * its other users. The value remains 'prtmjb', so choosing the segment still asks for the same
   * kind.
   */
  protected readonly kinds = careerSegments.map((segment) =>
    segment.value === 'prtmjb' ? { ...segment, label: 'Part time' } : segment,
  );
  /** The empty message keeps the loader away, so that the user can choose another kind while one is loading. */
  protected readonly list = new KindLoad('ntrnshp', (ctg: CareerKind) => this.plcntrrecpstr(ctg), '');

  constructor() {
    this.list.loadOnEntry();
  }

  protected onSegmentSelected(kind: CareerKind): void {
    this.list.change(kind);
  }

  /**
   * Compares with the moment that the list holds instead of reading the clock for each row, so the
   * rows are judged by one common time. If the result is falsy, the template leaves out the status
   * line.
   */
  protected state({ status, intrvwdt }: ReceivedPosterState) {
    return sharedPostState(status, intrvwdt, this.list.moment);
  }

  /**
   * The history page gets the poster's id under the name `plcrecid`, together with the `plcphn` of
   * the poster's own record, not the stored officer's.
   */
  protected pclrechistory({ pstrid, plcphn }: ReceivedPosterState): void {
    this.pages.openOnline('/ordhistory', { plcrecid: pstrid, phone: plcphn });
  }

  /**
   * Reads the stored officer at each load, and sends the chosen kind as `ctg`. The result is
   * undefined, not an empty list, if the answer has no `requestData`.
   */
  private async plcntrrecpstr(ctg: CareerKind): Promise<readonly ReceivedPosterState[] | undefined> {
    const { plcphn, plcnm, plcmntfcrid } = storedOfficer();
    const question = { plcphn, plcnm, plcmntfcrid, ctg };
    return (await this.authService.mgspostData(question, 'plcntrrecpstr')).requestData;
  }
}
