import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { Applicant } from '../../api/officers';
import { same } from '../rules/codes';
import { dayText } from '../rules/dates';
import { applicationCodes, paymentCodes } from '../rules/event-applications';
import { dayPassed } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { settings } from '../settings';
import { type Arrival, CheckIn, type Guests } from '../shared/check-in/check-in';
import { CheckInButtons } from '../shared/check-in/check-in-buttons';
import { GuestList } from '../shared/check-in/guest-list';
import { ListNote } from '../shared/lists/list-note';
import { Segments } from '../shared/lists/segments';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import { ApplicantCard } from './applicant-card';
import { type Group, applicantGroups } from './applicants.rules';

const endpoints = ['stdwrkshp', 'stdsympsm', 'stdsprts', 'stdcltrls'] as const;

const wrongEvent =
  "Sorry this Participant's are NOT a part of this Event. Participant's would have visited Wrong Event. Please verify Once.";

/** The students who applied to an event of a placement officer, or who have yet to respond. */
@Component({
  selector: 'app-ordhistory-applicants',
  templateUrl: './applicants.html',
  host: { class: 'view' },
  imports: [AnswerButtons, ApplicantCard, CheckInButtons, Header, IonButton, IonContent, ListNote, Segments],
})
export class Applicants {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);
  private readonly checkIn = inject(CheckIn);

  private readonly event = inject(Visit).parameters;
  private readonly endpoint = endpoints.find((name) => name === this.event['ctgpstr']);
  private readonly paid = this.event['pdvnt'] === '1';
  protected readonly applied = this.event['stctg'] === '1' && this.event['stdplc'] === 'std';
  protected readonly title = `List Of Students - ${this.applied ? 'Applied' : 'Yet to Respond'}`;

  protected readonly guests = new GuestList<Applicant, Group>(
    () => this.stdphnpstr(),
    applicantGroups(this.paid),
  );
  private currDatechk = this.scrpt.newdate();

  constructor() {
    void this.guests.load();
  }

  protected get isEventDay(): boolean {
    return this.applied && dayText(this.currDatechk) === dayText(this.event['vntdt'] ?? '');
  }

  protected vntsegmentChanged(group: Group): void {
    this.guests.choose(group);
  }

  /** What there is for the officer to do. */
  protected choice({ usractive, status, vntpd, active }: Applicant): 'decide' | 'payment' | 'refund' | '' {
    if (same(usractive, 3) || dayPassed(this.event['vntdt'] ?? '', this.currDatechk)) return '';
    const { group } = this.guests;
    if (group === 'allsts') return same(status, applicationCodes.applied) ? 'decide' : '';
    if (!this.paid) return '';
    if (group === 'pprvsts') return same(vntpd, paymentCodes.sent) ? 'payment' : '';
    return group === 'pdsts' && same(active, 2) ? 'refund' : '';
  }

  protected acvnt(student: Applicant): Promise<void> {
    return this.decide(student, 3, 'Accept Person', 'Do you want Accept the person', 'Approved');
  }

  protected dyvnt(student: Applicant): Promise<void> {
    return this.decide(student, 4, 'Deny Person', 'Do you want deny the person', 'Denied');
  }

  protected pdvnt({ stddataid: id, mgsphn }: Applicant): Promise<void> {
    const question = {
      header: 'Amount Paid',
      message: 'Please confirm that this amount has been processed and enclosed',
    };
    const change = {
      id,
      status: 1,
      mgsphn,
      text: `Organizer Approved your Payment Request for the Event ${this.event['vntnm']}. Your seat is Confirmed`,
      tempid: settings.officerTemplates.paid,
      ctg: this.event['ctgpstr'] ?? '',
    } as const;
    return this.guests.act(question, () => this.authService.mgspostData(change, 'stdpdvnt'));
  }

  protected rfvnt({ stddataid: id, mgsphn }: Applicant): Promise<void> {
    const question = {
      header: 'Amount Refund',
      message: 'Please confirm that this amount has been Refund to Customer',
    };
    const change = {
      id,
      status: 3,
      mgsphn,
      text: `Organizer Refunded your Payment for the Event ${this.event['vntnm']}.`,
      tempid: settings.officerTemplates.refunded,
      ctg: this.event['ctgpstr'] ?? '',
    } as const;
    return this.guests.act(question, () => this.authService.mgspostData(change, 'stdpdvnt'));
  }

  protected plcvnthistory({ mgsphn }: Applicant): void {
    if (!this.networkonline.requireOnline()) return;
    void this.nav.navigateForward(['/evnthstry', { mgsphn, stdplc: this.event['stdplc'] ?? '' }]);
  }

  protected otp(): Promise<void> {
    return this.guests.turns.take(async () => {
      const arrival = await this.checkIn.typed(this.invited());
      if (arrival) await this.stdvirfy(arrival, 'Please Enter the Valid OTP');
    });
  }

  protected scan(): Promise<void> {
    return this.guests.turns.take(async () => {
      const arrival = await this.checkIn.scanned(this.invited());
      if (arrival) await this.stdvirfy(arrival, wrongEvent);
    });
  }

  private invited(): Guests<Applicant> {
    return {
      people: this.guests.people,
      phone: ({ mgsphn }) => mgsphn,
      id: ({ mgsid }) => mgsid,
      words: {
        question: 'Please Enter the Student Phone Number and  OTP.',
        unknownNumber: 'Entered Phone Number is NOT a part of this Event',
        unknownCode: wrongEvent,
      },
    };
  }

  /** Has the officer look at who has come, and take the money that is due at the door. */
  private async stdvirfy({ person, otp }: Arrival<Applicant>, refusal: string): Promise<void> {
    if (same(person.status, applicationCodes.attended)) {
      return this.scrpt.presentToast("Participant's  presence to the Event is captured already. ");
    }
    if (!same(person.status, applicationCodes.approved)) return this.scrpt.presentToast(wrongEvent);
    const policy = this.event['pymntmd'];
    const pays =
      this.paid && (policy === '2' || policy === '3') && same(person.vntpd || 0, paymentCodes.unpaid);
    const lines = [`Name : ${person.mgsname}`, `Email : ${person.mgsemail}`];
    const answer = await this.checkIn.confirm(lines, pays ? 'PAID' : 'OK', pays);
    if (!answer || !this.networkonline.requireOnline()) return;
    const payment = answer.mode ? { pymntmd: answer.mode, vntpd: '1' } : {};
    const record = { ...person, otp, ...payment };
    const sending = this.scrpt.sending('Loading...', () => this.authService.mgspostData(record, 'stdttnsts'));
    const reply = await this.guests.turns.reply(sending).catch(() => undefined);
    if (!reply) return this.scrpt.presentToast('Something Went Wrong!!! Please Try Again!!!');
    if (!reply.confirm) return this.scrpt.presentToast(refusal);
    this.scrpt.presentToast("Participant's presence to the Event is captured");
    await this.guests.load();
  }

  private decide(
    { stddataid: id, mgsphn }: Applicant,
    status: 3 | 4,
    header: string,
    message: string,
    decision: string,
  ): Promise<void> {
    const text = `Placement Officer ${decision} your Request for the Event.`;
    const change = { id, mgsphn, text, status, ctg: this.event['ctgpstr'] ?? '' };
    return this.guests.act({ header, message }, () => this.authService.mgspostData(change, 'vntaprdy'));
  }

  private async stdphnpstr(): Promise<readonly Applicant[] | undefined> {
    if (!this.endpoint) return [];
    const read = (name: string) => this.event[name] ?? null;
    const question = {
      stctg: read('stctg'),
      plcmntfcrid: '',
      vntid: read('pstrid'),
      ctgpstr: read('ctgpstr'),
      stdplc: read('stdplc'),
      plcsntvntid: read('plcsntvntid'),
      vntdt: read('vntdt'),
      vntnm: read('vntnm'),
      vntcusid: '',
      otp: '',
      pdvnt: read('pdvnt'),
      pymntmd: read('pymntmd'),
    } as const;
    const { stdphn } = await this.authService.mgspostData(question, this.endpoint);
    this.currDatechk = this.scrpt.newdate();
    return stdphn;
  }
}
