/*
 * Shows one blood request, named by the route's `bldid`, and sends the user's offer to donate.
 * `found` holds the request together with the user's application, and the getters derive from that
 * pair whether the user has applied and whether the request is closed. The user's profile is
 * loaded separately into `donor`, which fills the records that `blddate` builds. Applying loads
 * both again, runs its checks in stages, and hands the sender a task only if they all pass.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline } from 'ionicons/icons';
import type { BloodApplication, BloodProfile, BloodRequestRecord } from '../../api/blood';
import type { Digit } from '../../api/common';
import { passes } from '../rules/checks';
import { accountCodes, same } from '../rules/codes';
import { ageOn, momentText } from '../rules/dates';
import { bloodRequestCodes } from '../rules/donation-states';
import { endsAfter, foodLines, takesApplications } from '../rules/event-terms';
import { priceText } from '../rules/money';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { AnswerFields, answersCheck, hasAnswers, noAnswers } from '../shared/events/answer-fields';
import { canDonate, spacedList, wantedGroups } from '../shared/events/eligibility';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { SharePost, shareLink } from '../shared/page/share-post';
import { MapLink } from '../shared/places/map-link';
import { CompleteProfile } from '../shared/sending/complete-profile';
import { Sender, type Task } from '../shared/sending/sender';
import { PostHeader } from './post-header';

/** A request, and the user's application if there is one. */
type Found = [BloodRequestRecord, object | ''];

/** Somebody needs blood; the user may offer to donate. */
@Component({
  selector: 'app-blood-post',
  templateUrl: './blood-post.html',
  styleUrl: './requ.css',
  imports: [
    Actions,
    Contact,
    Fact,
    IonButton,
    IonContent,
    IonIcon,
    Joined,
    LoadNote,
    MapLink,
    PostHeader,
    AnswerFields,
  ],
})
export class BloodPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly completeProfile = inject(CompleteProfile);
  private readonly sharing = inject(SharePost);
  private readonly lifecycle = inject(PageLifecycle);

  /**
   * May be undefined, so the other members read it with `?.` or test it first; only `apply` relies
   * on it being there.
   */
  protected readonly user = storedUser('bloodUser');
  protected readonly answers = noAnswers();
  protected readonly priceText = priceText;
  protected readonly wantedGroups = (request: BloodRequestRecord) => spacedList(wantedGroups(request));

  protected readonly found = new RecordLoad(() => this.blddatepply());
  /**
   * Must stay below `found`: field initialisers run in order, and the sender needs the finished
   * object.
   */
  private readonly sender = new Sender(this.found);

  private donor?: BloodProfile;

  constructor() {
    addIcons({ checkmarkOutline });
    // Asks before leaving only while there are answers to lose: none are typed at first, and after
    // applying they have been sent.
    inject(Leaving).askIf(() => !this.applied && hasAnswers(this.answers));
    // Not waited for, and `bldmlnmdtls` catches its own failure, so the request can be shown
    // without the profile.
    void this.bldmlnmdtls(this.blddate());
    this.lifecycle.onEntry(() => this.found.load());
  }

  /**
   * Undefined until the request has loaded. `closed` and `food` read it with `!`, so they may be
   * used only after that.
   */
  protected get bldplydata1(): BloodRequestRecord | undefined {
    return this.found.record?.[0];
  }

  /**
   * The second part of the pair is '' if there is no application. An object counts as one, even if
   * it is empty.
   */
  protected get applied(): boolean {
    return !!this.found.record?.[1];
  }

  /**
   * Either of the request's two phone numbers makes it the user's own. Without a user or a loaded
   * request the result is false.
   */
  protected get ownRequest(): boolean {
    const { user, bldplydata1: request } = this;
    return (
      !!user &&
      !!request &&
      [request.bldcusphn, request.bldcrpphn].some((phone) => same(phone, user.cusphone))
    );
  }

  protected get canApply(): boolean {
    return !this.applied && !this.closed;
  }

  /** Why the user can't apply. */
  protected get why(): string {
    // The order decides which reason is shown. Somebody who has applied gets none, a visitor is
    // told to log in even if the request is closed, and the creator learns that before any reason
    // from `closed`.
    if (this.applied) return '';
    if (!this.user) return 'Login to Blood to apply for this Request';
    return this.ownRequest ? 'Blood Request is created by you' : this.closed;
  }

  /** Why nobody can apply, or why this user can't apply again. */
  private readonly bar = () => (this.applied ? 'You have already Applied' : this.closed);

  /** Why nobody can apply. */
  private get closed(): string {
    // Returns '' while the request is open, so callers can use the text as a condition too. The
    // states come before the time: a cancelled request that is also over is called cancelled.
    const { active, blddt, enddt, usractive } = this.bldplydata1!;
    if (same(active, bloodRequestCodes.cancelled)) return 'This request is cancelled.';
    if (same(active, bloodRequestCodes.completed)) return 'This request is completed.';
    if (!endsAfter(blddt, enddt, this.found.moment)) return 'This request is over.';
    return same(usractive, accountCodes.active) ? '' : 'Nobody can apply for this request now.';
  }

  /**
   * Needs both a value in `bldperunt` and a `wllpay` of 1; one without the other isn't enough.
   */
  protected get pays(): boolean {
    return !!this.bldplydata1?.bldperunt && same(this.bldplydata1.wllpay, 1);
  }

  protected get food(): string[] {
    return foodLines(this.bldplydata1!);
  }

  /**
   * A text pattern replaces only the first match, so 'a b c' would become 'a @ b c'.
   */
  protected created(reqdt: string): string {
    return momentText(reqdt).replace(' ', ' @ ');
  }

  protected pplycusbld(): void {
    void this.sender.send(() => this.apply());
  }

  /**
   * Does nothing until the request has loaded. The link carries the route's `bldid` under the name
   * `bldpstid`.
   */
  protected share_post(): void {
    const request = this.bldplydata1;
    if (!request) return;
    void this.sharing.share(
      told`Wanted ${request.bldgrup} Blood Group near your Location on ${this.scrpt.formatDate(request.blddt)} ` +
        told`Timing ${request.startdt} to ${request.enddt} For more details please login to KeluApp\n` +
        shareLink('bld_post', { bldpstid: this.lifecycle.parameters.bldid ?? '' }),
    );
  }

  /**
   * Gives the sender a task, or undefined if a step fails. The connection and the request's time
   * are checked first, because they need no call to the server.
   */
  private async apply(): Promise<Task | undefined> {
    const { blddt, enddt } = this.bldplydata1!;
    const ahead = takesApplications(blddt, enddt, this.scrpt.newdate());
    const ready = passes(this.scrpt, () => [
      this.networkonline.onlineCheck,
      [ahead, 'Request time has Elapsed'],
    ]);
    if (!ready) return undefined;
    // Needs a signed-in user; without one, destructuring would throw.
    const { bldcusid, cusphone } = this.user!;
    // Loads both again: the profile decides whether the user may donate, and the request may have changed.
    const [donor] = await this.scrpt.lookUp(() =>
      Promise.all([this.bldmlnmdtls({ bldcusid, cusphone }), this.found.fetch()]),
    );
    // The user may have left during the loads. Stopping here avoids messages about a page that is
    // no longer shown, and nothing is sent.
    if (!this.lifecycle.isShown) return undefined;
    // A failed profile load arrives as an undefined `donor`, because `bldmlnmdtls` doesn't reject.
    // `bar` is asked after the loads, and its text serves as condition and message: for somebody
    // who has applied, the row is false with 'You have already Applied'.
    const isPossible = passes(this.scrpt, () => [
      [!!donor, 'Something went wrong please try again'],
      [!this.bar(), this.bar()],
    ]);
    const request = this.bldplydata1!;
    const application = isPossible && this.application(request, donor!);
    if (!application) return undefined;
    // `done` puts the application into the second place of the pair, which makes `applied` true
    // without another load. `bar` can be passed on bare because it is an arrow function and keeps
    // its `this`.
    return {
      post: () => this.authService.bldpostData(application, 'pplycusbld'),
      done: () => (this.found.record = [request, application]),
      thanks: 'You have Successfully applied.',
      why: this.bar,
      failure: 'Something went wrong please try again',
    };
  }

  /** The application of somebody who may donate; everybody else is told why not. */
  private application(request: BloodRequestRecord, donor: BloodProfile): BloodApplication | undefined {
    const complete = this.completeProfile.check(
      [
        ['Name', donor.cusname],
        ['Date of Birth', donor.cusdbh],
      ],
      'Ok',
    );
    const groups = wantedGroups(request);
    // `complete` comes first, so nobody without a name and date of birth is told that their blood
    // group or age doesn't fit. `age` reads the `donor` field, which the load in `apply` has just
    // renewed.
    const fits =
      complete &&
      passes(this.scrpt, () => [
        [canDonate(groups, donor.bldgrup, this.age()), donorRule(groups)],
        answersCheck(request, this.answers, 'Please Fill all the Answer for the Organization questions'),
      ]);
    if (!fits) return undefined;
    // `blddate` comes first because it leaves members such as `bldgrup` and `startdt` blank, and
    // the request's values must replace them. It also brings the user's answers.
    return {
      ...this.blddate(),
      reqdt: this.scrpt.newdate(),
      nounts: request.nounts,
      bldgrup: request.bldgrup,
      startdt: request.startdt,
      enddt: request.enddt,
      cusorgid: request.bldcusid,
      cusorgphn: request.bldcusphn,
      text: told`${donor.cusname} Applied  for this Blood Request.`,
    };
  }

  private async bldmlnmdtls(
    user: BloodApplication | { bldcusid: Digit; cusphone: string },
  ): Promise<BloodProfile | undefined> {
    // A failed call ends as undefined and leaves `donor` as it was, so callers test the result and
    // need no `catch`.
    try {
      const { cusData1 } = await this.authService.bldpostData(user, 'bldmlnmdtls');
      // An answer without a profile keeps the earlier one in `donor`, but the method still returns
      // undefined, so `apply` can tell that this load brought none.
      this.donor = cusData1 ?? this.donor;
      return cusData1;
    } catch {
      return undefined;
    }
  }

  private age(): number {
    return ageOn(this.scrpt.newdate(), this.donor?.cusdbh);
  }

  /**
   * An answer without `requestData` is turned into an error, so `found` sees a failed load and not
   * an empty record.
   */
  private async blddatepply(): Promise<Found> {
    const { requestData } = await this.authService.bldpostData(this.blddate(), 'blddatepply');
    if (!requestData) throw new Error('The server has no such request');
    return requestData;
  }

  /** The record for loading the request, and for applying to it. */
  private blddate(): BloodApplication {
    // Works without a user or profile: their members are then ''. An age of 0 or NaN also becomes
    // ''. `donor` is read at each call, so a record built after the profile has loaded carries the
    // name and e-mail address, which the one sent from the constructor can't.
    return {
      bldid: this.lifecycle.parameters.bldid ?? '',
      ctg: '',
      bldcusid: this.user?.bldcusid ?? '',
      bldcusphn: this.user?.cusphone ?? '',
      reqdt: '',
      bldcusmail: this.donor?.cusemail ?? '',
      bldcusnm: this.donor?.cusname ?? '',
      nounts: '',
      status: '',
      dob: this.age() || '',
      bldgrup: '',
      blddt: '',
      startdt: '',
      enddt: '',
      cusorgid: '',
      cusorgphn: '',
      text: '',
      ...this.answers,
      scrnsht: '',
      paysts: '',
      pymtmd: '',
      pdprz: '',
    };
  }
}

/**
 * A comma is the sign of more than one group: 'A+,O+' gives 'are', and 'O+' gives 'is'.
 */
function donorRule(groups: string): string {
  const are = groups.includes(',') ? 'are' : 'is';
  return `Eligible blood group ${are} ${groups}and Donor age must be between 18 and 65 yrs old`;
}
