import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline, shareSocialOutline } from 'ionicons/icons';
import type { EventApplication, EventIdentity, EventPostRecord, EventProfile } from '../../api/events';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { settings } from '../settings';
import { type Check, passes } from '../shared/checks';
import { same } from '../shared/codes';
import { ageOn, utcDay } from '../shared/dates';
import {
  type ApplyWays,
  applyWays,
  choosesClass,
  endsAfter,
  questionsOf,
  takesApplications,
} from '../shared/event-terms';
import { Header } from '../shared/header';
import { AskPayment, accountsOf } from '../shared/ask-payment';
import type { PaymentProof } from '../shared/payment';
import { QuestionsForm, allAnswered, noAnswers } from '../shared/questions-form';
import { SendApplication } from '../shared/send-application';
import { SharePost, shareLink } from '../shared/share-post';
import { TicketChoice } from '../shared/ticket-choice';
import { ticketPrice } from '../shared/tickets';
import { CompleteProfile } from './complete-profile';
import { admits, admitsAge, needsText, occuparry, occupobjj } from './eligibility';
import { EventCard } from './event-card';
import { Opening } from './opening';

type Way = keyof ApplyWays;

/** Only the identity knows the special need, and only the profile the qualification. */
type Applicant = EventIdentity & EventProfile;

/** An event of an organiser, to apply to. */
@Component({
  selector: 'app-event-post',
  templateUrl: './event-post.html',
  styleUrl: './requ.css',
  imports: [EventCard, Header, IonButton, IonButtons, IonContent, IonIcon, QuestionsForm, TicketChoice],
})
export class EventPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly completeProfile = inject(CompleteProfile);
  private readonly proof = inject(AskPayment);
  private readonly sharing = inject(SharePost);
  private readonly sender = inject(SendApplication);
  private readonly opening = inject(Opening);

  protected readonly user = storedUser('vntuserData');
  protected readonly currDate = utcDay();
  protected readonly answers = noAnswers();

  protected vntplydata1?: EventPostRecord;
  /** Whether the user has applied. */
  protected applied = false;
  protected currentTime = this.scrpt.newdate();
  protected prcclss = '';

  private identity?: EventIdentity;
  private load = 0;

  constructor() {
    addIcons({ checkmarkOutline, shareSocialOutline });
    if (this.user) void this.vntmlnmdtls();
    this.opening.onEntry(() => this.vntreceived());
  }

  protected get ownEvent(): boolean {
    const { user, vntplydata1: event } = this;
    return !!user && !!event && [event.vntcusphn, event.vntcrpphn].includes(user.cusphone);
  }

  protected get ahead(): boolean {
    const event = this.vntplydata1;
    return !!event && endsAfter(event.vntdt, event.enddt, this.currentTime);
  }

  protected get ways() {
    const event = this.vntplydata1;
    return event && same(event.usractive, 1) ? applyWays(event) : undefined;
  }

  protected get canChoose(): boolean {
    return !this.applied && !this.ownEvent && choosesClass(this.vntplydata1!);
  }

  protected get hasQuestions(): boolean {
    return !!questionsOf(this.vntplydata1!).length;
  }

  protected async pplycusvnt(event: EventPostRecord, way: Way): Promise<void> {
    const ahead = takesApplications(event.vntdt, event.enddt, this.scrpt.newdate());
    const ready = passes(this.scrpt, [
      [this.networkonline.isOnline(), 'Please Check Your Internet Connection'],
      [ahead, 'Event time has Elapsed'],
    ]);
    if (!ready) return;
    const profile = await this.profile();
    if (!profile) return;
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
    if (!complete) return;
    const dob = ageOn(this.scrpt.newdate(), profile.prtcpntdbh);
    if (!passes(this.scrpt, this.eligible(event, profile, dob))) return;

    const paysNow = way === 'payNow';
    const pdprz = ticketPrice(event, this.prcclss, this.currDate);
    let payment: PaymentProof | undefined;
    if (paysNow) {
      const chosen = !choosesClass(event) || !!this.prcclss;
      if (!passes(this.scrpt, [[chosen, 'Please Select Ticket Class before Proceeding!!']])) return;
      payment = await this.proof.ask(pdprz, accountsOf(event));
      if (!payment) return;
    }
    const application: EventApplication = {
      ...this.vntdate(event),
      reqdt: this.scrpt.newdate(),
      dob,
      vntcusnm: profile.cusname,
      vntcusmail: profile.cusemail,
      pdprz: payment ? pdprz : null,
      pymtmd: payment?.ctg ?? '',
      scrnsht: payment?.image ?? '',
      paysts: payment ? '2' : '',
      ...txtfnctn(event, profile.cusname, paysNow),
    };
    const applied = await this.sender.send(
      'Loading',
      () => this.authService.vntpostData(application, 'pplycusvnt'),
      {
        success: 'You have Successfully Applied.',
        applied: payment ? 'You have already Applied.' : 'You have already Applied',
        noteligible: 'You are not Eligible',
        'seats filled': 'Seats Filled',
      },
    );
    if (applied) await this.vntreceived();
  }

  protected share_post(): void {
    const event = this.vntplydata1;
    if (!event) return;
    void this.sharing.share(
      `Event Name : ${event.vntname},\nDate : ${this.scrpt.formatDate(event.vntdt)},\n` +
        `Timing ${event.startdt} to ${event.enddt},\nFor more details please login to KeluApp,\n` +
        shareLink('vnt_post', { vntpstid: event.vntid }),
    );
  }

  private eligible(event: EventPostRecord, profile: Applicant, age: number): Check[] {
    const { elgblagestrt, elgblagend, elgblgndr, elgblspclnds } = event;
    const occupations = occuparry(event.elgblccptn ?? '');
    const needs = needsText(elgblspclnds);
    const belongs = 'This Event belongs to the following';
    return [
      [
        event.prrgs === 'No' || (event.prrdt ?? '') >= this.currDate,
        'Prior Registration Closed for this Event!!',
      ],
      [!this.ownEvent, 'Event is created by you'],
      [admitsAge(age, elgblagestrt, elgblagend), `${belongs} Age Limit - ${elgblagestrt} to ${elgblagend}`],
      [admits(occupations, occupobjj(profile.prtcpntocptn ?? '')), `${belongs} Occupation - ${occupations}`],
      [admits(elgblgndr, profile.prtcpntgndr), `${belongs} Gender - ${elgblgndr}`],
      [admits(elgblspclnds, profile.dffrntlyabld), `${belongs} Special Needs Persons - ${needs}`],
      [allAnswered(event, this.answers), 'Please Fill all the Answer for the Organization questions'],
    ];
  }

  /** The profile as it is now, for the checks to judge by. */
  private async profile(): Promise<Applicant | undefined> {
    const { vntcusid, cusphone } = this.user!;
    await this.scrpt.showLoader('Loading...');
    const [reply, identity] = await Promise.all([
      this.authService.vntpostData({ vntcusid, cusphone }, 'evntdetails').catch(() => undefined),
      this.vntmlnmdtls(),
    ]);
    this.scrpt.loadingdismiss();
    return identity && reply?.vntDetails && { ...reply.vntDetails, ...identity };
  }

  private async vntmlnmdtls(): Promise<EventIdentity | undefined> {
    try {
      const { cusData1 } = await this.authService.vntpostData(this.vntdate(), 'vntmlnmdtls');
      this.identity = cusData1 ?? this.identity;
      return cusData1;
    } catch {
      return undefined;
    }
  }

  private async vntreceived(): Promise<void> {
    const load = ++this.load;
    await this.scrpt.showLoader('Loading...');
    const now = this.scrpt.newdate();
    try {
      const { requestData } = await this.authService.vntpostData(this.vntdate(), 'vntdatepply');
      if (requestData && load === this.load) {
        this.vntplydata1 = requestData[0];
        this.applied = !!requestData[1];
        this.currentTime = now;
        this.prcclss = '';
      }
    } catch {
      console.warn('The event could not be loaded');
    }
    this.scrpt.loadingdismiss();
  }

  /** The record that asks for the event, and applies to it. */
  private vntdate(event?: EventPostRecord): EventApplication {
    return {
      vntid: this.opening.parameters['vntid'] ?? '',
      ctg: this.opening.parameters['ctg'] ?? null,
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
      prcclss: this.prcclss,
      tempid1: '',
      tempid2: '',
      tempid3: '',
    };
  }
}

/** What the organiser reads of the application, and the template of that text message. */
export function txtfnctn(
  { pdvnt, autoapprv, vntname }: Pick<EventPostRecord, 'pdvnt' | 'autoapprv' | 'vntname'>,
  name: string,
  paysNow: boolean,
): Pick<EventApplication, 'text' | 'tempid1' | 'tempid2' | 'tempid3'> {
  const none = { tempid1: '', tempid2: '', tempid3: '' };
  const { applied, toApprove, paid } = settings.messageTemplates;
  if (!same(autoapprv, 1)) {
    const text = `${name} Applied for this Event ${vntname}. You are yet to Approve - KeluApp`;
    return { ...none, text, tempid2: toApprove };
  }
  if (paysNow && !same(pdvnt, 0)) {
    const text = `${name} Applied and Paid for this Event ${vntname}. You are yet to Approve the Payment - KeluApp`;
    return { ...none, text, tempid3: paid };
  }
  return { ...none, text: `${name} Applied for this Event ${vntname}- KeluApp.`, tempid1: applied };
}
