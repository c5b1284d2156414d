/*
 * Shows one career or event post and sends the student's application to it. `itvwdatepply` loads
 * either a career with its status or an event with the student's earlier application, and
 * `found.record` holds the result. The getters read from that record, so replacing it after a
 * successful application is enough to switch the page to its applied state. Applying runs through
 * `sender`: the checks come first, then the post is loaded again and compared with what the
 * student saw, then an event asks for payment or confirmation, and only then is the task for
 * posting built.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline } from 'ionicons/icons';
import type { CareerPost, CollegeEvent, StudentApplication } from '../../api/college';
import type { Digit } from '../../api/common';
import type { Answers } from '../../api/posts';
import { TicketPayments } from '../cmmnpsts/ticket-payments';
import { careerCodes } from '../rules/careers';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { dayText, utcDay } from '../rules/dates';
import { canPayLaterCheck } from '../rules/event-payments';
import {
  type ApplyWays,
  applyWays,
  choosesClass,
  closedBecause,
  endsAfter,
  eventTerms,
  otherWays,
  registrationOpen,
  takesApplications,
} from '../rules/event-terms';
import { proofMembers } from '../rules/payment';
import { isCareer, kindName } from '../rules/post-kinds';
import { told } from '../rules/texts';
import { ticketPrice } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedCategory, storedUser } from '../services/sign-in';
import { CollegeEventCard } from '../shared/college/college-event-card';
import { AnswerFields, answersCheck, hasAnswers, ownAnswers } from '../shared/events/answer-fields';
import { TicketChoice } from '../shared/events/ticket-choice';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { SharePost, shareLink } from '../shared/page/share-post';
import { Sender, type Task } from '../shared/sending/sender';
import { studentApplication } from './application';
import { CareerCard } from './career-card';
import { PostHeader } from './post-header';

const applied = 'You have already Applied for this poster';
const otherInterview = 'The interview has changed. Please look at it again.';

/**
 * Keyed by the career's `stdctg`. There is no entry for 0, because `applyToCareer` lets such a
 * career pass for every student.
 */
const forWhomCareer: Record<string, string> = {
  1: 'This post is for Normal Students',
  2: 'This post for Differently Abled Students',
  3: 'This post is for Transgender Students',
};

/**
 * Keyed by the event's `stdctg`. Unlike a career, an event has no value that admits everyone:
 * `mayApply` wants the same code as the student's.
 */
const forWhomEvent: Record<string, string> = {
  1: 'This Event is for Students!!',
  2: 'This Event for Differently Abled Students',
  3: 'This Event for Transgender Students',
};

/** A career or an event, with the student's application to it. */
interface Found {
  /**
   * A loaded record has either `career` or `event`, not both, and the getters and messages choose
   * their branch by which one is set.
   */
  career?: CareerPost;
  /**
   * Comes with a career only. 0 means that there is no application.
   */
  applaystatus?: number;
  event?: CollegeEvent;
  /**
   * Comes with an event only. It is undefined if the student hasn't applied, but also if the
   * lookup failed on the first load.
   */
  vntpstrdata?: Answers;
}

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
    LoadNote,
    PostHeader,
    AnswerFields,
    TicketChoice,
  ],
})
export class StudentPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  protected readonly payments = new TicketPayments();
  private readonly sharing = inject(SharePost);
  private readonly lifecycle = inject(PageLifecycle);

  private readonly student = storedUser('student');
  /** The kind of student. If the user has switched to another category since, only the student's own record has it. */
  private readonly stdctg = storedCategory()?.stdctg || this.student?.stdctg || '';
  protected readonly stdlogin = !!this.student;
  /** The day by which the price is shown and charged. */
  protected currDate = utcDay();
  protected readonly answers = ownAnswers();

  /**
   * `ctg` starts as the page parameter and is overwritten with the post's own value at each load,
   * so the title and the next question follow the server.
   */
  private readonly itvwdate: { pstrid: Digit; ctg: string };

  protected readonly found = new RecordLoad(() => this.itvwdatepply());
  private readonly sender = new Sender(this.found);

  constructor() {
    addIcons({ checkmarkOutline });
    inject(Leaving).askIf(() => !this.vntpstrdata && (hasAnswers(this.answers) || this.payments.isFilled));
    const { pstrid = '', ctg = '' } = this.lifecycle.parameters;
    this.itvwdate = { pstrid, ctg };
    // Paying goes on through the same method as a tap on the button, so a resumed payment passes
    // all the checks and the second load too.
    this.found.onLoaded = () =>
      this.payments.payOn(this.found, this.event!, () => this.pplycrprequest1('payNow'));
    this.lifecycle.onEntry(() => this.reqreceived());
  }

  protected get career(): CareerPost | undefined {
    return this.found.record?.career;
  }

  protected get event(): CollegeEvent | undefined {
    return this.found.record?.event;
  }

  protected get applaystatus(): number {
    return this.found.record?.applaystatus ?? 0;
  }

  /** The application to the event, of which the answers are shown. */
  protected get vntpstrdata(): Answers | undefined {
    return this.found.record?.vntpstrdata;
  }

  protected get title(): string {
    return kindName(this.itvwdate.ctg) ?? '';
  }

  /**
   * Judged by the moment kept in `found`, not by the clock. The clock is read when the student
   * applies, so a page left open can still show a career as ahead that `applyToCareer` then
   * refuses.
   */
  protected get careerAhead(): boolean {
    return !!this.career && endsAfter(this.career.intrvwdt, this.career.enddt, this.found.moment);
  }

  protected get eventAhead(): boolean {
    return !!this.event && endsAfter(this.event.vntdt, this.event.enddt, this.found.moment);
  }

  /** Why the student can't apply. */
  protected get why(): string {
    const { career, event } = this;
    // The order matters: a rejection is told first, any other status gives no reason because the
    // student has applied, and signing in is only asked for while the interview is still ahead.
    if (career) {
      if (this.applaystatus === careerCodes.rejected) return 'Your application was denied.';
      if (this.applaystatus) return '';
      if (!this.careerAhead) return 'The interview is over.';
      return this.stdlogin ? '' : 'Login to Student to Apply the Career Opportunity.';
    }
    if (this.vntpstrdata) return '';
    const login = this.stdlogin ? '' : 'Login to Student to apply for this Event Request.';
    // Needs a loaded record, since without a career it takes the event for granted. A closed event
    // is reported before the missing login, so that nobody signs in for nothing.
    return closedBecause(event!, this.eventAhead) || login;
  }

  /** Why the student can't apply, or can't apply again. */
  private get closed(): string {
    // Differs from `why` once there is an application: `why` may then be empty, which would let a
    // second application through.
    return this.applaystatus || this.vntpstrdata ? applied : this.why;
  }

  protected get ways() {
    return applyWays(this.event!);
  }

  /** True if the student can apply, or could after signing in. */
  protected get canApply(): boolean {
    return !this.vntpstrdata && !closedBecause(this.event!, this.eventAhead);
  }

  protected get canChoose(): boolean {
    return this.canApply && choosesClass(this.event!);
  }

  /** Applies to a career. */
  protected pplycrprequest(): void {
    void this.sender.send(() => this.applyToCareer());
  }

  /** Applies to an event. Depending on `way`, the student pays there, doesn't pay, or pays now. */
  protected pplycrprequest1(way: keyof ApplyWays): Promise<boolean> {
    return this.sender.send(() => this.applyToEvent(way));
  }

  protected std_share_post(): void {
    const { career, event } = this;
    if (career) {
      this.share('Company Name', career.crpname, career.intrvwdt, career, career.pstrid);
    } else if (event) {
      this.share('College Name', event.plcclgname, event.vntdt, event, event.vntid);
    }
  }

  /**
   * Careers and events name their times and category alike, so either fits the fourth parameter.
   * Name, day and id have different member names and are passed one by one.
   */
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

  private async applyToCareer(): Promise<Task | false> {
    const { intrvwdt, enddt, stdctg } = this.career!;
    // Takes the time of the tap, as the page may have been open for long.
    const ahead = takesApplications(intrvwdt, enddt, this.scrpt.newdate());
    const forAll = same(stdctg, 0);
    const ready = passes(this.scrpt, () => [
      [ahead, 'Interview time has Elapsed'],
      [forAll || same(stdctg, this.stdctg), forWhomCareer[stdctg] ?? ''],
    ]);
    // The cheap checks run first, so a student who can't apply causes no request to the server.
    if (!ready || !(await this.interviewStands())) return false;
    // Read again, because the second load has put a new object in the record.
    const career = this.career!;
    return {
      ...this.task(this.application(career, career.pstrid)),
      // Shows the new status without another load, and makes `closed` refuse a second tap.
      done: () => (this.found.record = { career, applaystatus: careerCodes.applied }),
    };
  }

  /** Loads the career again before the student applies, because the interview may have been moved. */
  private interviewStands(): Promise<boolean> {
    const terms = () => {
      // A function rather than a value, so that it reads the career that is in the record when it
      // is called, before or after the load.
      const { intrvwdt, startdt, enddt, ntrvwvnu } = this.career!;
      return { [otherInterview]: [dayText(intrvwdt), startdt, enddt, ntrvwvnu] };
    };
    return this.found.stands(terms, () => [[!this.closed, this.closed]]);
  }

  private async applyToEvent(way: keyof ApplyWays): Promise<Task | undefined> {
    const paysNow = way === 'payNow';
    if (!this.mayApply(this.event!, paysNow)) return undefined;
    // The checks run twice because the second load may bring other dates, questions or conditions,
    // and also renews `currDate`.
    if (!((await this.stands(way)) && this.mayApply(this.event!, paysNow))) return undefined;
    const event = this.event!;
    const { prcclss } = this.payments;
    // Built before the payment window opens, so the ticket class sent is the one the price was
    // worked out for.
    let application = { ...this.application(event, event.vntid), prcclss };
    if (paysNow) {
      const payment = await this.payments.pay(ticketPrice(event, prcclss, this.currDate), event);
      // Without a payment nothing is sent, and the event stays open to apply to.
      if (!payment) return undefined;
      application = { ...application, pdprz: payment.amt ?? '', ...proofMembers(payment) };
    } else if (!(await this.payments.confirmPayLater())) {
      return undefined;
    }
    return {
      ...this.task(application),
      // The application just sent takes the place of the one the server would return, which ends
      // `canApply` and the question on leaving.
      done: () => (this.found.record = { event, vntpstrdata: application }),
      long: paysNow,
      paidTo: application.scrnsht && told`the college (${event.plcphn})`,
    };
  }

  private mayApply(event: CollegeEvent, paysNow: boolean): boolean {
    const ahead = takesApplications(event.vntdt, event.enddt, this.scrpt.newdate());
    const registration = registrationOpen(event, this.scrpt.GetFormattedDate());
    // Matters only to those who pay now for an event with `prrgs` 'Yes'. The days are compared as
    // text and equal ones pass, so the last day still counts. A missing `prrdt` becomes '', which
    // sorts before any day, so paying is closed.
    const paymentOpen = !paysNow || event.prrgs !== 'Yes' || (event.prrdt ?? '') >= this.currDate;
    return passes(this.scrpt, () => [
      [ahead, 'Event time has Elapsed'],
      [same(event.stdctg, this.stdctg), forWhomEvent[event.stdctg] ?? ''],
      canPayLaterCheck(event, this.currDate),
      answersCheck(event, this.answers, 'Please answer the Questions!!'),
      [!paysNow || !this.canChoose || !!this.payments.prcclss, 'Please Select Ticket Class!!', 'class'],
      [registration, 'Please Check Prior Registration Date !!'],
      [paymentOpen, 'Prior Registration is Closed for this Event!!'],
    ]);
  }

  /**
   * Loads the post at each entry. The student has to choose the ticket class again, unless he was paying. "Try Again"
   * only loads the post, so the class stays chosen.
   */
  private reqreceived(): Promise<boolean> {
    // Cleared before the load, not after it: `onLoaded` may go on with a payment, and
    // `applyToEvent` reads the class then.
    this.payments.prcclss = '';
    return this.found.load();
  }

  /**
   * Loads the event again before the student applies. It may be cancelled or changed, or the student may have
   * applied on another phone.
   */
  private stands(way: keyof ApplyWays): Promise<boolean> {
    const terms = () => eventTerms(this.event!, this.payments.prcclss, this.currDate, way === 'payNow');
    // Both conditions are read from the newly loaded event. The chosen way is checked too, since
    // the event may no longer offer it.
    return this.found.stands(terms, () => [
      [!this.closed, this.closed],
      [this.ways[way], otherWays],
    ]);
  }

  private async itvwdatepply(): Promise<Found> {
    // Without a login the number is empty and the post is still asked for, so that visitors can
    // read it.
    const question = { ...this.itvwdate, mgsphn: this.student?.mgsphn ?? '' };
    const { requestData } = await this.authService.mgspostData(question, 'itvwdatepply');
    const [post, own] = requestData ?? [];
    if (!post) throw new Error('The server has no such post');
    this.itvwdate.ctg = post.ctg;
    if (isCareer(post.ctg)) {
      // The status may be a number, a text or missing. '2' gives 2, a missing one gives 0, and ''
      // gives NaN, which `|| 0` turns into 0.
      return { career: post as CareerPost, applaystatus: parseInt(String(own?.status ?? 0), 10) || 0 };
    }
    const event = post as CollegeEvent;
    // Renewed with each load of an event, so a page left open past midnight charges the price of
    // the new day.
    this.currDate = utcDay();
    // The event is returned only after the lookup, so on the first load `this.event` is still
    // undefined inside `vntppldrnt`, which is how it tells the first load from later ones.
    return { event, vntpstrdata: await this.vntppldrnt(event) };
  }

  /** The application to an event, when there is one. */
  private async vntppldrnt(event: CollegeEvent): Promise<Answers | undefined> {
    try {
      // The lookup sends the same kind of record as an application, with an empty post id.
      return (await this.authService.mgspostData(this.application(event, ''), 'vntppldrnt')).requestData;
    } catch (failure) {
      // On the first load, the event shows even without the application. Later, the load fails: otherwise a student who
      // has applied already could pay or apply again.
      if (this.event) throw failure;
      this.scrpt.presentToast('Something went wrong please try again');
      return undefined;
    }
  }

  private task(application: StudentApplication): Task {
    // The time is set once, when the task is built and any payment is done. Calling `post` again
    // would send the same time.
    const sent = { ...application, reqdt: this.scrpt.newdate() };
    const career =
      'You are not Eligible for this poster, because any/all required criteria did not match with your Profile!!';
    return {
      post: () => this.authService.mgspostData(sent, 'pplycrprequest'),
      loader: 'Loading',
      thanks: 'You have Applied successfully for this poster',
      // Paying takes a while, in which the organiser may have cancelled.
      why: () => this.closed,
      refusals: {
        applied,
        noteligible: this.career ? career : 'You are not Eligible for this poster',
        'seats filled': 'Seats Filled',
      },
      failure: 'Something went wrong please try again',
    };
  }

  /**
   * The id is a parameter because a career has it in `pstrid`, an event in `vntid`, and the lookup
   * leaves it empty. Without a login the student's id and number are empty.
   */
  private application(post: CareerPost | CollegeEvent, pstrid: Digit): StudentApplication {
    const student = {
      mgsid: this.student?.mgsid ?? '',
      mgsphn: this.student?.mgsphn ?? '',
      stdctg: this.stdctg,
    };
    return studentApplication(post, student, this.answers, { pstrid });
  }
}
