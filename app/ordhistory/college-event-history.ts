/*
 * Shows a student's application to a college event and lets the student pay for it and open the
 * code for check-in. `stdvntsdetails` loads the rows and prepares `payment`, which holds what the
 * student fills in. After a load the `onLoaded` hook hands `payment` the first row and a way to
 * start `payamt1`. `payable` picks the one row that can be paid; `payamt1` checks it, asks for the
 * payment and lets `sender` post it. What the page shows about time goes by the moment of the
 * list.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { EventRecord } from '../../api/students';
import { accountCodes, same } from '../rules/codes';
import { eventCriteria } from '../rules/criteria';
import { utcDay } from '../rules/dates';
import { applicationCodes, applicationLines } from '../rules/event-applications';
import { opensDoor, paymentClosed, awaitsPayment } from '../rules/event-payments';
import {
  dayPassed,
  endsAfter,
  eventFacts,
  minutePassed,
  otherEvent,
  paidOrFree,
  questionsOf,
  seatPrice,
} from '../rules/event-terms';
import { paymentCodes } from '../rules/payment';
import { isPriced } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { EntryCode } from '../shared/check-in/entry-code';
import { Criteria } from '../shared/college/criteria';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { EventFacts } from '../shared/events/event-facts';
import { EventLinks } from '../shared/events/event-links';
import { TicketChoice } from '../shared/events/ticket-choice';
import { TicketTable } from '../shared/events/ticket-table';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Actions } from '../shared/page/actions';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { When } from '../shared/page/when';
import { Picture } from '../shared/pictures/picture';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { Sender } from '../shared/sending/sender';
import { EventPayment } from './event-payment';

/** A student's application to a college event: its state, the payment, and the code for check-in. */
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
    TicketChoice,
    TicketTable,
    When,
  ],
})
export class CollegeEventHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly parameters = inject(PageLifecycle).parameters;

  protected readonly list = new ListLoad(() => this.stdvntsdetails());
  private readonly sender = new Sender(this.list);
  protected readonly payment = new EventPayment();

  protected readonly paidOrFree = paidOrFree;
  protected readonly criteria = eventCriteria;

  constructor() {
    // The hook is set before the load begins. It passes `payamt1` as a function, so `payment` can
    // start the sending itself.
    this.list.onLoaded = () => this.payment.payOn(this.list, this.list.rows[0], () => this.payamt1());
    this.list.loadOnEntry();
    // Leaving needs a question only if something was filled in and could still matter: either a
    // row can be paid, or the list is empty and can't tell.
    inject(Leaving).askIf(() => this.payment.isFilled && (this.list.isEmpty || !!this.payable()));
  }

  protected pictures(event: EventRecord): string[] {
    return posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event);
  }

  protected screenshot({ vntid, mgsid }: EventRecord): string {
    return `${this.scrpt.stdvntdatapstr_imgs}${vntid}/${mgsid}.png`;
  }

  /** The price of an event with one ticket class. The prices of several classes are in the table. */
  protected seatPrice(event: EventRecord): string {
    return event.stamt2 || event.stamt21 ? '' : seatPrice(event);
  }

  protected asks(event: EventRecord): boolean {
    return !!questionsOf(event).length;
  }

  protected status(event: EventRecord): string[] {
    const { vntdt, startdt } = event;
    const over = dayPassed(vntdt, this.list.moment);
    // True between start and end. For an event from 10:00 to 12:00 and a moment of 11:00, the
    // start has passed and the end is ahead, so it is live, while `over` is still false because
    // that goes by the day.
    const live = minutePassed(vntdt, startdt, this.list.moment) && this.isAhead(event);
    return applicationLines(
      event,
      { ahead: !over, begun: over, over, live },
      'Organizer yet to Approve your request',
    );
  }

  /** The application that awaits a payment. The list may also have an earlier one, which was cancelled. */
  protected payable(): EventRecord | undefined {
    // Takes the first row that is approved and awaits a payment, hasn't ended and has a price.
    // `undefined` means that nothing can be paid, which `payamt1` and the question on leaving both
    // rely on.
    return this.list.rows.find((event) => this.owes(event) && this.isAhead(event) && isPriced(event));
  }

  /** Says why the student can't pay; empty if he can. */
  protected why(event: EventRecord): string {
    // Only the list of events tells this, so it stands in the page's address.
    const isDeleted = same(this.parameters.plcactive, accountCodes.deleted);
    return isDeleted ? 'Placement offcials Account seems to be Deleted.' : this.payment.why(event);
  }

  protected showsCode(event: EventRecord): boolean {
    // Unlike `payable`, this goes by the day and not by the end time, so the code stays visible
    // until the day of the event is over.
    return this.isApproved(event) && opensDoor(event) && !dayPassed(event.vntdt, this.list.moment);
  }

  protected payamt1(): Promise<boolean> {
    return this.sender.send(async () => {
      // These are functions, not values, because the rows can change while the student is busy.
      // Each call looks at the current list, and `why` is also handed to `sender` below.
      const why = () => (this.payable() ? '' : paymentClosed(this.list.rows[0]));
      const terms = () => ({ [otherEvent]: eventFacts(this.list.rows[0]) });
      // Stops before any question about the payment if the list no longer bears out what the
      // student saw.
      if (!(await this.list.stands(terms, () => [[!why(), why()]]))) return undefined;
      // The `!` depends on the check above, which has just asked `payable` through `why`. Moved
      // above that check, this line could yield `undefined`.
      const event = this.payable()!;
      const payment = await this.payment.askFor(event);
      if (!payment) return undefined;
      const { stddataid, mgsid, vntid, plcphn } = event;
      // The fields of the application come after `payment`, so they win if both have the same key.
      const sent = { ...payment, stddataid, ctg: this.parameters.ctgtbl ?? null, mgsid, vntid, plcphn };
      return {
        post: () => this.authService.mgspostData(sent, 'pyaprv'),
        // Changes the row itself, so whatever reads it afterwards sees the payment as sent without
        // a new load.
        done: () => Object.assign(event, { vntpd: paymentCodes.sent }),
        long: true,
        thanks: this.payment.thanks('Successfully sent screenshot'),
        why,
        paidTo: payment.scrnsht && `the college (${plcphn})`,
      };
    });
  }

  private isApproved({ status }: EventRecord): boolean {
    return same(status, applicationCodes.approved);
  }

  /** Whether the organiser has approved and awaits a payment before the event. */
  private owes(event: EventRecord): boolean {
    // Leaves out the time. `payable` adds that test, while `stdvntsdetails` uses this alone to
    // find the row for the ticket class.
    return this.isApproved(event) && awaitsPayment(event);
  }

  private isAhead({ vntdt, enddt }: EventRecord): boolean {
    return endsAfter(vntdt, enddt, this.list.moment);
  }

  private async stdvntsdetails(): Promise<EventRecord[]> {
    const { cltrlid: vntid = null, phone: mgsphn = null, ctgtbl: ctg = null } = this.parameters;
    const { requestHistory } = await this.authService.mgspostData({ vntid, mgsphn, ctg }, 'stdvntshis');
    // Set before the check for an empty answer, so the day is renewed even if the load then fails.
    this.payment.today = utcDay();
    if (!requestHistory?.length) throw new Error('The server has no such application');
    // Preselects the ticket class that the student applied for.
    const owed = requestHistory.find((event) => this.owes(event)) ?? requestHistory[0];
    // `||=` fills in the class only if none is chosen yet, so a reload doesn't undo the student's
    // own choice. If no row awaits a payment, the first one supplies it; the check above ensures
    // that there is one.
    this.payment.prcclss ||= owed.prcclss ?? '';
    return requestHistory;
  }
}
