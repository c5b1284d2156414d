import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline, shareSocialOutline } from 'ionicons/icons';
import type { CareerPost, CollegeEvent, StudentApplication } from '../../api/college';
import type { Digit } from '../../api/common';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedCategory, storedUser } from '../services/sign-in';
import { passes } from '../shared/checks';
import { same } from '../shared/codes';
import { utcDay } from '../shared/dates';
import {
  type ApplyWays,
  applyWays,
  choosesClass,
  endsAfter,
  questionsOf,
  registrationOpen,
  takesApplications,
} from '../shared/event-terms';
import { Header } from '../shared/header';
import { AskPayment, accountsOf } from '../shared/ask-payment';
import type { PaymentProof } from '../shared/payment';
import { isCareer, postKinds } from '../shared/post-kinds';
import { QuestionsForm, allAnswered, noAnswers } from '../shared/questions-form';
import { SendApplication } from '../shared/send-application';
import { SharePost, shareLink } from '../shared/share-post';
import { TicketChoice } from '../shared/ticket-choice';
import { ticketPrice } from '../shared/tickets';
import { studentApplication } from './application';
import { CareerCard } from './career-card';
import { CollegeEventCard } from './college-event-card';
import { Opening } from './opening';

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
    CareerCard,
    CollegeEventCard,
    Header,
    IonButton,
    IonButtons,
    IonContent,
    IonIcon,
    QuestionsForm,
    TicketChoice,
  ],
})
export class StudentPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly proof = inject(AskPayment);
  private readonly sharing = inject(SharePost);
  private readonly sender = inject(SendApplication);

  private readonly student = storedUser('mgsstdntsData');
  /** A switch may have left a student's record behind that knows its kind better than the stored category. */
  private readonly stdctg = storedCategory()?.stdctg ?? this.student?.stdctg ?? '';
  protected readonly stdlogin = !!this.student;
  protected readonly currDate = utcDay();
  protected readonly answers = noAnswers();

  private readonly itvwdate: { pstrid: Digit; ctg: string };

  protected career?: CareerPost;
  protected event?: CollegeEvent;
  protected applaystatus = 0;
  /** The application to the event. */
  protected vntpstrdata?: object;
  protected currentDate = this.scrpt.newdate();
  protected prcclss = '';

  private load = 0;

  constructor() {
    addIcons({ checkmarkOutline, shareSocialOutline });
    const opening = inject(Opening);
    const { parameters, senddata } = opening;
    const link = (senddata ?? {}) as { id?: string; ctg?: string };
    // A post that was tapped on the map counts before anything that a link has left.
    this.itvwdate = {
      pstrid: parameters['pstrid'] ?? link.id ?? '',
      ctg: (parameters['pstrid'] ? parameters['ctg'] : link.ctg) ?? '',
    };
    opening.onEntry(() => this.reqreceived());
  }

  protected get title(): string {
    return postKinds[this.itvwdate.ctg] ?? '';
  }

  protected get careerAhead(): boolean {
    return !!this.career && endsAfter(this.career.intrvwdt, this.career.enddt, this.currentDate);
  }

  protected get canApply(): boolean {
    const { event } = this;
    return !!event && !this.vntpstrdata && endsAfter(event.vntdt, event.enddt, this.currentDate);
  }

  protected get ways() {
    return applyWays(this.event!);
  }

  protected get canChoose(): boolean {
    return choosesClass(this.event!);
  }

  protected get hasQuestions(): boolean {
    return !!questionsOf(this.event!).length;
  }

  /** Applies to a career. */
  protected async pplycrprequest(post: CareerPost): Promise<void> {
    const ahead = takesApplications(post.intrvwdt, post.enddt, this.scrpt.newdate());
    const forAll = same(post.stdctg, 0);
    const ready = passes(this.scrpt, [
      [ahead, 'Interview time has Elapsed'],
      [forAll || same(post.stdctg, this.stdctg), forWhomCareer[post.stdctg] ?? ''],
    ]);
    if (!ready) return;
    const applied = await this.send(this.application(post, post.pstrid), {
      noteligible:
        'You are not Eligible for this poster, because any/all required criteria did not match with your Profile!!',
    });
    if (applied) this.applaystatus = 1;
  }

  /** Applies to an event: paying there, without paying, or paying now. */
  protected async pplycrprequest1(event: CollegeEvent, way: keyof ApplyWays): Promise<void> {
    const paysNow = way === 'payNow';
    const ahead = takesApplications(event.vntdt, event.enddt, this.scrpt.newdate());
    const classKnown = !paysNow || !this.canChoose || !!this.prcclss;
    const registration = registrationOpen(event, this.scrpt.GetFormattedDate());
    const paymentOpen = !paysNow || event.prrgs !== 'Yes' || (event.prrdt ?? '') >= this.currDate;
    const ready = passes(this.scrpt, [
      [ahead, 'Event time has Elapsed'],
      [same(event.stdctg, this.stdctg), forWhomEvent[event.stdctg] ?? ''],
      [allAnswered(event, this.answers), 'Please answer the Questions!!'],
      [classKnown, 'Please Select Ticket Class!!'],
      [registration, 'Please Check Prior Registration Date !!'],
      [paymentOpen, 'Prior Registration is Closed for this Event!!'],
    ]);
    if (!ready) return;
    const pdprz = ticketPrice(event, this.prcclss, this.currDate);
    let payment: PaymentProof | undefined;
    if (paysNow) {
      payment = await this.proof.ask(pdprz, accountsOf(event));
      if (!payment) return;
    }
    const applied = await this.send(
      {
        ...this.application(event, event.vntid),
        prcclss: this.prcclss,
        ...(payment && { pdprz, paysts: '2', pymtmd: payment.ctg, scrnsht: payment.image }),
      },
      { noteligible: 'You are not Eligible for this poster', 'seats filled': 'Seats Filled' },
    );
    if (applied) await this.reqreceived();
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
      `${label} : ${name},\nDate : ${this.scrpt.formatDate(day)},\nTiming ${startdt} to ${enddt},\n` +
        `For more details please login to KeluApp,\n${shareLink('std_post', { pstrid, ctg })}`,
    );
  }

  private async reqreceived(): Promise<void> {
    const load = ++this.load;
    const mgsphn = this.student?.mgsphn ?? '';
    await this.scrpt.showLoader('Loading...');
    try {
      const { requestData } = await this.authService.mgspostData(
        { ...this.itvwdate, mgsphn },
        'itvwdatepply',
      );
      const [post, own] = requestData ?? [];
      if (post && load === this.load) await this.take(post, own?.status);
    } catch {
      console.warn('The post could not be loaded');
    }
    this.scrpt.loadingdismiss();
  }

  private async take(post: CareerPost | CollegeEvent, status: Digit | undefined): Promise<void> {
    this.itvwdate.ctg = post.ctg;
    this.currentDate = this.scrpt.newdate();
    this.prcclss = '';
    if (isCareer(post.ctg)) {
      this.career = post as CareerPost;
      this.applaystatus = parseInt(String(status ?? 0), 10) || 0;
      return;
    }
    const event = post as CollegeEvent;
    try {
      const asked = { ...this.application(event, ''), reqdt: '' as const };
      this.vntpstrdata = (await this.authService.mgspostData(asked, 'vntppldrnt')).requestData;
    } catch {
      this.scrpt.presentToast('Something went wrong please try again');
    }
    this.event = event;
  }

  private send(application: StudentApplication, refusals: Record<string, string>): Promise<boolean> {
    return this.sender.send('Loading', () => this.authService.mgspostData(application, 'pplycrprequest'), {
      success: 'You have Applied successfully for this poster',
      applied: 'You have already Applied for this poster',
      ...refusals,
    });
  }

  private application(post: CareerPost | CollegeEvent, pstrid: Digit): StudentApplication {
    const student = {
      mgsid: this.student?.mgsid ?? '',
      mgsphn: this.student?.mgsphn ?? '',
      stdctg: this.stdctg,
    };
    return studentApplication(post, student, this.answers, { pstrid, reqdt: this.scrpt.newdate() });
  }
}
