/*
 * Loads one application by the `bldid` among the page's parameters, and lets the user cancel it or
 * rate it. `blddetails` fills `donation`, and the state lines, the code and the right to cancel
 * are worked out from that record and the moment kept with it. Cancelling and rating share one
 * `Sender` built on the same load: each gives it a post, and a `done` that copies the change into
 * the loaded record, so it needn't be fetched again. The donor's name has a load of its own, which
 * only the message of a cancellation waits for.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import type { DonationQuestion, DonationRecord } from '../../api/donations';
import { same } from '../rules/codes';
import { momentText } from '../rules/dates';
import { bloodRequestCodes, donationCodes, donationLines } from '../rules/donation-states';
import { dayPassed, foodLines, minutePassed, questionsOf } from '../rules/event-terms';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { EntryCode } from '../shared/check-in/entry-code';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { spacedList } from '../shared/events/eligibility';
import { type Feedback, RatingCard } from '../shared/feedback/rating-card';
import { gone } from '../shared/lists/list-load';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Joined } from '../shared/page/joined.pipe';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { MapLink } from '../shared/places/map-link';
import { OwnDetails } from '../shared/sending/own-details';
import { Sender } from '../shared/sending/sender';
import { DatedHeading } from './dated-heading';
import { AskCancellation, feedbackWords } from './own-application';

/** The user's application to donate blood. */
@Component({
  selector: 'app-ordhistory-donation-history',
  templateUrl: './donation-history.html',
  styleUrl: './donation-history.css',
  host: { class: 'view' },
  imports: [
    AnsweredQuestions,
    Contact,
    DatedHeading,
    EntryCode,
    Fact,
    Header,
    IonButton,
    IonButtons,
    IonContent,
    Joined,
    LoadNote,
    MapLink,
    RatingCard,
  ],
})
export class DonationHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly lifecycle = inject(PageLifecycle);
  /**
   * Read with `?.` everywhere below, so a missing user gives empty strings in the requests, not an
   * exception.
   */
  protected readonly user = storedUser('bloodUser');
  /** The donor's name, for the message to the requester. */
  private readonly name = new OwnDetails(async () => this.user?.cusname || (await this.bldcusnm()));

  /**
   * Has to stand above `sender`, which takes it in its own initialiser: class fields are set in
   * the order in which they are written.
   */
  protected readonly donation = new RecordLoad(() => this.blddetails());
  private readonly sender = new Sender(this.donation);
  private readonly cancellation = inject(AskCancellation);

  /**
   * Spread into a new object, so that the label of the button isn't added to the constant that
   * other views import.
   */
  protected readonly feedbackWords = { ...feedbackWords, submit: 'SUBMIT' };

  protected readonly same = same;
  protected readonly codes = donationCodes;
  protected readonly moment = momentText;
  protected readonly food = foodLines;
  protected readonly spacedList = spacedList;

  constructor() {
    this.donation.loadOnEntry();
    // Not awaited, so the page doesn't wait for the name. `cancel` does, through `needed()`.
    void this.name.load();
  }

  /**
   * Goes by the moment of the load, as `canCancel` and `showsCode` do, so that the state, the
   * button and the code agree about the time.
   */
  protected lines(donation: DonationRecord): string[] {
    return donationLines(donation, this.donation.moment);
  }

  protected hasQuestions(donation: DonationRecord): boolean {
    return questionsOf(donation).length > 0;
  }

  /**
   * Needs both: the application still stands and the request itself is still open. A cancellation
   * changes `status`, which ends `canCancel` and `showsCode` together.
   */
  private isOpen({ status, active }: DonationRecord): boolean {
    return same(status, donationCodes.applied) && same(active, bloodRequestCodes.open);
  }

  /**
   * Ends by the minute, whereas `showsCode` ends by the day. For a donation that starts at 10:00,
   * at 10:30 on that day it is too late to cancel, but the code still shows.
   */
  protected canCancel(donation: DonationRecord): boolean {
    return this.isOpen(donation) && !minutePassed(donation.blddt, donation.startdt, this.donation.moment);
  }

  protected showsCode(donation: DonationRecord): boolean {
    return this.isOpen(donation) && !dayPassed(donation.blddt, this.donation.moment);
  }

  protected bldcncl(donation: DonationRecord): void {
    void this.sender.send(async () => {
      const reason = await this.cancellation.ask(
        'Blood Request',
        donation.bldpstrdataid,
        'The recipient gets your reason by SMS.',
      );
      // `ask` gives undefined if the phone is offline. Without a reason there is nothing to send.
      if (!reason) return undefined;
      return {
        post: () => this.cancel(donation, reason),
        // Changes the loaded record in place: `isOpen` is false from then on, and `reason` is
        // there for the state lines.
        done: () => Object.assign(this.donation.record!, { status: donationCodes.cancelled, reason }),
        thanks: 'You have Successfully Cancelled this Blood Request',
        // Judges the record that the load holds now, not the argument `donation`, which was taken
        // before the user typed his reason. Meanwhile the start may have passed or the record may
        // have been loaded again.
        why: () => (this.canCancel(this.donation.record!) ? undefined : gone),
      };
    });
  }

  /**
   * An arrow function in a field, so that it keeps its `this` when it is handed on as a plain
   * value. Unlike `bldcncl` it gives back the promise.
   */
  protected readonly bldrating = (feedback: Feedback): Promise<unknown> =>
    this.sender.send(() => {
      const rating = { id: this.donation.record!.bldpstrdataid, ...feedback };
      return {
        post: () => this.authService.bldpostData(rating, 'bldfdbck'),
        done: () => Object.assign(this.donation.record!, feedback),
        thanks: 'Thanks for your Feedback',
      };
    });

  /**
   * The body of both reading requests. On the first load there is no record yet, so `otp` is
   * empty; a later load sends the one from the record. The name is whatever its own load has found
   * by then.
   */
  private question(): DonationQuestion {
    return {
      bldid: this.lifecycle.parameters.bldid ?? null,
      otp: this.donation.record?.otp ?? '',
      bldcusid: this.user?.bldcusid ?? '',
      bldcusphn: this.user?.cusphone ?? '',
      bldcusnm: this.name.details,
    };
  }

  private async cancel(donation: DonationRecord, reason: string) {
    const name = await this.name.needed();
    // The text begins with the name, so an empty name would leave a space in front, which `trim`
    // takes off. The two `cusrsp` members come from the record, not from the signed-in user.
    const cancellation = {
      id: donation.bldpstrdataid,
      status: donationCodes.cancelled,
      reason,
      text: told`${name} Cancelled this Blood Request ${donation.bldgrup}. Reason: ${reason}`.trim(),
      cusrspid: donation.bldcusid,
      cusrspphn: donation.bldcusphn,
    } as const;
    return this.authService.bldpostData(cancellation, 'bldcuscnl');
  }

  /**
   * Asked only if the stored user has no `cusname`.
   */
  private async bldcusnm(): Promise<string | null | undefined> {
    return (await this.authService.bldpostData(this.question(), 'bldcusnm')).bldcusnm?.cusname;
  }

  private async blddetails(): Promise<DonationRecord> {
    const { bldHistoryData: donation } = await this.authService.bldpostData(this.question(), 'blddetails');
    // A reply without a record has to fail here, because the methods above read the fields of
    // `donation.record` without checking them.
    if (!donation) throw new Error('The server has no such application');
    return donation;
  }
}
