/*
 * Lets a student answer invitations to college events, with a draft of answers and ticket class
 * kept for each event. Accepting runs from mgsaccptcultrl through InvitationList.send to
 * application, which checks the event, asks the student, takes the payment if needed and builds
 * the data to post. Declining needs only a confirmation. After each load, goOn looks for a payment
 * that was under way and leads it back into the same path, so a resumed payment passes the same
 * checks as a new one.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline, closeOutline } from 'ionicons/icons';
import type { CollegeEvent, EventKind } from '../../api/college';
import type { Answers } from '../../api/posts';
import type { EventAnswer } from '../../api/students';
import { TicketPayments, ticketQuestion } from '../cmmnpsts/ticket-payments';
import { passes } from '../rules/checks';
import { isGiven, same } from '../rules/codes';
import { utcDay } from '../rules/dates';
import { canPayLaterCheck } from '../rules/event-payments';
import {
  choosesClass,
  closedBecause,
  endsAfter,
  eventTerms,
  otherWays,
  questionsOf,
} from '../rules/event-terms';
import { proofMembers } from '../rules/payment';
import { joined } from '../rules/texts';
import { classChoices, ticketClasses, ticketPrice } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { CollegeEventCard } from '../shared/college/college-event-card';
import { Criteria } from '../shared/college/criteria';
import { eventSegments } from '../shared/college/kinds';
import { AnswerFields, noAnswers } from '../shared/events/answer-fields';
import { TicketChoice } from '../shared/events/ticket-choice';
import { gone } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Segments } from '../shared/lists/segments';
import { Confirm } from '../shared/sending/confirm';
import { KeptForm } from '../shared/sending/kept-form';
import { InvitationList } from './invitation-list';
import { type AnswerWays, agreedTerms, answerWays, blankAnswer, noticeText } from './invitations';

/** What a student fills in for an event before answering. */
interface Draft {
  answers: Answers;
  /**
   * Empty until the student chooses a class.
   */
  prcclss: string;
}

/**
 * Question numbers begin at 1, so number 2 reads ordinals[1], 'Second'.
 */
const ordinals = ['First', 'Second', 'Third', 'Fourth', 'Fifth'];

/** The college events that placement officers have sent a student, to apply to or to decline. */
@Component({
  selector: 'app-evntreqacpt-student-invitations',
  templateUrl: './student-invitations.html',
  host: { class: 'view' },
  imports: [
    CollegeEventCard,
    Criteria,
    IonButton,
    IonIcon,
    ListPage,
    ListRow,
    AnswerFields,
    Segments,
    TicketChoice,
  ],
})
export class StudentInvitations {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly payments = new TicketPayments();

  protected readonly kinds = eventSegments;
  protected readonly invitations = new InvitationList((kind) => this.eventrequest(kind), 'Event Status');
  /** The drafts by the event's id, not by its place in the list, which may change before the student answers. */
  private readonly drafts: Map<string, Draft>;
  /**
   * The day for which prices and terms are worked out. It is renewed with each load and each
   * application.
   */
  protected today = utcDay();

  protected readonly answerWays = answerWays;
  protected readonly closedBecause = closedBecause;
  protected readonly choosesClass = choosesClass;

  constructor() {
    addIcons({ checkmarkOutline, closeOutline });
    // The function reads this.drafts, so it can run only after this assignment. Its pairs are the
    // form in which a Map can be built again.
    this.drafts = new Map(inject(KeptForm).keep('drafts', () => [...this.drafts]));
    // Has to be set before the first load starts, or a payment under way would not be resumed
    // after it.
    this.invitations.list.onLoaded = () => {
      this.invitations.remind();
      void this.goOn();
    };
    this.invitations.list.loadFirstOnEntry();
  }

  protected segmentChanged(kind: EventKind): void {
    void this.invitations.list.change(kind);
  }

  /**
   * A new draft is stored at once, so later calls give the same object and what is typed into it
   * stays. The key is a string because a Map treats 17 and '17' as different.
   */
  protected draft({ vntid }: CollegeEvent): Draft {
    const key = String(vntid);
    const draft = this.drafts.get(key) ?? { answers: noAnswers(), prcclss: '' };
    this.drafts.set(key, draft);
    return draft;
  }

  protected isAhead({ vntdt, enddt }: CollegeEvent): boolean {
    return endsAfter(vntdt, enddt, this.invitations.list.moment);
  }

  /** Applies to an event. Depending on `way`, the student pays at the event, doesn't pay, or pays now. */
  protected async mgsaccptcultrl(shown: CollegeEvent, way: keyof AnswerWays): Promise<void> {
    const isIt = ({ vntid }: CollegeEvent) => same(vntid, shown.vntid);
    const { list } = this.invitations;
    // Looks the event up at each call, because the list may have been loaded again since the card
    // was shown.
    const now = () => list.rows.find(isIt);
    // Falls back to the event as shown if its row has gone, so the terms can still be worked out.
    const terms = () => eventTerms(now() ?? shown, this.draft(shown).prcclss, this.today, way === 'payNow');
    const isDone = await this.invitations.send(shown, async () => {
      const stands = await list.stands(terms, () => [[!!now(), gone]]);
      // The application is built from the present row, not from the event that was tapped.
      const event = stands && now();
      const application = event && (await this.application(event, way));
      return (
        application && {
          // InvitationList.send spreads these members last, so they would replace its own of the
          // same name.
          post: () => this.authService.mgspostData(application, 'mgsaccptvnt'),
          long: way === 'payNow',
          paidTo: application.scrnsht && `the college (${event.plcphn})`,
        }
      );
    });
    // After a failure or a cancelled question, the draft stays for another try.
    if (isDone) this.drafts.delete(String(shown.vntid));
  }

  protected mgsdnyvnt(event: CollegeEvent): void {
    // Apart from the student and the event, a refusal names only the category.
    const refusal = { ...this.blank(event), ctg: event.ctg };
    this.invitations.answer(event, 'Do you want to Deny this Event?', () =>
      this.authService.mgspostData(refusal, 'mgsdnyvnt'),
    );
  }

  /**
   * Gives the application to send, after the user has confirmed it and, for `payNow`, paid. Gives undefined if
   * something is missing, or the user cancels.
   */
  private async application(event: CollegeEvent, way: keyof AnswerWays): Promise<EventAnswer | undefined> {
    const paysNow = way === 'payNow';
    const { answers, prcclss } = this.draft(event);
    // The price depends on the day. A new day may have begun since the page loaded, so the card is updated, too.
    const today = (this.today = utcDay());
    const why = closedBecause(event, true);
    // Each pair holds a condition and the message for when it isn't met. Registration dates are
    // compared as text by their first ten characters: '2027-01-08' is still open on that day and
    // closed on the next. A missing date counts as closed unless prrgs is 'No'.
    const ready = passes(this.scrpt, () => [
      [!why, why],
      [answerWays(event)[way], otherWays],
      [this.invitations.takesAnswers(event), 'Event time has Elapsed'],
      [
        event.prrgs === 'No' || (event.prrdt ?? '').slice(0, 10) >= today,
        'Prior Registration is Closed for this Event!!',
      ],
      canPayLaterCheck(event, today),
      ...questionsOf(event).map(({ number, answer }): [boolean, string] => [
        !!answers[answer],
        `Please Answer ${ordinals[number - 1]} Question`,
      ]),
    ]);
    // Names a payment by kind, event and class, for example 'cltrls,17,tcktclss2'. goOn splits the
    // same text, so the order and the comma have to match there.
    const about = (choice: string) => [this.invitations.list.kind, event.vntid, choice].join();
    const isPaid = paysNow && this.payments.hasProof(about(prcclss));
    // Finds a proof for another class of this event, or for any of its classes if the student
    // doesn't pay now.
    const hasUnsentProof = !isPaid && this.payments.hasProof(...classChoices(event).map(about));
    // With two classes and none chosen, the price is open. With one class or none, there is
    // nothing to choose.
    const classKnown = !!prcclss || ticketClasses(event).length < 2;
    const pdprz = classKnown && same(event.pdvnt, 1) ? ticketPrice(event, prcclss, today) : '';
    const { header, message } = ticketQuestion(hasUnsentProof, paysNow && classKnown && !isGiven(pdprz));
    const question = {
      header,
      message: joined([message, agreedTerms(event, prcclss, today, paysNow)], '\n\n'),
    };
    // A resumed payment skips the question but not the checks. Undefined makes send stop without
    // posting.
    if (!ready || !(this.payments.goesOn || (await this.confirm.ask(question)))) return undefined;
    if (paysNow && !classKnown) {
      this.scrpt.presentToast('Please Select Ticket Class for this Event!!');
      return undefined;
    }
    // Checked before the payment begins, so that nobody starts to pay while offline.
    if (!this.networkonline.requireOnline()) return undefined;
    const payment = paysNow ? await this.payments.askForTicket(pdprz, event, about(prcclss)) : undefined;
    if (paysNow && !payment) return undefined;
    const vntcusnm = storedUser('student')?.mgsname ?? '';
    // Later members win: the answers replace the blank ones, and the amount of the payment takes
    // precedence over the calculated price.
    return {
      ...this.blank(event),
      ...answers,
      autoapprv: event.autoapprv,
      plcphn: event.plcphn,
      prcclss,
      pdprz: payment?.amt ?? pdprz,
      vntcusnm,
      text: noticeText(vntcusnm, event, way),
      ...(payment ? proofMembers(payment) : { paysts: '0' }),
    };
  }

  /**
   * Resumes a payment after the phone has dropped the page. If the event is in the list of another kind, that list is
   * loaded first, which calls this again.
   */
  private async goOn(): Promise<void> {
    const { paying } = this.payments;
    if (!paying) return;
    const { list } = this.invitations;
    // Only the first two parts are needed, as the class comes from the draft.
    const [kind, id] = paying.split(',') as [EventKind, string];
    await (kind === list.kind ? this.payments.goOn(list, () => this.payOn(id)) : list.change(kind));
  }

  private async payOn(id: string): Promise<void> {
    const { list } = this.invitations;
    // The index is needed to show the row. It is -1 if the event has left the list, and the
    // student is told so.
    const place = list.rows.findIndex(({ vntid }) => same(vntid, id));
    if (place < 0) return this.scrpt.presentToast(gone);
    list.showRow?.(place);
    const event = list.rows[place];
    if (await this.payments.stands(event)) await this.mgsaccptcultrl(event, 'payNow');
  }

  private blank(event: CollegeEvent): EventAnswer {
    // Without a stored student, both members are empty strings.
    const { mgsid = '', mgsphn = '' } = storedUser('student') ?? {};
    return blankAnswer(event, { mgsid, mgsphn });
  }

  private eventrequest(ctg: EventKind) {
    const stdphn = storedUser('student')?.mgsphn ?? '';
    // Renewed before the request, so the new cards are worked out for the current day.
    this.today = utcDay();
    return this.authService.mgspostData({ stdphn, ctg, date: this.scrpt.GetforDate() }, 'eventrequest');
  }
}
