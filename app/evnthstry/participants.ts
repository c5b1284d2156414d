/*
 * Runs the organiser's list of participants: decisions on applications and payments, check-in at
 * the door and text messages. The parameters the page was opened with become the event question,
 * which loads the guest list. Decisions and settlements go through that list, each with a test of
 * whether the participant still qualifies and the field to change. Check-in uses one door object
 * for typed and scanned codes. The draft of a message lives in this class and makes the page ask
 * before it is left.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { chatboxOutline } from 'ionicons/icons';
import type { EventQuestion, Participant } from '../../api/participants';
import { CmmnpstsPage } from '../cmmnpsts/cmmnpsts.page';
import { type Sms, noSms } from '../cmmnpsts/sms';
import { passes } from '../rules/checks';
import { accountCodes, same } from '../rules/codes';
import { localDay } from '../rules/dates';
import {
  type OpenDecision,
  canSettle,
  isUnpaid,
  openDecision,
  refundedTicket,
} from '../rules/event-payments';
import { dayPassed, isCancelled } from '../rules/event-terms';
import { modeLogo, paymentCodes, paymentIs, paysThere } from '../rules/payment';
import { told } from '../rules/texts';
import { ticketCodes } from '../rules/ticket-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { settings } from '../settings';
import type { Door } from '../shared/check-in/check-in';
import { CheckInButtons } from '../shared/check-in/check-in-buttons';
import { GuestCard } from '../shared/check-in/guest-card';
import { GuestList } from '../shared/check-in/guest-list';
import { ListNote } from '../shared/lists/list-note';
import { Segments } from '../shared/lists/segments';
import { Header } from '../shared/page/header';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Picture } from '../shared/pictures/picture';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import { wentWrong } from '../shared/sending/errand';
import { type ParticipantGroup, participantGroups, participantState, recipients } from './participants.rules';

const captured = "Participant's presence to the Event is captured";

/**
 * Approved is the one ticket state without an entry here that the other lists name, so no reason
 * stands against an approved participant.
 */
const bars: [code: number, why: string][] = [
  [ticketCodes.waiting, 'Please approve this Participant first.'],
  [ticketCodes.denied, 'You denied this Participant.'],
  [ticketCodes.attended, 'Your presence to the Event is captured already.'],
  [ticketCodes.cancelled, 'You Cancelled this Event.'],
];

/** The participants of an organiser's event, with approval, payments, check-in and text messages. */
@Component({
  selector: 'app-evnthstry-participants',
  templateUrl: './participants.html',
  styleUrl: './guests.css',
  host: { class: 'view' },
  imports: [
    AnswerButtons,
    CheckInButtons,
    GuestCard,
    Header,
    IonButton,
    IonButtons,
    IonContent,
    IonIcon,
    ListNote,
    Picture,
    Segments,
  ],
})
export class Participants {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  private readonly opened = inject(PageLifecycle).parameters;
  /**
   * Loads the list with otp, vntcusid and pymntmd empty; a check-in fills them in on a copy. The
   * payment mode of the event itself is kept apart in vntpymntmd, because pymntmd is for the mode
   * used at the door.
   */
  private readonly event: EventQuestion = {
    vntid: this.opened.vntid ?? '',
    stctg: this.opened.stctg ?? '',
    otp: '',
    vntcusid: '',
    vntdt: this.opened.vntdt ?? '',
    pdvnt: this.opened.pdvnt ?? '',
    pymntmd: '',
    vntpymntmd: this.opened.pymntmd ?? '',
    vntnm: this.opened.vntnm ?? '',
  };
  /**
   * Compared strictly with the text '1', so any other value, or none, makes the event a free one.
   */
  private readonly paid = this.event.pdvnt === '1';
  private readonly cancelled = isCancelled({ active: this.opened.active ?? '' });
  /** Whether people may pay at the door. */
  private readonly paysThere = paysThere({ pymntmd: this.event.vntpymntmd });

  /** The draft of a text message to participants, kept until it has been sent. */
  private sms = noSms();

  /**
   * participantGroups needs paid at once, so that field has to be declared above this one. The
   * loader, in contrast, reads the event only when it runs.
   */
  protected readonly guests = new GuestList<Participant, ParticipantGroup>(
    async (unneeded) => (await this.authService.vntpostData(this.event, 'evntcuslst', unneeded)).vntphn,
    participantGroups(this.paid),
  );

  private readonly door: Door<Participant> = {
    phone: ({ vntcusphn }) => vntcusphn,
    id: ({ vntcusid }) => vntcusid,
    refuses: (person, otp) => !same(person.otp, otp),
    isIn: ({ status }) => same(status, ticketCodes.attended),
    // Takes the reason from the first pair whose code matches; without a match the optional
    // chaining gives undefined.
    bars: ({ status }) => bars.find(([code]) => same(status, code))?.[1],
    question: ({ pernm, permail, vntpd }) => {
      // Money is due at the door only if three things hold: the event costs something, it allows
      // payment there and the ticket is unpaid. An unpaid ticket for an event without payment at
      // the door gives false.
      const owes = this.paid && this.paysThere && isUnpaid(vntpd);
      // A ticket that still owes money gets no refund line, even if its code says refunded.
      const refunded = !owes && paymentIs(vntpd, 'refunded') ? [refundedTicket] : [];
      return {
        lines: [told`Name : ${pernm}`, told`Email ID : ${permail || 'N/A'}`, ...refunded],
        button: this.paysThere ? 'PAID' : 'OK',
        owes,
      };
    },
    // The mode chosen at the door goes into pymntmd and overrides the empty one from the event.
    admit: ({ person, otp, mode }) =>
      this.authService.vntpostData(
        { ...this.event, otp, vntcusid: person.vntcusid, pymntmd: mode },
        'vntconfirm',
      ),
    words: {
      typed: 'Please Enter the Participant Phone Number and  OTP.',
      unknownNumber: 'Entered Phone Number is NOT a part of this Event',
      unknownCode:
        'Sorry you are NOT part of this Request. You would have visited Wrong Request. Please verify Once.',
      admitted: captured,
      refusals: {
        'already exists': `${captured} already.`,
        'No access':
          'Sorry you are NOT part of this Event. You would have visited Wrong Event. Please verify Once.',
      },
    },
  };

  protected readonly same = same;
  protected readonly codes = ticketCodes;

  constructor() {
    addIcons({ chatboxOutline });
    // The function reads the draft each time it is called, so it sees the current one. A draft of
    // nothing but spaces doesn't count as text.
    inject(Leaving).askIf(() => !!this.sms.text.trim());
    this.guests.loadOnEntry();
  }

  /** True on the day of an event that isn't cancelled: the page shows the buttons for check-in. */
  protected get isEventDay(): boolean {
    // Only the first ten characters of vntdt count: '2030-05-04 18:00' matches on the day
    // '2030-05-04', whatever the hour.
    return !this.cancelled && localDay(this.guests.moment) === this.event.vntdt.slice(0, 10);
  }

  protected vntonSegmentclick(group: ParticipantGroup): void {
    this.guests.choose(group);
  }

  protected gone({ usractive, orgnzrid }: Participant): readonly [string, string] | undefined {
    const notice = 'Participant Account seems to be Deleted.';
    return same(usractive, accountCodes.deleted) ? [`Guest ID : ${orgnzrid}`, notice] : undefined;
  }

  /** What the organiser can decide about a participant, if anything. */
  protected choice({ usractive, status, vntpd }: Participant): OpenDecision {
    // Nothing can be decided for a deleted account or once the day of the event has passed. The
    // empty text is falsy, which decide relies on in its test.
    if (same(usractive, accountCodes.deleted) || dayPassed(this.event.vntdt, this.guests.moment)) return '';
    const waits = same(status, ticketCodes.waiting);
    // It makes no difference here whether the whole event or just this application was cancelled.
    const cancelled = this.cancelled || same(status, ticketCodes.cancelled);
    return openDecision(this.guests.group, { waits, vntpd, cancelled });
  }

  /**
   * The payment mode comes from pymntmd in the group "All" and from pymtmd in the others. "All"
   * shows it for free events too; the others need a paid event, and "Approved" also needs a
   * payment that waits for the organiser.
   */
  protected mode(one: Participant): { name: string; picture: string } | undefined {
    const all = this.guests.group === 'allsts';
    const mode = all ? one.pymntmd : one.pymtmd;
    const shown = all || (this.paid && (this.guests.group !== 'pprvsts' || this.awaits(one)));
    return shown ? modeLogo(mode) : undefined;
  }

  /** The state of the application. Only the groups "All" and "Approved" show it, because people differ in it there. */
  protected state(one: Participant): string {
    return ['allsts', 'pprvsts'].includes(this.guests.group) ? participantState(one) : '';
  }

  /** The URL of the payment screenshot; empty if the chosen group doesn't show it. */
  protected proof(one: Participant): string {
    // In "Approved" the screenshot matters only while the payment waits for an answer, so it
    // disappears there once the payment is settled.
    const shown = one.scrnsht && (this.guests.group !== 'pprvsts' || this.awaits(one));
    if (!this.paid || !shown || this.guests.group === 'allsts') return '';
    // Event 12 and application 7 give a path that ends in "12/7/scrnsht.png". No slash is added
    // after vntpstr_imgs, so that has to bring its own.
    return `${this.scrpt.vntpstr_imgs}${this.event.vntid}/${one.vntpstrdataid}/scrnsht.png`;
  }

  protected acvnt(one: Participant): void {
    const { paidApproval, freeApproval } = settings.organiserTemplates;
    const name = told`Organizer Approved your Request for the Event ${this.event.vntnm}`;
    // The message and its template id have to change together: a paid event asks for the payment
    // and uses tempid1, a free one announces the QR code and uses tempid2. A denial uses tempid3.
    const notice = this.paid
      ? {
          text: `${name}. Please Pay the Amount mentioned for the Event in order to confirm your Seat`,
          tempid1: paidApproval,
        }
      : {
          text: `${name}, QR Code Generated. Show this QR Code in the Event Venue to confirm your Presence for the Event`,
          tempid2: freeApproval,
        };
    this.decide(one, ticketCodes.approved, 'Accept Person', 'Do you want Accept the person', notice);
  }

  protected dyvnt(one: Participant): void {
    this.decide(one, ticketCodes.denied, 'Deny Person', 'Do you want deny the person', {
      text: told`Organizer Denied your Request for the Event ${this.event.vntnm}.`,
      tempid3: settings.organiserTemplates.denial,
    });
  }

  /**
   * Confirms a payment that was received. The ticket status stays as it is; only the payment code
   * changes, as it does for a refund.
   */
  protected pdvnt(one: Participant): void {
    const message = 'Please confirm that this amount has been processed and enclosed';
    const text = told`Organizer Approved your Payment Request for the Event ${this.event.vntnm}. Your seat is Confirmed`;
    this.settle(one, paymentCodes.paid, { header: 'Amount Paid', message }, text);
  }

  protected rfvnt(one: Participant): void {
    const message =
      'Please confirm that this amount has been Refund to Customer\n\n' +
      "The guest can't pay for this ticket in the app again.";
    const text = told`Organizer Refund your Payment for the Event ${this.event.vntnm}.`;
    this.settle(one, paymentCodes.refunded, { header: 'Amount Refund', message }, text);
  }

  protected vnthstrycus({ vntcusphn: vntphn }: Participant): void {
    this.pages.openOnline('/evntreqacpt', { vntphn, vntid: this.event.vntid });
  }

  protected otp(): void {
    this.guests.receive('typed', this.door);
  }

  protected scan(): void {
    this.guests.receive('scanned', this.door);
  }

  protected sndsms(): void {
    // Returning undefined from this function means there is nothing to send, either because the
    // dialog gave no message or because nobody fits the chosen groups.
    this.guests.write(async () => {
      const sms = await this.scrpt.presentModal<Sms>(CmmnpstsPage, { flag: 8, sms: this.sms });
      if (!sms) return undefined;
      // Picks from everybody in the list by the groups chosen in the dialog, not from the group
      // that the page shows at the moment.
      const chosen = recipients(this.guests.people, sms.ctg);
      if (!passes(this.scrpt, () => [[!!chosen.length, "Seleced Category doesn't have any Candidate"]]))
        return undefined;
      // The ids and the phone numbers are two lists in the same order, so the second id belongs to
      // the second number. Both have to come from chosen without further filtering or sorting.
      const message = {
        text: sms.text,
        vntperid: chosen.map(({ vntcusid }) => vntcusid).join(','),
        vntcusphn: chosen.map(({ vntcusphn }) => vntcusphn).join(','),
      };
      // An empty draft replaces the old one in done, after which the page can be left without a
      // question. Until then the text is still there for another try.
      return {
        post: () => this.authService.vntpostData(message, 'smssnd'),
        done: () => (this.sms = noSms()),
        thanks: 'SMS Sent',
        unknown: wentWrong,
      };
    });
  }

  private awaits({ vntpd }: Participant): boolean {
    return paymentIs(vntpd, 'sent');
  }

  /**
   * Shared by approval and denial, which differ in the status, the question and the notice to the
   * participant.
   */
  private decide(
    { vntpstrdataid: id, vntcusid: perid, vntcusphn: perphn }: Participant,
    status: 1 | 2,
    header: string,
    message: string,
    notice: { text: string; tempid1?: string; tempid2?: string; tempid3?: string },
  ): void {
    const decision = { id, perid, perphn, status, ...notice };
    this.guests.act(
      { header, message },
      { post: () => this.authService.vntpostData(decision, 'vntaprdy') },
      (one) => one.vntpstrdataid === id && !!this.choice(one),
      { status },
    );
  }

  /**
   * Shared by payment (1) and refund (3). The post calls the payment code status, but in the list
   * it belongs in vntpd; writing it to status there would change the ticket state instead.
   */
  private settle(
    { vntpstrdataid: id, vntcusphn }: Participant,
    status: 1 | 3,
    question: { header: string; message: string },
    text: string,
  ): void {
    const change = { id, status, vntcusphn, text };
    this.guests.act(
      question,
      { post: () => this.authService.vntpostData(change, 'pdvnt'), renews: true },
      (one) => one.vntpstrdataid === id && canSettle(this.choice(one), status),
      { vntpd: status },
    );
  }
}
