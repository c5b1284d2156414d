/*
 * Shows a placement officer the requests sent to companies, one kind at a time, and lets him edit
 * or cancel them. Choosing a segment makes the list load that kind through `requests`, which also
 * attaches the picture paths to each row. The rules for state and for what may be changed come
 * from the shared request functions, exposed here for the template. A cancellation runs through
 * the sender, which works on the same list.
 */
import { Component, inject } from '@angular/core';
import type { CompanyRequest, CompanyRequestKind } from '../../api/company-requests';
import { accountCodes, same } from '../rules/codes';
import { momentText } from '../rules/dates';
import { isCancelled } from '../rules/event-terms';
import { listed } from '../rules/listed';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { settings } from '../settings';
import { KindLoad, openedKind } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { StateLine } from '../shared/lists/state-line';
import { CardHead } from '../shared/page/card-head';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { Pictures } from '../shared/pictures/pictures';
import { MapLink } from '../shared/places/map-link';
import { AskReason } from '../shared/sending/ask-reason';
import { Sender, cancelsRow } from '../shared/sending/sender';
import { isChangeable, requestKinds, requestState } from './company-requests';

/** The requests that a placement officer has sent to companies, to change and to cancel. */
@Component({
  selector: 'app-status-officer-status',
  templateUrl: './officer-status.html',
  styleUrl: './officer-status.css',
  host: { class: 'view' },
  imports: [CardHead, Contact, Fact, Joined, ListPage, ListRow, MapLink, Pictures, Segments, StateLine],
})
export class OfficerStatus {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly reason = inject(AskReason);
  private readonly pages = inject(Pages);

  protected readonly kinds = requestKinds;
  /**
   * Starts with the kind that the page was opened with, or with 'crpiv' if there is none. The list
   * passes the chosen kind to the loader.
   */
  protected readonly list = new KindLoad(
    openedKind(this.kinds) ?? 'crpiv',
    (ctg: CompanyRequestKind) => this.requests(ctg),
    'Loading ...',
  );
  /**
   * Must stay below `list`: fields are initialised in order, and the sender takes the finished
   * list.
   */
  private readonly sender = new Sender(this.list);

  protected readonly isCancelled = isCancelled;
  protected readonly isChangeable = isChangeable;
  protected readonly requestState = requestState;
  protected readonly moment = momentText;

  constructor() {
    this.list.loadOnEntry();
  }

  protected onSegmentSelectedplc(kind: CompanyRequestKind): void {
    this.list.change(kind);
  }

  /**
   * Builds a path only for the pictures that the row marks as present. With `pclimg` and `pclimg2`
   * set and `pclimg1` empty, the result has two paths, ending in /pclimg.png and /pclimg2.png. The
   * file names are fixed, and only the folder depends on the request.
   */
  private pictures({ pclrqstid, pclimg, pclimg1, pclimg2 }: CompanyRequest): string[] {
    const folder = this.scrpt.pclrqst_imgs + pclrqstid;
    return [
      pclimg && `${folder}/pclimg.png`,
      pclimg1 && `${folder}/pclimg1.png`,
      pclimg2 && `${folder}/pclimg2.png`,
    ]
      .filter(Boolean)
      .map(freshPicture);
  }

  protected isDeleted({ crp_active }: CompanyRequest): boolean {
    return same(crp_active, accountCodes.deleted);
  }

  protected address({ active, address }: CompanyRequest): string | undefined {
    return same(active, accountCodes.deleted) ? undefined : address || undefined;
  }

  /**
   * The edit page receives the request's id under the name `vntid`.
   */
  protected plcEditvnt({ pclrqstid }: CompanyRequest): void {
    this.pages.open('/edit', { vntid: pclrqstid, reqctg: '1' });
  }

  /**
   * Asks for a reason, then hands the sender a description of the cancellation: what to post, the
   * texts to show, and how to find the row concerned.
   */
  protected plcDeletEvent(request: CompanyRequest): void {
    const { pclrqstid, ctgtxt } = request;
    void this.sender.send(async () => {
      const reason = await this.reason.ask({
        message: 'Please provide valid reason to cancel this Request',
        note: 'The SMS to the company names neither your college nor the date, so please write both.',
        empty: 'Please Fill the Valid Reson, It Should not be empty',
        about: pclrqstid,
      });
      // Without a reason the errand ends here, before a message is built or anything is posted.
      if (!reason) return undefined;
      const cancellation = {
        plcmntfcrid: storedOfficer().plcmntfcrid,
        pclrqstid,
        text: told`KeluApp - ${ctgtxt} Request is Cancelled. Reason: ${reason}`,
        tempid: settings.officerTemplates.requestCancelled,
      };
      // `post` is a function, so the request goes out only when the sender calls it. The row is
      // matched by its id and not by object identity, so a reloaded copy of the same request still
      // matches.
      return {
        post: () => this.authService.mgspostData(cancellation, 'crpvntdel'),
        loader: 'Event Deleting...',
        thanks: 'Event Deleted!',
        ...cancelsRow(this.list, (one) => one.pclrqstid === pclrqstid),
      };
    });
  }

  private async requests(ctg: CompanyRequestKind) {
    const { plcphn, plcmntfcrid } = storedOfficer();
    const question = { plcphn, ctg, plcmntfcrid };
    const { requestStatus } = await this.authService.mgspostData(question, 'plcreqstt');
    // The pictures are worked out once per load and kept on the row, so the template doesn't build
    // the paths again at each rendering.
    return listed(requestStatus).map((request) => ({ ...request, pictures: this.pictures(request) }));
  }
}
