/*
 * Shows the user's application to one event and lets the user pay for it, cancel it or rate it.
 * The record comes from vntdetails through a RecordLoad, and the checks for the template, the
 * payment and the errands all read that shared record. Paying, cancelling and rating go through
 * one Sender: post brings the change to the server, and done writes it into the loaded record in
 * place. Checks against the clock use the moment that the load keeps, while paying later is judged
 * by the day that vntdetails sets.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import type { TicketQuestion, TicketRecord } from '../../api/tickets';
import { accountCodes, same } from '../rules/codes';
import { momentText, utcDay } from '../rules/dates';
import { awaitsPayment, canPayLaterCheck, isUnpaid, opensDoor, paymentClosed } from '../rules/event-payments';
import {
  dayPassed,
  endsAfter,
  eventCodes,
  eventFacts,
  minutePassed,
  otherEvent,
  paidOrFree,
  questionsOf,
  registrationOpen,
} from '../rules/event-terms';
import { priceText } from '../rules/money';
import { type PaymentMode, modeNames, paymentCodes, paymentIs } from '../rules/payment';
import { joined, told } from '../rules/texts';
import { ticketCodes, ticketText } from '../rules/ticket-states';
import { ticketClasses } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity, storedUser } from '../services/sign-in';
import { settings } from '../settings';
import { EntryCode } from '../shared/check-in/entry-code';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { EligiblePeople } from '../shared/events/eligible-people';
import { EventFacts } from '../shared/events/event-facts';
import { EventLinks } from '../shared/events/event-links';
import { TicketChoice } from '../shared/events/ticket-choice';
import { TicketTable } from '../shared/events/ticket-table';
import { type Feedback, RatingCard } from '../shared/feedback/rating-card';
import { gone } from '../shared/lists/list-load';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Joined } from '../shared/page/joined.pipe';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { MapLink } from '../shared/places/map-link';
import type { Words } from '../shared/sending/errand';
import { OwnDetails } from '../shared/sending/own-details';
import { Sender } from '../shared/sending/sender';
import { EventPayment } from './event-payment';
import { AskCancellation, feedbackWords } from './own-application';

/** The payment modes in the words of this page, which name the kind of bank transfer. */
const paidBy: Record<PaymentMode, string> = {
  ...modeNames,
  imps: 'Bank Transfer(IMPS)',
  neft: 'Bank Transfer(NEFT)',
  cash: 'Cash',
};

/** The user's application to an event: its state, the payment, the code for check-in, and the feedback. */
@Component({
  selector: 'app-ordhistory-ticket-history',
  templateUrl: './ticket-history.html',
  host: { class: 'view' },
  imports: [
    Actions,
    AnsweredQuestions,
    Contact,
    EligiblePeople,
    EntryCode,
    EventFacts,
    EventLinks,
    Fact,
    Header,
    IonButton,
    IonButtons,
    IonContent,
    Joined,
    LoadNote,
    MapLink,
    Pictures,
    RatingCard,
    TicketChoice,
    TicketTable,
  ],
})
export class TicketHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly lifecycle = inject(PageLifecycle);
  protected readonly user = storedUser('eventUser');

  /**
   * The callback runs only after the fields are set up, so vntdetails may read payment although
   * that is declared further down.
   */
  protected readonly ticket = new RecordLoad(() => this.vntdetails());
  /**
   * Takes the load itself, so ticket has to be declared first: fields are set up in the order in
   * which they stand.
   */
  private readonly sender = new Sender(this.ticket);
  private readonly cancellation = inject(AskCancellation);
  /** The user's name, where the sign-in lacks it. */
  private readonly name = new OwnDetails(() => this.vntmlnmdtls());
  protected readonly payment = new EventPayment();

  protected readonly feedbackWords = { ...feedbackWords, submit: 'Submit' };

  /**
   * The template reaches only members of the class, so the imported helpers and code tables are
   * repeated here as fields.
   */
  protected readonly same = same;
  protected readonly paidOrFree = paidOrFree;
  protected readonly priceText = priceText;
  protected readonly codes = ticketCodes;
  protected readonly accounts = accountCodes;
  protected readonly moment = momentText;
  protected readonly classesOf = ticketClasses;

  constructor() {
    this.ticket.loadOnEntry();
    const { ticket, payment } = this;
    // Ties the payment to the record that was just loaded and hands it payamt as the way to pay.
    // The assertion counts on the record being set by the time this runs.
    ticket.onLoaded = () => payment.payOn(ticket, ticket.record!, () => this.payamt());
    // Asks before leaving only while a payment that was filled in could still be sent. Without a
    // record that can't be told, so the input counts as worth keeping; with a record that is no
    // longer payable, the user may leave unasked.
    inject(Leaving).askIf(() => payment.isFilled && (!ticket.record || this.isPayable(ticket.record)));
  }

  protected pictures(event: TicketRecord): string[] {
    // The event's id follows the base path directly, with no separator put between them.
    return posterPictures(this.scrpt.vntpstr_imgs + event.vntid, event);
  }

  protected status(ticket: TicketRecord): string {
    return ticketText(ticket, this.ticket.moment);
  }

  protected paidBy({ pymtmd }: TicketRecord): string {
    // A mode that the table lacks, or a missing one, gives an empty text instead of undefined. For
    // example, neft gives Bank Transfer(NEFT).
    return paidBy[pymtmd as PaymentMode] ?? '';
  }

  protected hasQuestions(ticket: TicketRecord): boolean {
    return questionsOf(ticket).length > 0;
  }

  protected canCancel(ticket: TicketRecord): boolean {
    // Goes by the start of the event, while isPayable goes by its end. During the event a payment
    // can therefore still be open when cancelling no longer is.
    return (
      same(ticket.status, ticketCodes.approved) &&
      same(ticket.active, eventCodes.open) &&
      !minutePassed(ticket.vntdt, ticket.startdt, this.ticket.moment)
    );
  }

  /**
   * True if the payment was refunded, for example because the screenshot was unreadable, and the user can still apply
   * again. That is the only way to pay again.
   */
  protected canApplyAgain(ticket: TicketRecord): boolean {
    const hasToPayAgain = paymentIs(ticket.vntpd, 'refunded') && !opensDoor(ticket);
    // Only the first entry of the check, whether it holds, matters here; its text is dropped. It
    // is judged by payment.today, so vntdetails must have set that day before.
    const [canPayLater] = canPayLaterCheck(ticket, this.payment.today);
    const canApply = canPayLater && registrationOpen(ticket, this.ticket.moment);
    return hasToPayAgain && canApply && this.canCancel(ticket);
  }

  /** Whether the organiser has approved and awaits a payment before the event. */
  private owes(ticket: TicketRecord): boolean {
    return same(ticket.status, ticketCodes.approved) && awaitsPayment(ticket);
  }

  protected isPayable(ticket: TicketRecord): boolean {
    const ahead = endsAfter(ticket.vntdt, ticket.enddt, this.ticket.moment);
    return this.owes(ticket) && same(ticket.usractive, accountCodes.active) && ahead;
  }

  protected isRated({ rating, ratetext }: TicketRecord): boolean {
    // One of the two is enough. A numeric rating of 0 and an empty text both count as not given.
    return !!rating || !!ratetext;
  }

  protected showsCode(ticket: TicketRecord): boolean {
    // Goes by the day and not by the minute, so that the code is still shown once the event has
    // begun, when canCancel is already false.
    const comes = same(ticket.status, ticketCodes.approved) && !dayPassed(ticket.vntdt, this.ticket.moment);
    return comes && opensDoor(ticket);
  }

  protected vntcncl(ticket: TicketRecord): void {
    void this.sender.send(async () => {
      const note = joined(['The organizer gets your reason by SMS.', this.moneyBack(ticket)], '\n\n');
      const reason = await this.cancellation.ask('Event', ticket.vntpstrdataid, note);
      // A missing or empty reason ends the errand here, before anything is sent.
      if (!reason) return undefined;
      return {
        post: () => this.cancel(ticket, reason),
        // Reads the record anew instead of using the ticket passed in, because a load may have put
        // another object in its place while the dialog was open. The change then lands in the
        // record that is shown.
        done: () => Object.assign(this.ticket.record!, { status: ticketCodes.cancelled, reason }),
        thanks: this.afterCancellation(ticket),
        // Undefined means that nothing stands in the way. The check uses the current record, so a
        // cancellation that was possible when the dialog opened can still be turned down here.
        why: () => (this.canCancel(this.ticket.record!) ? undefined : gone),
      };
    });
  }

  protected payamt(): Promise<boolean> {
    return this.sender.send(async () => {
      // Empty as long as the ticket can be paid, otherwise the text that tells why not. It is a
      // function, so each call judges the record as it is then.
      const why = () => (this.isPayable(this.ticket.record!) ? '' : paymentClosed(this.ticket.record!));
      const terms = () => ({ [otherEvent]: eventFacts(this.ticket.record!) });
      // Both arguments are functions, so the terms and the check are read from the record at the
      // time of the call. A payable ticket gives the pair true and an empty text, any other false
      // and the reason.
      const stands = await this.ticket.stands(terms, () => [[!why(), why()]]);
      // Read only after stands has finished, as the record may be another object by then.
      const ticket = this.ticket.record!;
      const payment = stands && (await this.payment.askFor(ticket));
      if (!payment) return undefined;
      const { vntpstrdataid, vntid, vntcusphn } = ticket;
      // The user's payment details are spread last, so they win over a field of the same name
      // before them.
      const sent = { vntpstrdataid, vntid, pdprz: this.payment.pdprz, ...payment };
      return {
        post: () => this.authService.vntpostData(sent, 'pyaprv'),
        done: () => Object.assign(this.ticket.record!, { vntpd: paymentCodes.sent }),
        long: true,
        thanks: this.payment.thanks('Successfully Sent Screenshot'),
        why,
        paidTo: payment.scrnsht && told`the organizer (${vntcusphn})`,
      };
    });
  }

  /**
   * An arrow function in a field keeps its this when it is handed on as a value.
   */
  protected readonly vntrating = (feedback: Feedback): Promise<unknown> =>
    this.sender.send(() => {
      // The id is meant for the server alone; done merges just the feedback into the record.
      const rating = { id: this.ticket.record!.vntpstrdataid, ...feedback };
      return {
        post: () => this.authService.vntpostData(rating, 'vntfdbck'),
        done: () => Object.assign(this.ticket.record!, feedback),
        thanks: 'Thanks for your Feedback',
      };
    });

  /**
   * A paid ticket gets a header with a message about the money, an unpaid one the bare header, so
   * that no empty message is shown.
   */
  private afterCancellation(ticket: TicketRecord): Words {
    const header = 'You have Successfully Cancelled this Event Request';
    const message = this.moneyBack(ticket);
    return message ? { header, message } : header;
  }

  /** Says whom to ask for the money if the ticket is cancelled; empty if the user hasn't paid. */
  private moneyBack({ vntpd, pymtmd, vntcusphn }: TicketRecord): string {
    // Without a payment mode, there was nothing to pay.
    if (isUnpaid(vntpd) || !pymtmd) return '';
    return told`You have paid already. To get your money back, please contact the organizer (${vntcusphn}).`;
  }

  private async cancel(ticket: TicketRecord, reason: string) {
    // The name is part of the text below, so it must be known before the post. It is asked for
    // only if the sign-in has none or an empty one.
    const name = this.user?.cusname || (await this.name.needed());
    const cancellation = {
      id: ticket.vntpstrdataid,
      status: ticketCodes.cancelled,
      reason,
      text: told`${name} Cancelled this Event ${ticket.vntname}. Reason: ${reason}`.trim(),
      tempid1: settings.messageTemplates.cancelled,
      cusorgid: ticket.cusorgid,
      cusorgphn: ticket.vntcusphn,
    } as const;
    return this.authService.vntpostData(cancellation, 'vntcuscnl');
  }

  /**
   * Supplies the name that cancel needs. The identity comes from storage, the name fields go out
   * empty, and an answer without cusData1 gives undefined.
   */
  private async vntmlnmdtls(): Promise<string | undefined> {
    const { id: vntcusid, phone: vntcusphn } = storedIdentity('eventUser');
    const question = { vntcusid, vntcusphn, vntcusnm: '', vntprsnnm: '', vntprsnml: '' };
    return (await this.authService.vntpostData(question, 'vntmlnmdtls')).cusData1?.cusname;
  }

  /**
   * The first load sends an empty otp, while a later one sends the otp of the record loaded
   * before. Price class and price come from the payment, so loading again asks with the current
   * choice. Without a stored user, the user's fields are empty texts.
   */
  private async vntdetails(): Promise<TicketRecord> {
    const question: TicketQuestion = {
      vntid: this.lifecycle.parameters.vntid ?? null,
      otp: this.ticket.record?.otp ?? '',
      vntcusid: this.user?.vntcusid ?? '',
      vntcusphn: this.user?.cusphone ?? '',
      vntcusnm: this.user?.cusname ?? '',
      prcclss: this.payment.prcclss,
      pdprz: this.payment.pdprz,
    };
    const { vntHistoryData: ticket } = await this.authService.vntpostData(question, 'vntdetails');
    // Set before the ticket is returned, so that whatever follows the load already finds the day
    // that belongs to it.
    this.payment.today = utcDay();
    // Failing here keeps an empty answer from becoming the record, which other methods read
    // without a check.
    if (!ticket) throw new Error('The server has no such application');
    return ticket;
  }
}
