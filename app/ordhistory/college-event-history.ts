import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { EventRecord } from '../../api/students';
import { isGiven, same } from '../rules/codes';
import { eventCriteria } from '../rules/criteria';
import { utcDay } from '../rules/dates';
import { applicationCodes, applicationLines, paymentCodes } from '../rules/event-applications';
import { endsAfter, isCancelled, minutePassed, questionsOf, seatPrice } from '../rules/event-terms';
import { offeredModes, proofMembers } from '../rules/payment';
import { ticketClasses } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { EntryCode } from '../shared/check-in/entry-code';
import { Criteria } from '../shared/college/criteria';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { EventFacts } from '../shared/events/event-facts';
import { EventLinks } from '../shared/events/event-links';
import { TicketAmount } from '../shared/events/ticket-amount';
import { TicketChoice } from '../shared/events/ticket-choice';
import { TicketTable } from '../shared/events/ticket-table';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Actions } from '../shared/page/actions';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { Picture } from '../shared/pictures/picture';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { Turns } from '../shared/sending/turns';
import { PayEvent } from './pay-event';

/** A student's application to a college event: how it stands, the payment, and the code for the door. */
@Component({
  selector: 'app-ordhistory-college-event-history',
  templateUrl: './college-event-history.html',
  styleUrl: './college-event-history.css',
  host: { class: 'view' },
  imports: [
    Actions,
    AnsweredQuestions,
    Contact,
    Criteria,
    EntryCode,
    EventFacts,
    EventLinks,
    Fact,
    Header,
    IonButton,
    IonContent,
    ListNote,
    Picture,
    Pictures,
    TicketAmount,
    TicketChoice,
    TicketTable,
  ],
})
export class CollegeEventHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly payment = inject(PayEvent);
  private readonly parameters = inject(Visit).parameters;
  private readonly turns = new Turns();

  protected readonly list = new ListLoad(() => this.stdvntsdetails());
  private currDate = this.scrpt.newdate();
  protected today = utcDay();
  /** The ticket class that is to be paid: the one of the application, until the student chooses another. */
  protected prcclss = '';

  protected readonly same = same;
  protected readonly criteria = eventCriteria;

  constructor() {
    void this.list.load();
  }

  protected pictures(event: EventRecord): string[] {
    return posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event);
  }

  protected screenshot({ vntid, mgsid }: EventRecord): string {
    return `${this.scrpt.stdvntdatapstr_imgs}${vntid}/${mgsid}.png`;
  }

  /** Several classes have their prices in the table. */
  protected seatPrice(event: EventRecord): string {
    return isGiven(event.stamt2) || isGiven(event.stamt21) ? '' : seatPrice(event);
  }

  protected asks(event: EventRecord): boolean {
    return !!questionsOf(event).length;
  }

  protected status(event: EventRecord): string[] {
    const { vntdt, startdt } = event;
    const over = this.isPast(event);
    const live = minutePassed(vntdt, startdt, this.currDate) && this.isAhead(event);
    return applicationLines(
      event,
      { ahead: !over, begun: over, over, live },
      'Organizer yet to Approve your request',
    );
  }

  /** Whether a ticket class is still to be chosen. */
  protected choosesClass(event: EventRecord): boolean {
    return this.owes(event) && ticketClasses(event).length > 1;
  }

  protected payable(): EventRecord | undefined {
    return this.list.rows.find(
      (event) =>
        this.owes(event) &&
        this.isAhead(event) &&
        (isGiven(event.stamt) || isGiven(event.stamt1)) &&
        offeredModes(event).length > 0,
    );
  }

  /** The code opens the door until the end of the day; who may still pay at the venue needs it there. */
  protected showsCode(event: EventRecord): boolean {
    const { status, vntpd, pymntmd, pdvnt } = event;
    const atVenue = same(pymntmd, 2) || (same(pymntmd, 3) && same(vntpd, paymentCodes.unpaid));
    const settled = same(vntpd, paymentCodes.paid) || same(pdvnt, 0) || atVenue;
    return same(status, applicationCodes.approved) && settled && !this.isPast(event);
  }

  protected payamt1(event: EventRecord): Promise<void> {
    return this.turns.take(async (turn) => {
      const { prcclss } = this;
      this.today = utcDay();
      const payment = await this.payment.ask(event, prcclss);
      if (!payment) return;
      const sent = {
        ...proofMembers(payment),
        prcclss,
        paysts: 2,
        stddataid: event.stddataid,
        ctg: this.parameters['ctgtbl'] ?? null,
        mgsid: event.mgsid,
        vntid: event.vntid,
        plcphn: event.plcphn,
      } as const;
      const post = () => turn.reply(this.authService.mgspostData(sent, 'pyaprv'));
      if (await this.scrpt.carryOut('Loading...', post, 'Successfully sent screenshot'))
        void this.list.load();
    });
  }

  /** Whether the organiser awaits a payment before the event. */
  private owes(event: EventRecord): boolean {
    return (
      !isCancelled(event) &&
      same(event.status, applicationCodes.approved) &&
      same(event.vntpd, paymentCodes.unpaid) &&
      (same(event.pymntmd, 1) || same(event.pymntmd, 3))
    );
  }

  private isAhead({ vntdt, enddt }: EventRecord): boolean {
    return endsAfter(vntdt, enddt, this.currDate);
  }

  /** Whether the event's day has gone by. */
  private isPast({ vntdt }: EventRecord): boolean {
    return minutePassed(vntdt, '23:59', this.currDate);
  }

  private async stdvntsdetails(): Promise<EventRecord[]> {
    const { cltrlid: vntid = null, phone: mgsphn = null, ctgtbl: ctg = null } = this.parameters;
    const { requestHistory } = await this.authService.mgspostData({ vntid, mgsphn, ctg }, 'stdvntshis');
    this.currDate = this.scrpt.newdate();
    this.today = utcDay();
    if (!requestHistory?.length) throw new Error('The server has no such application');
    this.prcclss ||= requestHistory[0].prcclss ?? '';
    return requestHistory;
  }
}
