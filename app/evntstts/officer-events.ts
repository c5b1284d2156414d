/*
 * Shows a placement officer's events one kind at a time and lets the officer edit, cancel or share
 * them or open their applicants. Choosing a segment changes the kind of the list, which fetches
 * that kind and turns each event into a row with its pictures and criteria. The kind shown also
 * supplies the label, link type and applicant category for the actions, so an event passed to them
 * must belong to it. Editing and cancelling check the start time again when they are used, because
 * the list's moment may be older by then.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { EventKind } from '../../api/college';
import type { Broadcast } from '../../api/officers';
import { eventCriteria } from '../rules/criteria';
import { dayText } from '../rules/dates';
import { endsAfter, isCancelled, takesApplications } from '../rules/event-terms';
import { listed } from '../rules/listed';
import { collegeEvents } from '../rules/post-kinds';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { settings } from '../settings';
import { Criteria } from '../shared/college/criteria';
import { EventOffer } from '../shared/college/event-offer';
import { eventSegments } from '../shared/college/kinds';
import { AnswerFields } from '../shared/events/answer-fields';
import { KindLoad, openedKind } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { CardHead } from '../shared/page/card-head';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { SharePost, shareLink } from '../shared/page/share-post';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { AskReason } from '../shared/sending/ask-reason';
import { Sender, cancelsRow } from '../shared/sending/sender';

/** The events that a placement officer has sent to students: to change, cancel and share, and to see who applied. */
@Component({
  selector: 'app-evntstts-officer-events',
  templateUrl: './officer-events.html',
  host: { class: 'view' },
  imports: [
    CardHead,
    Criteria,
    EventOffer,
    Fact,
    IonButton,
    Joined,
    ListPage,
    ListRow,
    Pictures,
    AnswerFields,
    Segments,
  ],
})
export class OfficerEvents {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);
  private readonly reason = inject(AskReason);
  private readonly sharing = inject(SharePost);

  protected readonly kinds = eventSegments;
  /**
   * Starts with the kind that the page was opened for, or with 'wrkshp' if there is none. The
   * reply may lack its list, so it goes through listed before map is called on it.
   */
  protected readonly list = new KindLoad(openedKind(this.kinds) ?? 'wrkshp', async (ctg: EventKind) =>
    listed(await this.vntstatus(ctg)).map((event) => this.row(event)),
  );
  /**
   * Must stay below list: field initialisers run from top to bottom, and the sender takes the list
   * as it is at this point.
   */
  private readonly sender = new Sender(this.list);

  protected readonly count = Number;

  constructor() {
    this.list.loadOnEntry();
  }

  protected onSegmentSelected(kind: EventKind): void {
    this.list.change(kind);
  }

  /**
   * Judges by the list's moment, whereas isAhead asks the clock. A row can thus still count as
   * changeable here and be refused when the user acts on it.
   */
  protected isChangeable({ active, vntdt, startdt }: Broadcast): boolean {
    return !isCancelled({ active }) && endsAfter(vntdt, startdt, this.list.moment);
  }

  protected workshphistory({ vntid, vntdt, pdvnt, pymntmd }: Broadcast, stctg: '0' | '1'): void {
    // Name and applicant category come from the kind shown, not from the event. The page opened
    // here expects the event's id as pstrid.
    const { applicants: ctgpstr, label: vntnm } = collegeEvents[this.list.kind];
    const event = { pstrid: vntid, vntnm, vntdt, pdvnt, pymntmd };
    this.pages.openOnline('/ordhistory', { ...event, stctg, ctgpstr, stdplc: 'std' });
  }

  protected plcEditvnt(event: Broadcast): void {
    // isAhead also tells the user why nothing opens, so no message is needed here.
    if (!this.isAhead(event)) return;
    // The blood requests open the same route with bldid and reqctg '4'; the id key and the reqctg
    // code belong together.
    this.pages.open('/edit', { vntid: event.vntid, reqctg: '2' });
  }

  protected plcDeletEvent(event: Broadcast): void {
    const { vntid, jbid, vntdt } = event;
    const question = {
      message: 'Please provide valid reason to cancel this Event',
      note: `Guests for ${dayText(vntdt)} get your reason by SMS.`,
      empty: 'Please Enter valid reason!',
      about: vntid,
    };
    void this.sender.send(async () => {
      // The start time is checked when the sender runs this, not when the card was drawn. For an
      // event that is no longer ahead, && stops before the question, reason becomes false and the
      // next line ends the task without a post.
      const reason = this.isAhead(event) && (await this.reason.ask(question));
      if (!reason) return undefined;
      // The officer's id is read once the reason has been given. The organisers' cancellation has
      // the same endpoint name but goes through vntpostData, with other keys for the sender's id
      // and the template.
      const cancellation = {
        plcmntfcrid: storedOfficer().plcmntfcrid,
        vntid,
        text: told`KeluApp - ${jbid} Event is Cancelled. Reason: ${reason}`,
        tempid: settings.eventCancelledTemplate,
      };
      return {
        post: () => this.authService.mgspostData(cancellation, 'vntdel'),
        loader: 'Event Deleting...',
        thanks: 'Event Deleted!',
        ...cancelsRow(this.list, (one) => one.vntid === vntid),
      };
    });
  }

  protected share_post({ vntid, vntdt, startdt, enddt }: Broadcast): void {
    // The type in the link is taken from the kind shown, so that label and link in the shared text
    // agree.
    const { label, link: type } = collegeEvents[this.list.kind];
    const link = shareLink(type, { vntid });
    void this.sharing.share(
      told`Event Type : ${label},\nDate : ${this.scrpt.formatDate(vntdt)},\nTiming ${startdt} to ${enddt},\n` +
        `For more details please login to KeluApp,\n${link}`,
    );
  }

  /** An event that begins within the next minute can't be changed any more. */
  private isAhead({ vntdt, startdt }: Broadcast): boolean {
    // Uses the current time on purpose instead of the list's moment, which stays behind while the
    // page is open.
    const ahead = takesApplications(vntdt, startdt, this.scrpt.newdate());
    if (!ahead) this.scrpt.presentToast('Event has already Started or Expired!!');
    return ahead;
  }

  /** Adds the pictures and criteria of the event's card, so that they aren't computed at each change detection. */
  private row(event: Broadcast) {
    // Empty entries are dropped before freshPicture sees them, so three entries with one empty
    // give two pictures.
    const pictures = posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event)
      .filter(Boolean)
      .map(freshPicture);
    // The computed fields come after the event's own and would replace fields with the same names.
    return { ...event, pictures, criteria: eventCriteria(event) };
  }

  /**
   * Asks for one kind per call, with ctg naming it. The result is undefined if the reply has no
   * deliveryitemsData, which the list's loader allows for.
   */
  private async vntstatus(ctg: EventKind): Promise<readonly Broadcast[] | undefined> {
    const { plcphn, plcmntfcrid } = storedOfficer();
    const question = { plcphn, plcmntfcrid, ctg, clgid: '' } as const;
    const { deliveryitemsData } = await this.authService.mgspostData(question, 'vntstatus');
    return deliveryitemsData;
  }
}
