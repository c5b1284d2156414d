/*
 * Lists the students of one event for its officer, who can decide about applications, settle
 * payments and check students in. The page's parameters, kept in `event`, choose the endpoint and
 * supply most of the question that loads the list. `guests` holds the people, the chosen group and
 * the moment by which `choice` and `isEventDay` judge the date. `decide` and `settle` hand
 * `guests.act` a question, a call to post, a test of the row and the fields to change. Check-in
 * runs through `door`, whose callbacks describe a student and whose `admit` posts the arrival.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Applicant } from '../../api/officers';
import { accountCodes, same } from '../rules/codes';
import { dayText } from '../rules/dates';
import { applicationCodes } from '../rules/event-applications';
import {
  type OpenDecision,
  canSettle,
  isUnpaid,
  openDecision,
  refundedTicket,
} from '../rules/event-payments';
import { dayPassed, isCancelled } from '../rules/event-terms';
import { paymentCodes, paymentIs, paysThere } from '../rules/payment';
import { collegeEvents, eventKinds } from '../rules/post-kinds';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { settings } from '../settings';
import type { Arrival, Door } from '../shared/check-in/check-in';
import { CheckInButtons } from '../shared/check-in/check-in-buttons';
import { GuestList } from '../shared/check-in/guest-list';
import { ListNote } from '../shared/lists/list-note';
import { Segments } from '../shared/lists/segments';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import type { Outcome } from '../shared/sending/errand';
import { ApplicantCard } from './applicant-card';
import { type Group, applicantGroups } from './applicants.rules';

/**
 * Shown for an unknown code and for a scanned code that is wrong. A wrong code that was typed gets
 * its own, shorter text.
 */
const wrongEvent =
  "Sorry this Participant's are NOT a part of this Event. Participant's would have visited Wrong Event. Please verify Once.";

/**
 * `door` takes the first entry whose code equals the student's status and shows its text as the
 * reason for refusal. `approved` has no entry on purpose of the lookup: it yields `undefined`, so
 * nothing bars an approved student.
 */
const bars: [code: number, why: string][] = [
  [applicationCodes.invited, 'This Participant has not applied for this Event.'],
  [applicationCodes.applied, 'Please approve this Participant first.'],
  [applicationCodes.withdrawn, 'This Participant cancelled this Event.'],
  [applicationCodes.denied, 'You denied this Participant.'],
  [applicationCodes.attended, "Participant's  presence to the Event is captured already."],
  [applicationCodes.cancelled, 'This Participant cancelled this Event.'],
];

/** The students who applied to an event of a placement officer, or who have yet to respond. */
@Component({
  selector: 'app-ordhistory-applicants',
  templateUrl: './applicants.html',
  host: { class: 'view' },
  imports: [AnswerButtons, ApplicantCard, CheckInButtons, Header, IonButton, IonContent, ListNote, Segments],
})
export class Applicants {
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  private readonly event = inject(PageLifecycle).parameters;
  /**
   * Picks the name from the known endpoints instead of using the parameter directly. A parameter
   * that matches none gives `undefined`, and `stdphnpstr` then returns an empty list without a
   * call to the server.
   */
  private readonly endpoint = eventKinds
    .map((kind) => collegeEvents[kind].applicants)
    .find((name) => name === this.event.ctgpstr);
  /**
   * Page parameters are strings, hence the comparison with '1'. This has to be set before
   * `guests`, which passes it to `applicantGroups` at once; if it is false, the group 'pdsts' is
   * left out.
   */
  private readonly paid = this.event.pdvnt === '1';
  /**
   * Both parameters must match. Otherwise the title reads "Yet to Respond" and `isEventDay` stays
   * false, so there is no check-in.
   */
  protected readonly applied = this.event.stctg === '1' && this.event.stdplc === 'std';
  protected readonly title = `List Of Students - ${this.applied ? 'Applied' : 'Yet to Respond'}`;

  protected readonly guests = new GuestList<Applicant, Group>(
    (unneeded) => this.stdphnpstr(unneeded),
    applicantGroups(this.paid),
  );
  private readonly door: Door<Applicant> = {
    phone: ({ mgsphn }) => mgsphn,
    id: ({ mgsid }) => mgsid,
    isIn: ({ status }) => same(status, applicationCodes.attended),
    bars: ({ status }) => bars.find(([code]) => same(status, code))?.[1],
    question: (student) => {
      const { mgsname, mgsemail, vntpd } = student;
      const owes = this.owes(student);
      // The note about a refund appears only if nothing is owed, so the officer never sees it
      // together with the 'PAID' button.
      const refunded = !owes && paymentIs(vntpd, 'refunded') ? [refundedTicket] : [];
      return {
        lines: [told`Name : ${mgsname}`, told`Email : ${mgsemail || 'N/A'}`, ...refunded],
        button: owes ? 'PAID' : 'OK',
        owes,
      };
    },
    admit: (arrival) => this.stdttnsts(arrival),
    words: {
      typed: 'Please Enter the Student Phone Number and  OTP.',
      unknownNumber: 'Entered Phone Number is NOT a part of this Event',
      unknownCode: wrongEvent,
      admitted: "Participant's presence to the Event is captured",
      wrongCode: { typed: 'Please Enter the Valid OTP', scanned: wrongEvent },
    },
  };

  constructor() {
    this.guests.loadOnEntry();
  }

  /** True on the day of an event that takes place: the page shows the buttons for check-in. */
  protected get isEventDay(): boolean {
    // Both dates are reduced to the text of their day, so the time of day plays no part. The
    // cancellation is read from the loaded people, and a single cancelled row is enough to hide
    // the buttons.
    const isToday = dayText(this.guests.moment) === dayText(this.event.vntdt ?? '');
    return this.applied && isToday && !this.guests.people.some(isCancelled);
  }

  protected vntsegmentChanged(group: Group): void {
    this.guests.choose(group);
  }

  /** What the officer can decide about a student, if anything. */
  protected choice({ usractive, status, vntpd, active }: Applicant): OpenDecision {
    // Nothing can be decided about a deleted account or once the day of the event has passed. This
    // comes first because it overrides the refund in the group 'pdsts' as well.
    if (same(usractive, accountCodes.deleted) || dayPassed(this.event.vntdt ?? '', this.guests.moment))
      return '';
    // Covers both ways to cancel: `active` comes with the row and is read by `isCancelled`, while
    // the status tells that the student withdrew after the approval.
    const cancelled = isCancelled({ active }) || same(status, applicationCodes.cancelled);
    // If the event or the student cancels after a payment was confirmed, it can still be refunded.
    if (this.guests.group === 'pdsts') return cancelled && paymentIs(vntpd, 'paid') ? 'refund' : '';
    const waits = same(status, applicationCodes.applied);
    return openDecision(this.guests.group, { waits, vntpd, cancelled });
  }

  protected acvnt(student: Applicant): void {
    const { approved } = applicationCodes;
    this.decide(student, approved, 'Accept Person', 'Do you want Accept the person', 'Approved');
  }

  protected dyvnt(student: Applicant): void {
    const { denied } = applicationCodes;
    this.decide(student, denied, 'Deny Person', 'Do you want deny the person', 'Denied');
  }

  protected pdvnt(student: Applicant): void {
    const question = {
      header: 'Amount Paid',
      message: 'Please confirm that this amount has been processed and enclosed',
    };
    const text = told`Organizer Approved your Payment Request for the Event ${this.event.vntnm}. Your seat is Confirmed`;
    this.settle(student, paymentCodes.paid, question, text, settings.officerTemplates.paid);
  }

  protected rfvnt(student: Applicant): void {
    const question = {
      header: 'Amount Refund',
      message:
        'Please confirm that this amount has been Refund to Customer\n\n' +
        "The student can't pay in the app again.",
    };
    const text = told`Organizer Refunded your Payment for the Event ${this.event.vntnm}.`;
    this.settle(student, paymentCodes.refunded, question, text, settings.officerTemplates.refunded);
  }

  protected plcvnthistory({ mgsphn }: Applicant): void {
    this.pages.openOnline('/evnthstry', { mgsphn, stdplc: this.event.stdplc ?? '' });
  }

  protected otp(): void {
    this.guests.receive('typed', this.door);
  }

  protected scan(): void {
    this.guests.receive('scanned', this.door);
  }

  /** Whether the student pays at the door. */
  private owes({ vntpd }: Applicant): boolean {
    // All three must hold: the event costs something, it is paid at the door, and this student
    // hasn't paid. `door` uses the result for the button, and `stdttnsts` uses it to decide
    // whether to report a payment.
    return this.paid && paysThere(this.event) && isUnpaid(vntpd);
  }

  /** Checks in a student. Only the server knows the right code, so it compares the one that was shown. */
  private async stdttnsts({ person, otp, mode }: Arrival<Applicant>): Promise<Outcome> {
    // `payment` is spread last below, so its `vntpd` of '1' replaces the value in the student's
    // row. If nothing is owed, the empty object leaves that value as it was. `otp` likewise
    // replaces any code in the row with the one that was shown.
    const payment = this.owes(person) ? { pymntmd: mode, vntpd: '1' } : {};
    const { confirm } = await this.authService.mgspostData({ ...person, otp, ...payment }, 'stdttnsts');
    return { success: confirm };
  }

  private decide(
    { stddataid: id, mgsphn }: Applicant,
    status: 3 | 4,
    header: string,
    message: string,
    decision: string,
  ): void {
    // `decision` is put into the sentence for the student: with 'Approved' it reads "Placement
    // Officer Approved your Request for the Event."
    const text = `Placement Officer ${decision} your Request for the Event.`;
    const change = { id, mgsphn, text, status, ctg: this.event.ctgpstr ?? '' };
    // The test finds the row by its id and asks `choice` again, so it fails for a student about
    // whom nothing is left to decide. The last argument names the field that changes.
    this.guests.act(
      { header, message },
      { post: () => this.authService.mgspostData(change, 'vntaprdy') },
      (one) => one.stddataid === id && !!this.choice(one),
      { status },
    );
  }

  /** Changes the state of a student's payment to `status`. */
  private settle(
    { stddataid: id, mgsphn }: Applicant,
    status: 1 | 3,
    question: { header: string; message: string },
    text: string,
    tempid: string,
  ): void {
    // `status` is a payment code here, 1 for paid or 3 for refunded, and it ends up in the row's
    // `vntpd`. In `decide` the same key carries an application code, where 3 means approved, so
    // the two must not be mixed up.
    const change = { id, status, mgsphn, text, tempid, ctg: this.event.ctgpstr ?? '' };
    // `canSettle` compares the open decision with the wanted code, so a row that is open for
    // another kind of decision doesn't pass just because its id matches.
    this.guests.act(
      question,
      { post: () => this.authService.mgspostData(change, 'stdpdvnt'), renews: true },
      (one) => one.stddataid === id && canSettle(this.choice(one), status),
      { vntpd: status },
    );
  }

  private async stdphnpstr(unneeded?: AbortSignal): Promise<readonly Applicant[] | undefined> {
    if (!this.endpoint) return [];
    // The defaults turn a missing parameter into null, so each of these keys has a definite value
    // in the question. `pstrid` is sent under the name `vntid`.
    const { pstrid = null, vntdt = null, vntnm = null, pdvnt = null, pymntmd = null } = this.event;
    const { stctg = null, ctgpstr = null, stdplc = null } = this.event;
    const question = {
      stctg,
      plcmntfcrid: '',
      vntid: pstrid,
      ctgpstr,
      stdplc,
      plcsntvntid: null,
      vntdt,
      vntnm,
      vntcusid: '',
      otp: '',
      pdvnt,
      pymntmd,
    } as const;
    // `unneeded` is passed on so that the call can be aborted when its result is no longer wanted.
    return (await this.authService.mgspostData(question, this.endpoint, unneeded)).stdphn;
  }
}
