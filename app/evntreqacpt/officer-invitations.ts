/*
 * Lists events of one kind at a time for the stored officer and sends the officer's decision about
 * each. The list calls plcevntreq to load a kind, then reminds the officer of an unconfirmed
 * e-mail address if that is why it is empty. Both answer methods only build the data:
 * InvitationList checks the time, asks for confirmation and then calls the function that posts.
 */
import { Component, inject } from '@angular/core';
import type { CollegeEvent, EventKind } from '../../api/college';
import { endsAfter, isCancelled } from '../rules/event-terms';
import { collegeEvents } from '../rules/post-kinds';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { Criteria } from '../shared/college/criteria';
import { EventOffer } from '../shared/college/event-offer';
import { eventSegments } from '../shared/college/kinds';
import { PaidOrFree } from '../shared/college/paid-or-free';
import { AnswerFields } from '../shared/events/answer-fields';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { Pictures } from '../shared/pictures/pictures';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import { InvitationList } from './invitation-list';

/**
 * Taken by position, so eventSegments has to begin with these two in this order. The officer sees
 * them swapped, and the others follow unchanged.
 */
const [workshop, culturals, ...others] = eventSegments;

/** The events that other colleges offer, for a placement officer to share with the students or to decline. */
@Component({
  selector: 'app-evntreqacpt-officer-invitations',
  templateUrl: './officer-invitations.html',
  styleUrl: '../shared/page/post.css',
  host: { class: 'view' },
  imports: [
    AnswerButtons,
    Contact,
    Criteria,
    EventOffer,
    Fact,
    Joined,
    ListPage,
    ListRow,
    PaidOrFree,
    Pictures,
    AnswerFields,
    Segments,
  ],
})
export class OfficerInvitations {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);

  protected readonly isCancelled = isCancelled;
  protected readonly kinds = [culturals, workshop, ...others];
  /**
   * InvitationList calls inject in its own fields, so it has to be created here or in the
   * constructor, not later in a method.
   */
  protected readonly invitations = new InvitationList(
    (kind) => this.plcevntreq(kind),
    'From Other College PO',
  );

  constructor() {
    // Set before loading starts, so that the first load also leads to the reminder.
    this.invitations.list.onLoaded = () => this.invitations.remind();
    this.invitations.list.loadFirstOnEntry();
  }

  protected segmentChangedplc(kind: EventKind): void {
    this.invitations.list.change(kind);
  }

  protected isAhead({ vntdt, enddt }: CollegeEvent): boolean {
    // Compares with the moment kept by the list. The check before an answer is sent takes the
    // current date instead.
    return endsAfter(vntdt, enddt, this.invitations.list.moment);
  }

  protected plcdnyvnt(event: CollegeEvent): void {
    // A refusal has the same members as an acceptance, but the category and the times stay empty.
    const refusal = { ...this.who(event), ctg: '', vntdt: '', startdt: '', enddt: '' };
    this.invitations.answer(event, 'Do you want to deny this request?', () =>
      this.authService.mgspostData(refusal, 'plcdnyvnt'),
    );
  }

  protected plcaccptvnt(event: CollegeEvent): void {
    const { ctg, vntdt, startdt, enddt } = event;
    const answer = { ...this.who(event), ctg, vntdt, startdt, enddt };
    this.invitations.answer(event, 'Do you want to Accept this Event?', () =>
      this.authService.mgspostData(answer, 'plcaccptvnt'),
    );
  }

  private who({ vntid }: CollegeEvent) {
    // Read anew for each answer, so the data names the officer who is stored at that time.
    const { plcmntfcrid, plcphn } = storedOfficer();
    return { vntid, plcmntfcrid, plcphn };
  }

  private plcevntreq(kind: EventKind) {
    const { plcphn, plcmntfcrid } = storedOfficer();
    // The server gets the code for invitations of this kind, not the kind itself.
    const ctg = collegeEvents[kind].invitations;
    const question = { plcphn, ctg, date: this.scrpt.newdate(), plcmntfcrid };
    return this.authService.mgspostData(question, 'plcevntreq');
  }
}
