import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import type { Digit } from '../../api/common';
import type { TicketQuestion, TicketRecord } from '../../api/tickets';
import { isGiven, same } from '../rules/codes';
import { momentText, utcDay } from '../rules/dates';
import { dayPassed, endsAfter, isCancelled, minutePassed, questionsOf } from '../rules/event-terms';
import { type PaymentMode, modeNames, offeredModes, proofMembers } from '../rules/payment';
import { ticketCodes, ticketPayments, ticketText } from '../rules/ticket-states';
import { ticketClasses } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { type Outcome, ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { settings } from '../settings';
import { QrCode } from '../shared/check-in/qr-code';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { EligiblePeople } from '../shared/events/eligible-people';
import { EventFacts } from '../shared/events/event-facts';
import { EventLinks } from '../shared/events/event-links';
import { TicketAmount } from '../shared/events/ticket-amount';
import { TicketChoice } from '../shared/events/ticket-choice';
import { TicketTable } from '../shared/events/ticket-table';
import { type Feedback, type FeedbackWords, RatingCard } from '../shared/feedback/rating-card';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Actions } from '../shared/page/actions';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { MapLink } from '../shared/places/map-link';
import { AskReason } from '../shared/sending/ask-reason';
import { Turns } from '../shared/sending/turns';
import { PayEvent } from './pay-event';

/** Bank transfers are told apart by their ways. */
const paidBy: Record<PaymentMode, string> = {
  ...modeNames,
  imps: 'Bank Transfer(IMPS)',
  neft: 'Bank Transfer(NEFT)',
  cash: 'Cash',
};

const noReason = 'Please provide valid reason to cancel this Event';

/** The user's application to an event, from the first answer to the thanks for coming. */
@Component({
  selector: 'app-ordhistory-ticket-history',
  templateUrl: './ticket-history.html',
  styleUrl: './history.css',
  host: { class: 'view' },
  imports: [
    Actions,
    AnsweredQuestions,
    Contact,
    EligiblePeople,
    EventFacts,
    EventLinks,
    Fact,
    Header,
    IonButton,
    IonButtons,
    IonContent,
    ListNote,
    MapLink,
    Pictures,
    QrCode,
    RatingCard,
    TicketAmount,
    TicketChoice,
    TicketTable,
  ],
})
export class TicketHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);
  private readonly payment = inject(PayEvent);
  private readonly visit = inject(Visit);
  private readonly user = storedUser('vntuserData');
  protected readonly turns = new Turns();

  protected readonly list = new ListLoad(() => this.vntdetails());
  protected currDate = utcDay();
  private currDatechk = this.scrpt.newdate();
  // The ticket class that the user has chosen, and what was asked for it.
  protected prcclss = '';
  private pdprz: Digit = '';

  protected readonly feedbackWords: FeedbackWords = {
    noStar: 'Please select star for the Rating',
    tooLong: 'Rating text cannot be more than 300 characters',
    most: 300,
    submit: 'Submit',
  };

  protected readonly same = same;
  protected readonly moment = momentText;
  protected readonly classesOf = ticketClasses;

  constructor() {
    void this.list.load();
  }

  protected pictures(event: TicketRecord): string[] {
    return posterPictures(this.scrpt.vntpstr_imgs + event.vntid, event);
  }

  protected status(ticket: TicketRecord): string {
    return ticketText(ticket, this.currDatechk);
  }

  protected paidBy({ pymtmd }: TicketRecord): string {
    return paidBy[pymtmd as PaymentMode] ?? '';
  }

  protected hasQuestions(ticket: TicketRecord): boolean {
    return questionsOf(ticket).length > 0;
  }

  protected canCancel(ticket: TicketRecord): boolean {
    return (
      same(ticket.status, ticketCodes.approved) &&
      same(ticket.active, 1) &&
      !minutePassed(ticket.vntdt, ticket.startdt, this.currDatechk)
    );
  }

  /** Whether the organiser awaits a payment before the event. */
  private owes(ticket: TicketRecord): boolean {
    return (
      !isCancelled(ticket) &&
      same(ticket.status, ticketCodes.approved) &&
      same(ticket.vntpd, ticketPayments.unpaid) &&
      (same(ticket.pymntmd, 1) || same(ticket.pymntmd, 3))
    );
  }

  protected choosesClass(ticket: TicketRecord): boolean {
    return this.owes(ticket) && !!ticket.tcktnm2;
  }

  protected canPay(ticket: TicketRecord): boolean {
    return (
      this.owes(ticket) &&
      same(ticket.usractive, 1) &&
      offeredModes(ticket).length > 0 &&
      endsAfter(ticket.vntdt, ticket.enddt, this.currDatechk)
    );
  }

  protected isRated({ rating, ratetext }: TicketRecord): boolean {
    return isGiven(rating) || isGiven(ratetext);
  }

  /** The code opens the door until the end of the day, for whoever has paid or needn't yet. */
  protected showsCode(ticket: TicketRecord): boolean {
    const settled =
      same(ticket.vntpd, ticketPayments.paid) || same(ticket.pymntmd, 2) || same(ticket.pdvnt, 0);
    return settled && same(ticket.status, ticketCodes.approved) && !dayPassed(ticket.vntdt, this.currDatechk);
  }

  protected qrcode({ otp }: TicketRecord): string {
    return `${otp}${this.user?.vntcusid}`;
  }

  protected async vntcncl(ticket: TicketRecord): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const reason = await this.reason.ask({
      header: 'Event Cancel',
      message: noReason,
      empty: noReason,
      long: 'Please provide the valid reason with in 200 character..',
    });
    if (!reason) return;
    const cancellation = {
      id: ticket.vntpstrdataid,
      status: 5,
      reason,
      text: `${this.user?.cusname ?? ''} Cancelled this Event ${ticket.vntname}. Reason: ${reason}`.trim(),
      tempid1: settings.messageTemplates.cancelled,
      cusorgid: ticket.cusorgid,
      cusorgphn: ticket.vntcusphn,
    } as const;
    await this.send(
      () => this.authService.vntpostData(cancellation, 'vntcuscnl'),
      'You have Successfully Cancelled this Event Request',
    );
  }

  protected payamt(ticket: TicketRecord): Promise<void> {
    return this.turns.take(async () => {
      this.currDate = utcDay();
      const payment = await this.payment.ask(ticket, this.prcclss);
      if (!payment) return;
      this.pdprz = payment.price;
      const sent = {
        vntpstrdataid: ticket.vntpstrdataid,
        vntid: ticket.vntid,
        pdprz: payment.price,
        prcclss: this.prcclss,
        ...proofMembers(payment),
        paysts: 2,
      } as const;
      await this.send(() => this.authService.vntpostData(sent, 'pyaprv'), 'Successfully Sent Screenshot');
    });
  }

  protected readonly vntrating = (feedback: Feedback): Promise<void> => {
    const rating = { id: this.list.rows[0].vntpstrdataid, ...feedback };
    return this.send(() => this.authService.vntpostData(rating, 'vntfdbck'), 'Thanks for your Feedback');
  };

  private async send(post: () => Promise<Outcome>, thanks: string): Promise<void> {
    if (await this.scrpt.carryOut('Loading...', post, thanks)) await this.list.load();
  }

  private async vntdetails(): Promise<TicketRecord[]> {
    const question: TicketQuestion = {
      vntid: this.visit.parameters['vntid'] ?? null,
      otp: this.list.rows[0]?.otp ?? '',
      vntcusid: this.user?.vntcusid ?? '',
      vntcusphn: this.user?.cusphone ?? '',
      vntcusnm: this.user?.cusname ?? '',
      prcclss: this.prcclss,
      pdprz: this.pdprz,
    };
    const { vntHistoryData: ticket } = await this.authService.vntpostData(question, 'vntdetails');
    this.currDate = utcDay();
    this.currDatechk = this.scrpt.newdate();
    if (!ticket) throw new Error('The server has no such application');
    return [ticket];
  }
}
