/*
 * Fetches the records of one shared event for the signed-in officer, and prepares what the
 * template shows of each: pictures, state and whether there are questions. `plcshrstatus` feeds
 * `list`, and the state is judged by the moment kept with that load. The rules and texts come from
 * shared functions, which are put into fields because a template reaches only members of its
 * class.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { SharedEventRecord } from '../../api/officers';
import { addressText } from '../rules/address';
import { eventCriteria } from '../rules/criteria';
import { momentText, utcDay } from '../rules/dates';
import { questionsOf } from '../rules/event-terms';
import { sharedEventState } from '../rules/shared-posts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { Criteria } from '../shared/college/criteria';
import { EventOffer } from '../shared/college/event-offer';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { StateLine } from '../shared/lists/state-line';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Joined } from '../shared/page/joined.pipe';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';

/** An event that another college has shared with a placement officer, and how the officer has answered. */
@Component({
  selector: 'app-ordhistory-shared-event',
  templateUrl: './shared-event.html',
  styles: `
    a {
      color: var(--ion-color-primary-shade);
    }
  `,
  host: { class: 'view' },
  imports: [
    AnsweredQuestions,
    Criteria,
    EventOffer,
    Fact,
    Header,
    IonContent,
    Joined,
    ListNote,
    Pictures,
    StateLine,
  ],
})
export class SharedEvent {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  /**
   * Read once on creation, and null if the page was opened without it. Every load asks for this
   * same event.
   */
  private readonly vntid = inject(PageLifecycle).parameters.vntid ?? null;

  protected readonly list = new ListLoad(() => this.plcshrstatus());
  /**
   * The day in UTC, fixed when the view is created: a page left open past midnight keeps the old
   * day until it is opened again.
   */
  protected readonly today = utcDay();

  protected readonly criteria = eventCriteria;
  protected readonly addressText = addressText;
  protected readonly moment = momentText;

  constructor() {
    this.list.loadOnEntry();
  }

  /**
   * The event's number is joined to the folder to make the start of each path. The filter drops
   * empty entries, so that no picture is drawn without a source.
   */
  protected pictures(event: SharedEventRecord): string[] {
    return posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event).filter(Boolean);
  }

  /**
   * Uses the moment of the load and not the clock, so the state doesn't change between two
   * renderings of the same list.
   */
  protected state(event: SharedEventRecord) {
    return sharedEventState(event, this.list.moment, 'Event Expired');
  }

  protected asks(event: SharedEventRecord): boolean {
    return !!questionsOf(event).length;
  }

  private async plcshrstatus(): Promise<readonly SharedEventRecord[] | undefined> {
    // Read at each load, not on creation, so a later load uses the officer stored by then. There
    // is no fallback: an officer must be signed in.
    const { plcmntfcrid, plcphn } = storedOfficer();
    // Only the officer's two members and `vntid` say what is wanted; the others go out empty. `as
    // const` keeps their type as the literal '' instead of any string.
    const question = {
      stctg: '',
      plcmntfcrid,
      plcphn,
      vntid: this.vntid,
      ctgpstr: '',
      stdplc: '',
      plcsntvntid: '',
      vntdt: '',
      vntnm: '',
      vntcusid: '',
      otp: '',
      pdvnt: '',
    } as const;
    const { requestHistory } = await this.authService.mgspostData(question, 'plcshrstatus');
    // Can be undefined, as the return type says; `ListLoad` gets it unchanged.
    return requestHistory;
  }
}
