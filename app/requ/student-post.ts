import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline } from 'ionicons/icons';
import type { CareerPost, CollegeEvent, StudentApplication } from '../../api/college';
import type { Digit } from '../../api/common';
import type { Answers } from '../../api/posts';
import { AskPayment, type GivenProof } from '../cmmnpsts/ask-payment';
import { careerCodes } from '../rules/careers';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { utcDay } from '../rules/dates';
import {
  type ApplyWays,
  applyWays,
  choosesClass,
  closedBecause,
  endsAfter,
  otherWays,
  registrationOpen,
  takesApplications,
} from '../rules/event-terms';
import { accountsOf, proofMembers } from '../rules/payment';
import { isCareer, kindName } from '../rules/post-kinds';
import { told } from '../rules/texts';
import { ticketPrice } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedCategory, storedUser } from '../services/sign-in';
import { CollegeEventCard } from '../shared/college/college-event-card';
import { QuestionsForm, answersCheck, hasAnswers, noAnswers } from '../shared/events/questions-form';
import { TicketChoice } from '../shared/events/ticket-choice';
import { LoadFailed } from '../shared/lists/load-failed';
import { Actions } from '../shared/page/actions';
import { Leaving } from '../shared/page/leaving';
import { SharePost, shareLink } from '../shared/page/share-post';
import { Visit } from '../shared/page/visit';
import { type Turn, Turns } from '../shared/sending/turns';
import { studentApplication } from './application';
import { CareerCard } from './career-card';
import { LatestLoad } from './latest-load';
import { Opening } from './opening';
import { PostHeader } from './post-header';

const forWhomCareer: Record<string, string> = {
  1: 'This post is for Normal Students',
  2: 'This post for Differently Abled Students',
  3: 'This post is for Transgender Students',
};

const forWhomEvent: Record<string, string> = {
  1: 'This Event is for Students!!',
  2: 'This Event for Differently Abled Students',
  3: 'This Event for Transgender Students',
};

/** A career at a company or an event of a college, to apply to. */
@Component({
  selector: 'app-student-post',
  templateUrl: './student-post.html',
  styleUrl: './requ.css',
  imports: [
    Actions,
    CareerCard,
    CollegeEventCard,
    IonButton,
    IonContent,
    IonIcon,
    LoadFailed,
    PostHeader,
    QuestionsForm,
    TicketChoice,
  ],
})
export class StudentPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly proof = inject(AskPayment);
  private readonly given: GivenProof = {};
  private readonly sharing = inject(SharePost);
  protected readonly loads = inject(LatestLoad);
  private readonly turns = new Turns();

  private readonly student = storedUser('student');
  /** A switch may have left a student's record behind that knows its kind better than the stored category. */
  private readonly stdctg = storedCategory()?.stdctg || this.student?.stdctg || '';
  protected readonly stdlogin = !!this.student;
  protected readonly currDate = utcDay();
  protected readonly answers = noAnswers();

  private readonly itvwdate: { pstrid: Digit; ctg: string };

  protected career?: CareerPost;
  protected event?: CollegeEvent;
  protected applaystatus = 0;
  /** The application to the event, of which the answers are shown. */
  protected vntpstrdata?: Answers;
  protected currentDate = this.scrpt.newdate();
  protected prcclss = '';

  constructor() {
    addIcons({ checkmarkOutline });
    inject(Leaving).askIf(() => !this.vntpstrdata && !this.turns.taken && hasAnswers(this.answers));
    const visit = inject(Visit);
    const { parameters } = visit;
    const { post } = inject(Opening).senddata;
    // A post that was tapped on the map counts before anything that a link has left.
    this.itvwdate = {
      pstrid: parameters.pstrid ?? post?.id ?? '',
      ctg: (parameters.pstrid ? parameters.ctg : post?.ctg) ?? '',
    };
    visit.onEntry(() => this.reqreceived());
  }

  protected get title(): string {
    return kindName(this.itvwdate.ctg) ?? '';
  }

  protected get careerAhead(): boolean {
    return !!this.career && endsAfter(this.career.intrvwdt, this.career.enddt, this.currentDate);
  }

  protected get eventAhead(): boolean {
    return !!this.event && endsAfter(this.event.vntdt, this.event.enddt, this.currentDate);
  }

  /** Why the student can't apply. */
  protected get why(): string {
    const { career, event } = this;
    if (career) {
      if (this.applaystatus === careerCodes.rejected) return 'Your application was denied.';
      if (this.applaystatus) return '';
      if (!this.careerAhead) return 'The interview is over.';
      return this.stdlogin ? '' : 'Login to Student to Apply the Career Opportunity.';
    }
    if (this.vntpstrdata) return '';
    const login = this.stdlogin ? '' : 'Login to Student to apply for this Event Request.';
    return closedBecause(event!, this.eventAhead) || login;
  }

  protected get ways() {
    return applyWays(this.event!);
  }

  /** Whether the student can apply, perhaps with a sign-in only. */
  protected get canApply(): boolean {
    return !this.vntpstrdata && !closedBecause(this.event!, this.eventAhead);
  }

  protected get canChoose(): boolean {
    return this.canApply && choosesClass(this.event!);
  }

  /** Applies to a career. */
  protected pplycrprequest(post: CareerPost): Promise<void> {
    return this.turns.take((turn) => this.applyToCareer(post, turn));
  }

  /** Applies to an event: paying there, without paying, or paying now. */
  protected pplycrprequest1(event: CollegeEvent, way: keyof ApplyWays): Promise<void> {
    return this.turns.take((turn) => this.applyToEvent(event, way, turn));
  }

  protected std_share_post(): void {
    const { career, event } = this;
    if (career) {
      this.share('Company Name', career.crpname, career.intrvwdt, career, career.pstrid);
    } else if (event) {
      this.share('College Name', event.plcclgname, event.vntdt, event, event.vntid);
    }
  }

  private share(
    label: string,
    name: string,
    day: string,
    { startdt, enddt, ctg }: { startdt: string; enddt: string; ctg: string },
    pstrid: Digit,
  ): void {
    void this.sharing.share(
      told`${label} : ${name},\nDate : ${this.scrpt.formatDate(day)},\nTiming ${startdt} to ${enddt},\n` +
        `For more details please login to KeluApp,\n${shareLink('std_post', { pstrid, ctg })}`,
    );
  }

  private async applyToCareer(post: CareerPost, turn: Turn): Promise<void> {
    const ahead = takesApplications(post.intrvwdt, post.enddt, this.scrpt.newdate());
    const forAll = same(post.stdctg, 0);
    const ready = passes(this.scrpt, () => [
      [ahead, 'Interview time has Elapsed'],
      [forAll || same(post.stdctg, this.stdctg), forWhomCareer[post.stdctg] ?? ''],
    ]);
    if (!ready) return;
    const sending = this.send(
      this.application(post, post.pstrid),
      'You are not Eligible for this poster, because any/all required criteria did not match with your Profile!!',
    );
    if (await turn.reply(sending)) this.applaystatus = careerCodes.applied;
  }

  private async applyToEvent(shown: CollegeEvent, way: keyof ApplyWays, turn: Turn): Promise<void> {
    const paysNow = way === 'payNow';
    if (!this.mayApply(shown, paysNow)) return;
    if (paysNow && !((await this.isStillOpen(turn)) && this.mayApply(this.event!, paysNow))) return;
    const event = this.event!;
    let application = { ...this.application(event, event.vntid), prcclss: this.prcclss };
    if (paysNow) {
      const pdprz = ticketPrice(event, this.prcclss, this.currDate);
      const payment = await this.proof.ask(pdprz, accountsOf(event), 'organizer', this.given);
      if (!payment) return;
      application = { ...application, pdprz, ...proofMembers(payment) };
    }
    const sending = this.send(application, 'You are not Eligible for this poster');
    if (!(await turn.reply(sending))) return;
    this.vntpstrdata = application;
    await this.reqreceived();
  }

  private mayApply(event: CollegeEvent, paysNow: boolean): boolean {
    const ahead = takesApplications(event.vntdt, event.enddt, this.scrpt.newdate());
    const registration = registrationOpen(event, this.scrpt.GetFormattedDate());
    const paymentOpen = !paysNow || event.prrgs !== 'Yes' || (event.prrdt ?? '') >= this.currDate;
    return passes(this.scrpt, () => [
      [ahead, 'Event time has Elapsed'],
      [same(event.stdctg, this.stdctg), forWhomEvent[event.stdctg] ?? ''],
      answersCheck(event, this.answers, 'Please answer the Questions!!'),
      [!paysNow || !this.canChoose || !!this.prcclss, 'Please Select Ticket Class!!', 'class'],
      [registration, 'Please Check Prior Registration Date !!'],
      [paymentOpen, 'Prior Registration is Closed for this Event!!'],
    ]);
  }

  protected async reqreceived(): Promise<void> {
    if (await this.look()) this.prcclss = '';
  }

  /** Nobody pays for an event that is cancelled, or has been applied to from elsewhere. */
  private async isStillOpen(turn: Turn): Promise<boolean> {
    const known = await turn.reply(this.look());
    if (!turn.isAwaited()) return false;
    const applied = this.vntpstrdata && 'You have already Applied for this poster';
    const changed = !this.ways.payNow && otherWays;
    const why = known ? applied || this.why || changed : 'Something went wrong please try again';
    if (why) this.scrpt.presentToast(why);
    return !why;
  }

  /** Shows how the post stands now. Whether there was an answer. */
  private async look(): Promise<boolean> {
    const mgsphn = this.student?.mgsphn ?? '';
    const loaded = await this.loads.load(async () => {
      const reply = await this.authService.mgspostData({ ...this.itvwdate, mgsphn }, 'itvwdatepply');
      const [post, own] = reply.requestData ?? [];
      if (!post) return undefined;
      const applied = isCareer(post.ctg) ? undefined : await this.vntppldrnt(post as CollegeEvent);
      return { post, own, applied };
    });
    if (!loaded) return false;
    const { post, own, applied } = loaded;
    this.itvwdate.ctg = post.ctg;
    this.currentDate = this.scrpt.newdate();
    if (isCareer(post.ctg)) {
      this.career = post as CareerPost;
      this.applaystatus = parseInt(String(own?.status ?? 0), 10) || 0;
    } else {
      this.event = post as CollegeEvent;
      if (applied) this.vntpstrdata = applied;
    }
    return true;
  }

  /** The application to an event, when there is one. */
  private async vntppldrnt(event: CollegeEvent): Promise<Answers | undefined> {
    try {
      return (await this.authService.mgspostData(this.application(event, ''), 'vntppldrnt')).requestData;
    } catch {
      this.scrpt.presentToast('Something went wrong please try again');
      return undefined;
    }
  }

  private send(application: StudentApplication, noteligible: string): Promise<boolean> {
    const sent = { ...application, reqdt: this.scrpt.newdate() };
    return this.scrpt.carryOut({
      post: () => this.authService.mgspostData(sent, 'pplycrprequest'),
      look: async (refused) => {
        const applied = await this.hasApplied();
        if (refused && !applied) await this.look();
        return applied;
      },
      loader: 'Loading',
      thanks: 'You have Applied successfully for this poster',
      refusals: {
        applied: 'You have already Applied for this poster',
        // Paying takes a while, in which the organiser may have cancelled.
        noteligible: () => this.why || noteligible,
        'seats filled': 'Seats Filled',
      },
      failure: 'Something went wrong please try again',
    });
  }

  private async hasApplied(): Promise<boolean> {
    const { career, event } = this;
    if (event && !career) {
      return !!(await this.authService.mgspostData(this.application(event, ''), 'vntppldrnt')).requestData;
    }
    const question = { ...this.itvwdate, mgsphn: this.student?.mgsphn ?? '' };
    const { requestData } = await this.authService.mgspostData(question, 'itvwdatepply');
    return Number(requestData![1]?.status) > 0;
  }

  private application(post: CareerPost | CollegeEvent, pstrid: Digit): StudentApplication {
    const student = {
      mgsid: this.student?.mgsid ?? '',
      mgsphn: this.student?.mgsphn ?? '',
      stdctg: this.stdctg,
    };
    return studentApplication(post, student, this.answers, { pstrid });
  }
}
