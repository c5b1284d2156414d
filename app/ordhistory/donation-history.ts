import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import type { DonationQuestion, DonationRecord } from '../../api/donations';
import { same } from '../rules/codes';
import { momentText } from '../rules/dates';
import { bloodRequestCodes, donationCodes, donationLines } from '../rules/donation-states';
import { dayPassed, foodLines, minutePassed, questionsOf } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { type Outcome, ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { QrCode } from '../shared/check-in/qr-code';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { needsText } from '../shared/events/eligibility';
import { type Feedback, type FeedbackWords, RatingCard } from '../shared/feedback/rating-card';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { MapLink } from '../shared/places/map-link';
import { AskReason } from '../shared/sending/ask-reason';

const noReason = 'Please provide valid reason to cancel this Blood Request';

/** The user's application to donate blood. */
@Component({
  selector: 'app-ordhistory-donation-history',
  templateUrl: './donation-history.html',
  styleUrl: './history.css',
  host: { class: 'view' },
  imports: [
    AnsweredQuestions,
    Contact,
    Fact,
    Header,
    IonButton,
    IonButtons,
    IonContent,
    ListNote,
    MapLink,
    QrCode,
    RatingCard,
  ],
})
export class DonationHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly reason = inject(AskReason);
  private readonly visit = inject(Visit);
  private readonly user = storedUser('blduserData');
  /** The donor's name, for the message to the recipient. */
  private bldcusnm = this.user?.cusname;

  protected readonly list = new ListLoad(() => this.blddetails());
  private currDatechk = this.scrpt.newdate();

  protected readonly feedbackWords: FeedbackWords = {
    noStar: 'Please select star for the Rating',
    tooLong: 'Rating text cannot be more than 300 characters',
    most: 300,
    submit: 'SUBMIT',
  };

  protected readonly same = same;
  protected readonly moment = momentText;
  protected readonly food = foodLines;
  protected readonly groups = needsText;

  constructor() {
    void this.list.load();
    if (!this.bldcusnm) void this.fetchName();
  }

  protected lines(donation: DonationRecord): string[] {
    return donationLines(donation, this.currDatechk);
  }

  protected hasQuestions(donation: DonationRecord): boolean {
    return questionsOf(donation).length > 0;
  }

  private isOpen({ status, active }: DonationRecord): boolean {
    return same(status, donationCodes.applied) && same(active, bloodRequestCodes.open);
  }

  protected canCancel(donation: DonationRecord): boolean {
    return this.isOpen(donation) && !minutePassed(donation.blddt, donation.startdt, this.currDatechk);
  }

  protected showsCode(donation: DonationRecord): boolean {
    return this.isOpen(donation) && !dayPassed(donation.blddt, this.currDatechk);
  }

  protected qrcode({ otp }: DonationRecord): string {
    return `${otp}${this.user?.bldcusid}`;
  }

  protected async bldcncl(donation: DonationRecord): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const reason = await this.reason.ask({
      header: 'Blood Request Cancel',
      message: noReason,
      empty: noReason,
      long: 'Please provide the valid reason with in 200 character..',
    });
    if (!reason) return;
    const notice = `Cancelled this Blood Request ${donation.bldgrup}. Reason: ${reason}`;
    const cancellation = {
      id: donation.bldpstrdataid,
      status: 5,
      reason,
      text: this.bldcusnm ? `${this.bldcusnm} ${notice}` : notice,
      cusrspid: donation.bldcusid,
      cusrspphn: donation.bldcusphn,
    } as const;
    await this.send(
      () => this.authService.bldpostData(cancellation, 'bldcuscnl'),
      'You have Successfully Cancelled this Blood Request',
    );
  }

  protected readonly bldrating = (feedback: Feedback): Promise<void> => {
    const rating = { id: this.list.rows[0].bldpstrdataid, ...feedback };
    return this.send(() => this.authService.bldpostData(rating, 'bldfdbck'), 'Thanks for your Feedback');
  };

  private async send(post: () => Promise<Outcome>, thanks: string): Promise<void> {
    if (await this.scrpt.carryOut('Loading...', post, thanks)) await this.list.load();
  }

  private question(): DonationQuestion {
    return {
      bldid: this.visit.parameters['bldid'] ?? null,
      otp: this.list.rows[0]?.otp ?? '',
      bldcusid: this.user?.bldcusid ?? '',
      bldcusphn: this.user?.cusphone ?? '',
      bldcusnm: this.bldcusnm,
    };
  }

  private async fetchName(): Promise<void> {
    const reply = await this.authService.bldpostData(this.question(), 'bldcusnm').catch(() => undefined);
    this.bldcusnm = reply?.bldcusnm?.cusname;
  }

  private async blddetails(): Promise<DonationRecord[]> {
    const { bldHistoryData: donation } = await this.authService.bldpostData(this.question(), 'blddetails');
    this.currDatechk = this.scrpt.newdate();
    if (!donation) throw new Error('The server has no such application');
    return [donation];
  }
}
