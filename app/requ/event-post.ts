/*
 * Shows an event and takes the user's application to it, paid now or later. Each entry to the page
 * loads a pair of the event and the user's application, and the getters derive from that pair what
 * the user may do. To apply, the event is looked at again while the profile loads; then come the
 * checks of profile and eligibility, the payment or its postponement, and the sending. After
 * success the application is put into the loaded pair, which marks the event as applied for.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline } from 'ionicons/icons';
import type { EventApplication, EventIdentity, EventPostRecord, EventProfile } from '../../api/events';
import { TicketPayments } from '../cmmnpsts/ticket-payments';
import { type Check, passes } from '../rules/checks';
import { accountCodes, same } from '../rules/codes';
import { ageOn, utcDay } from '../rules/dates';
import { canPayLaterCheck } from '../rules/event-payments';
import {
  type ApplyWays,
  applyWays,
  choosesClass,
  closedBecause,
  endsAfter,
  eventTerms,
  otherWays,
  takesApplications,
} from '../rules/event-terms';
import { proofMembers } from '../rules/payment';
import { told } from '../rules/texts';
import { ticketPrice } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { settings } from '../settings';
import { AnswerFields, answersCheck, hasAnswers, ownAnswers } from '../shared/events/answer-fields';
import { admits, admitsAge, ageLimits, spacedList, occuparry, occupobjj } from '../shared/events/eligibility';
import { TicketChoice } from '../shared/events/ticket-choice';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { SharePost, shareLink } from '../shared/page/share-post';
import { CompleteProfile } from '../shared/sending/complete-profile';
import { Sender, type Task } from '../shared/sending/sender';
import { EventCard } from './event-card';
import { PostHeader } from './post-header';

/** The user's data from two replies: only the profile has the qualification. */
type Applicant = EventIdentity & EventProfile;

/** An event, and the user's application if there is one. */
type Found = [EventPostRecord, object | ''];

/** An event of an organiser, to apply to. */
@Component({
  selector: 'app-event-post',
  templateUrl: './event-post.html',
  styleUrl: './requ.css',
  imports: [
    Actions,
    EventCard,
    IonButton,
    IonContent,
    IonIcon,
    LoadNote,
    PostHeader,
    AnswerFields,
    TicketChoice,
  ],
})
export class EventPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly completeProfile = inject(CompleteProfile);
  protected readonly payments = new TicketPayments();
  private readonly sharing = inject(SharePost);
  private readonly lifecycle = inject(PageLifecycle);

  protected readonly user = storedUser('eventUser');
  /** The day by which the price is shown and charged. */
  protected currDate = utcDay();
  protected readonly answers = ownAnswers();

  protected readonly found = new RecordLoad(() => this.vntdatepply());
  /**
   * Takes found, so found has to be initialised first.
   */
  private readonly sender = new Sender(this.found);

  private identity?: EventIdentity;

  constructor() {
    addIcons({ checkmarkOutline });
    // Asked as a function, so it judges the state at the time of leaving. After a successful
    // application there is nothing left to lose, and the question is dropped.
    inject(Leaving).askIf(() => !this.applied && (hasAnswers(this.answers) || this.payments.isFilled));
    // Fetches name and mail early, so that vntdate can include them in later requests. Nothing
    // waits for it, and vntmlnmdtls turns a failure into undefined.
    if (this.user) void this.vntmlnmdtls();
    // Has to be set before a load ends. The record is there by then, which is why the event is
    // taken without a check.
    this.found.onLoaded = () =>
      this.payments.payOn(this.found, this.vntplydata1!, () => this.pplycusvnt('payNow'));
    this.lifecycle.onEntry(() => this.vntreceived());
  }

  protected get vntplydata1(): EventPostRecord | undefined {
    return this.found.record?.[0];
  }

  /** Whether the user has applied. */
  protected get applied(): boolean {
    // The second member is an empty string when there is no application, and an object when there
    // is one.
    return !!this.found.record?.[1];
  }

  protected get ownEvent(): boolean {
    const { user, vntplydata1: event } = this;
    // The user's phone number may match either of the event's two numbers. Without a user or an
    // event the answer is false.
    return (
      !!user && !!event && [event.vntcusphn, event.vntcrpphn].some((phone) => same(phone, user.cusphone))
    );
  }

  protected get ahead(): boolean {
    const event = this.vntplydata1;
    // Measures against found.moment, whereas apply measures against a new date of its own.
    return !!event && endsAfter(event.vntdt, event.enddt, this.found.moment);
  }

  protected get ways() {
    const event = this.vntplydata1;
    // Undefined until the event is loaded, and also when the organiser's account isn't active. The
    // other getters read that as no way to apply.
    return event && same(event.usractive, accountCodes.active) ? applyWays(event) : undefined;
  }

  /** Why the user can't apply. */
  protected get why(): string {
    // Needs a loaded event. The order decides which reason is given: a closed event is reported
    // before a missing login, so nobody is sent to sign in for an event that takes no
    // applications.
    const event = this.vntplydata1!;
    if (this.applied) return '';
    const closed = closedBecause(event, this.ahead);
    if (closed) return closed;
    if (!this.ways) return 'The organizer takes no applications now.';
    if (!this.user) return 'Login to Events to apply for this Request';
    return this.ownEvent ? 'Event Request is created by you' : '';
  }

  /** True if the user can apply, or could after signing in. */
  protected get canApply(): boolean {
    // The missing login isn't tested here, so a visitor who isn't signed in also gets true; why
    // then tells him to log in.
    const isOpen = !!this.ways && !closedBecause(this.vntplydata1!, this.ahead);
    return isOpen && !this.applied && !this.ownEvent;
  }

  protected get canChoose(): boolean {
    return this.canApply && choosesClass(this.vntplydata1!);
  }

  protected pplycusvnt(way: keyof ApplyWays): Promise<boolean> {
    // Both the page and a payment continued after loading come through here, so they share one
    // sender.
    return this.sender.send(() => this.apply(way));
  }

  protected share_post(): void {
    const event = this.vntplydata1;
    if (!event) return;
    void this.sharing.share(
      told`Event Name : ${event.vntname},\nDate : ${this.scrpt.formatDate(event.vntdt)},\n` +
        told`Timing ${event.startdt} to ${event.enddt},\nFor more details please login to KeluApp,\n` +
        shareLink('vnt_post', { vntpstid: event.vntid }),
    );
  }

  /**
   * Gives the task to send, or undefined when the user was stopped on the way. The steps run from
   * cheap to costly: the connection and time first, then the event and the profile, and the
   * payment last, so nobody pays for an application that these checks would refuse.
   */
  private async apply(way: keyof ApplyWays): Promise<Task | undefined> {
    const paysNow = way === 'payNow';
    const { vntdt, enddt } = this.vntplydata1!;
    const ahead = takesApplications(vntdt, enddt, this.scrpt.newdate());
    const ready = passes(this.scrpt, () => [
      this.networkonline.onlineCheck,
      [ahead, 'Event time has Elapsed'],
    ]);
    if (!ready) return undefined;
    const applied = 'You have already Applied';
    // closed and terms are functions, because the record can be replaced while this method waits;
    // each call reads the event as it is then.
    const closed = () => (this.applied ? applied : closedBecause(this.vntplydata1!, this.ahead));
    const terms = () => eventTerms(this.vntplydata1!, this.payments.prcclss, this.currDate, paysNow);
    const looked = this.found.stands(terms, () => [
      [!closed(), closed()],
      [!!this.ways?.[way], this.why || otherWays],
    ]);
    // The profile loads at the same time. If the event has changed, the user is told at once, without waiting for it.
    const coming = this.profile();
    // The profile may still be loading here. Its two requests turn their failures into undefined,
    // so it can be left behind.
    if (!(await looked)) return undefined;
    const profile = await this.scrpt.lookUp(() => coming);
    // The user may have left the page during the wait; then no message or payment should appear
    // elsewhere.
    if (!this.lifecycle.isShown) return undefined;
    // Read only after the waits, so the application is built from the latest record.
    const event = this.vntplydata1!;
    const isKnown = passes(this.scrpt, () => [[!!profile, 'Something went wrong please try again']]);
    // False without a profile, undefined if the user may not apply. Both end the attempt, and the
    // user has been told why.
    let application = isKnown && this.application(event, paysNow, profile!);
    if (!application) return undefined;
    if (paysNow) {
      const payment = await this.payments.pay(application.pdprz, event);
      if (!payment) return undefined;
      // The amount from the payment replaces the computed price. The members of the proof come
      // last, so they win over the empty ones that vntdate has filled in.
      application = { ...application, pdprz: payment.amt, ...proofMembers(payment) };
    } else if (!(await this.payments.confirmPayLater())) {
      return undefined;
    }
    // A constant, because TypeScript doesn't keep the narrowed type of a reassigned variable
    // inside the functions below.
    const sent = application;
    return {
      post: () => this.authService.vntpostData(sent, 'pplycusvnt'),
      // Makes applied true at once, without loading the event again.
      done: () => (this.found.record = [event, sent]),
      loader: 'Loading',
      long: paysNow,
      thanks: 'You have Successfully Applied.',
      // Paying takes a while, in which the organiser may have cancelled.
      why: closed,
      refusals: {
        applied: paysNow ? `${applied}.` : applied,
        noteligible: 'You are not Eligible',
        'seats filled': 'Seats Filled',
      },
      failure: 'Something went wrong please try again',
      paidTo: sent.scrnsht && told`the organizer (${event.vntcusphn})`,
    };
  }

  /** The application of somebody who may apply; everybody else is told why not. */
  private application(
    event: EventPostRecord,
    paysNow: boolean,
    profile: Applicant,
  ): EventApplication | undefined {
    const complete = this.completeProfile.check(
      [
        ['Name', profile.cusname],
        ['Gender', profile.prtcpntgndr],
        ['Date of Birth', profile.prtcpntdbh],
        ['Occupation', profile.prtcpntocptn],
        ['Educational Qualification', profile.qulfctn],
      ],
      'OK',
    );
    // Despite its name this is the age on the present day, not a date. The age limits are tested
    // with it, and it is sent as dob.
    const dob = ageOn(this.scrpt.newdate(), profile.prtcpntdbh);
    const asksClass = paysNow && choosesClass(event);
    // An incomplete profile stops here, so its gaps don't also show up as failed conditions.
    const fits =
      complete &&
      passes(this.scrpt, () => [
        ...this.eligible(event, profile, dob),
        [!asksClass || !!this.payments.prcclss, 'Please Select Ticket Class before Proceeding!!', 'class'],
      ]);
    if (!fits) return undefined;
    // The order of the spreads matters: vntdate gives the full record with defaults, and the
    // members after it replace them. Name and mail come from the profile just loaded. Without
    // payment now, the price is null.
    return {
      ...this.vntdate(event),
      reqdt: this.scrpt.newdate(),
      dob,
      vntcusnm: profile.cusname,
      vntcusmail: profile.cusemail,
      pdprz: paysNow ? ticketPrice(event, this.payments.prcclss, this.currDate) : null,
      ...txtfnctn(event, profile.cusname, paysNow),
    };
  }

  private eligible(event: EventPostRecord, profile: Applicant, age: number): Check[] {
    const { elgblgndr, elgblspclnds } = event;
    const occupations = occuparry(event.elgblccptn ?? '');
    const needs = spacedList(elgblspclnds);
    const ages = ageLimits(event).join(' to ');
    const belongs = 'This Event belongs to the following';
    // Days are compared as text, which works for the form 2021-05-07. The last day itself still
    // counts, and a missing one is an empty string, which sorts before any day and so closes
    // registration. For occupations, the list and the user's code are both turned into words
    // before they are compared.
    return [
      [
        event.prrgs === 'No' || (event.prrdt ?? '') >= this.currDate,
        'Prior Registration Closed for this Event!!',
      ],
      canPayLaterCheck(event, this.currDate),
      [!this.ownEvent, 'Event is created by you'],
      [admitsAge(age, event), `${belongs} Age Limit - ${ages}`],
      [admits(occupations, occupobjj(profile.prtcpntocptn ?? '')), `${belongs} Occupation - ${occupations}`],
      [admits(elgblgndr, profile.prtcpntgndr), `${belongs} Gender - ${elgblgndr}`],
      [admits(elgblspclnds, profile.dffrntlyabld), `${belongs} Special Needs Persons - ${needs}`],
      answersCheck(event, this.answers, 'Please Fill all the Answer for the Organization questions'),
    ];
  }

  /** The profile as it is now, for the checks to judge by. */
  private async profile(): Promise<Applicant | undefined> {
    // Needs a signed-in user.
    const { vntcusid, cusphone } = this.user!;
    const [reply, identity] = await Promise.all([
      this.authService.vntpostData({ vntcusid, cusphone }, 'evntdetails').catch(() => undefined),
      this.vntmlnmdtls(),
    ]);
    // Undefined unless both replies have arrived. Where both have a member of the same name, the
    // identity's value wins.
    return identity && reply?.vntDetails && { ...reply.vntDetails, ...identity };
  }

  private async vntmlnmdtls(): Promise<EventIdentity | undefined> {
    try {
      const { cusData1 } = await this.authService.vntpostData(this.vntdate(), 'vntmlnmdtls');
      // An empty reply leaves the last known identity for vntdate, but the caller still gets
      // undefined and can tell that this request brought nothing.
      this.identity = cusData1 ?? this.identity;
      return cusData1;
    } catch {
      return undefined;
    }
  }

  /**
   * Loads the event at each entry. The user has to choose the ticket class again, unless he was paying. "Try Again"
   * only loads the event, so the class stays chosen.
   */
  private vntreceived(): Promise<boolean> {
    // Must come before the load, because loading ends in onLoaded, where a payment may go on.
    this.payments.prcclss = '';
    return this.found.load();
  }

  private async vntdatepply(): Promise<Found> {
    const { requestData } = await this.authService.vntpostData(this.vntdate(), 'vntdatepply');
    // Thrown so that the load counts as failed instead of leaving an empty record.
    if (!requestData) throw new Error('The server has no such event');
    // Renewed with each load, so the price shown, the price charged and the last registration day
    // go by the same date even if midnight passes meanwhile.
    this.currDate = utcDay();
    return requestData;
  }

  /** The record for loading the event, and for applying to it. */
  private vntdate(event?: EventPostRecord): EventApplication {
    // Beware of equal names: in the event, vntcusid and vntcusphn belong to the organiser and go
    // out as cusorgid and cusorgphn. In this record they belong to the applicant. Without an
    // event, its members are empty strings.
    return {
      vntid: this.lifecycle.parameters.vntid ?? '',
      ctg: this.lifecycle.parameters.ctg ?? null,
      vntcusid: this.user?.vntcusid ?? '',
      vntcusphn: this.user?.cusphone ?? '',
      reqdt: '',
      vntcusmail: this.identity?.cusemail ?? '',
      vntcusnm: this.identity?.cusname ?? '',
      status: event?.autoapprv ?? '',
      dob: '',
      nosts: event?.nosts ?? '',
      nosts2: event?.nosts2 ?? '',
      nosts3: event?.nosts3 ?? '',
      nosts4: event?.nosts4 ?? '',
      nosts5: event?.nosts5 ?? '',
      nosts6: event?.nosts6 ?? '',
      nosts7: event?.nosts7 ?? '',
      nosts8: event?.nosts8 ?? '',
      nosts9: event?.nosts9 ?? '',
      nosts10: event?.nosts10 ?? '',
      vntname: event?.vntname ?? '',
      vntdt: event?.vntdt ?? '',
      startdt: event?.startdt ?? '',
      enddt: event?.enddt ?? '',
      cusorgid: event?.vntcusid ?? '',
      cusorgphn: event?.vntcusphn ?? '',
      text: '',
      ...this.answers,
      scrnsht: '',
      paysts: '',
      pymtmd: '',
      pdprz: '',
      prcclss: this.payments.prcclss,
      tempid1: '',
      tempid2: '',
      tempid3: '',
    };
  }
}

/** The text message that tells the organiser of the application, and its template. */
function txtfnctn(
  { pdvnt, autoapprv, vntname }: Pick<EventPostRecord, 'pdvnt' | 'autoapprv' | 'vntname'>,
  name: string,
  paysNow: boolean,
): Pick<EventApplication, 'text' | 'tempid1' | 'tempid2' | 'tempid3'> {
  // Each branch fills one of the three template members and leaves the others empty. Text and
  // template belong together.
  const none = { tempid1: '', tempid2: '', tempid3: '' };
  const { applied, toApprove, paid } = settings.messageTemplates;
  // Tested first, so a paid application to an event without automatic approval also gets this
  // text.
  if (!same(autoapprv, 1)) {
    const text = told`${name} Applied for this Event ${vntname}. You are yet to Approve - KeluApp`;
    return { ...none, text, tempid2: toApprove };
  }
  if (paysNow && !same(pdvnt, 0)) {
    const text = told`${name} Applied and Paid for this Event ${vntname}. You are yet to Approve the Payment - KeluApp`;
    return { ...none, text, tempid3: paid };
  }
  return { ...none, text: told`${name} Applied for this Event ${vntname}- KeluApp.`, tempid1: applied };
}
