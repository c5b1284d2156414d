import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { CollegeEvent } from '../../api/college';
import type { InvitationAnswer, OfficersApi } from '../../api/officers';
import { same } from '../rules/codes';
import { eventCriteria } from '../rules/criteria';
import { endsAfter, takesApplications } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { Criteria } from '../shared/college/criteria';
import { EventOffer } from '../shared/college/event-offer';
import { type EventKind, eventSegments } from '../shared/college/kinds';
import { QuestionList } from '../shared/events/question-list';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { MailNotice } from '../shared/lists/mail-notice';
import { Refresher } from '../shared/lists/refresher';
import { Segments } from '../shared/lists/segments';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import { Confirm } from '../shared/sending/confirm';
import { Turns } from '../shared/sending/turns';
import { thanks } from './invitations';

/** This list has words of its own for the kinds of events. */
const words = {
  cltrls: 'cultrl',
  wrkshp: 'wrkshp',
  sprts: 'sprts',
  sympsm: 'sympsum',
} as const satisfies Record<EventKind, OfficersApi['plcevntreq']['sent']['ctg']>;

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
    Header,
    IonContent,
    ListNote,
    Pictures,
    QuestionList,
    Refresher,
    Segments,
  ],
})
export class OfficerInvitations {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly mail = inject(MailNotice);
  private readonly turns = new Turns();

  protected readonly kinds = [culturals, workshop, ...others];
  protected kind: EventKind = 'cltrls';
  protected readonly list = new ListLoad(async () =>
    (await this.plcevntreq())?.map((event) => this.row(event)),
  );
  private currentDate = this.scrpt.newdate();

  protected readonly doRefresh1 = () => this.list.refresh();

  constructor() {
    const visit = inject(Visit);
    visit.onEntry(() => {
      this.currentDate = this.scrpt.newdate();
      this.kind = 'cltrls';
      return this.list.load();
    });
    visit.onLeave(() => this.list.clear());
  }

  protected segmentChangedplc(kind: EventKind): void {
    this.list.change(() => (this.kind = kind));
  }

  protected isPaid({ pdvnt }: CollegeEvent): boolean {
    return same(pdvnt, 1);
  }

  protected isAhead({ vntdt, enddt }: CollegeEvent): boolean {
    return endsAfter(vntdt, enddt, this.currentDate);
  }

  protected plcdnyvnt(event: CollegeEvent): Promise<void> {
    const nothingMore = { ctg: '', vntdt: '', startdt: '', enddt: '' };
    return this.answer(event, 'Do you want to deny this request?', 'plcdnyvnt', nothingMore);
  }

  protected plcaccptvnt(event: CollegeEvent): Promise<void> {
    const { ctg, vntdt, startdt, enddt } = event;
    const shared = { ctg, vntdt, startdt, enddt };
    return this.answer(event, 'Do you want to Accept this Event?', 'plcaccptvnt', shared);
  }

  /** An event with what its card shows, worked out once. */
  private row(event: CollegeEvent) {
    const pictures = posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event);
    return { ...event, pictures, criteria: eventCriteria(event) };
  }

  private answer(
    { vntid, vntdt, enddt }: CollegeEvent,
    message: string,
    endpoint: 'plcdnyvnt' | 'plcaccptvnt',
    more: Pick<InvitationAnswer, 'ctg' | 'vntdt' | 'startdt' | 'enddt'>,
  ): Promise<void> {
    return this.turns.take(async (turn) => {
      if (!takesApplications(vntdt, enddt, this.scrpt.newdate())) {
        return this.scrpt.presentToast('Seems to be Event Time has Elapsed!!');
      }
      if (!(await this.confirm.ask({ header: 'Please Confirm', message }))) return;
      if (!this.networkonline.requireOnline()) return;
      const { plcmntfcrid, plcphn } = storedOfficer();
      const answer = { vntid, plcmntfcrid, plcphn, ...more };
      const post = () => turn.reply(this.authService.mgspostData(answer, endpoint));
      if (await this.scrpt.carryOut('Loading...', post, thanks)) await turn.reply(this.list.load());
    });
  }

  private async plcevntreq(): Promise<readonly CollegeEvent[] | undefined> {
    const { plcphn, plcmntfcrid } = storedOfficer();
    const question = { plcphn, ctg: words[this.kind], date: this.currentDate, plcmntfcrid };
    const { requestData, Mail } = await this.authService.mgspostData(question, 'plcevntreq');
    if (!requestData && Mail) void this.mail.show();
    return requestData;
  }
}
