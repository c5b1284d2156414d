import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { StudentPerson } from '../../api/college-basics';
import type { StudentRegistration } from '../../api/college-registration';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { passes } from '../rules/checks';
import { type CollegeStep, chainOf } from '../rules/college';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { CollegePosition } from '../shared/college/college-position';
import { CollegeStepField } from '../shared/college/college-step';
import { DegreeMarks } from '../shared/college/degree-marks';
import { NewDegree } from '../shared/college/new-degree';
import { FormFields } from '../shared/fields/form-fields';
import { PickField } from '../shared/fields/pick-field';
import { TickLine } from '../shared/fields/tick-line';
import { Actions } from '../shared/page/actions';
import { Visit } from '../shared/page/visit';
import { type Errand, Errands } from '../shared/sending/errand';
import { Sender, type Task } from '../shared/sending/sender';
import { Account, type Entrance, earlierSaved } from './account';
import { CodeAgain } from './code-again';
import { codeChecks } from './code-checks';
import { helper } from './college-fields';
import { Lookup } from './lookup';
import { NewStudent } from './new-student';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';
import { degreeChecks } from './student-checks';
import { Submit } from './submit';

type Saved = Entrance<StudentPerson>;

/** One degree of a student. */
@Component({
  selector: 'app-student-degree',
  templateUrl: './student-degree.html',
  styleUrl: './student-slide.css',
  imports: [
    Actions,
    CodeAgain,
    CollegePosition,
    CollegeStepField,
    DegreeMarks,
    FormFields,
    IonButton,
    IonContent,
    PickField,
    TickLine,
  ],
})
export class StudentDegree {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly additions = inject(AskAddition);
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly errands = inject(Errands);
  private readonly account = inject(Account);
  private readonly code = inject(OneTimeCode);
  private readonly lookup = inject(Lookup);
  private readonly submit = inject(Submit);
  private readonly visit = inject(Visit);
  protected readonly records = inject(OtpverifyRecords);
  protected readonly student = inject(NewStudent);

  protected readonly degree = this.student.degree;
  protected readonly college = this.student.college;
  protected readonly level = this.student.rung.qualification;
  protected readonly general = chainOf(this.level) === 'general';
  protected readonly names = this.student.lists.names[this.level];
  protected readonly specializations = this.student.lists.specializations[this.level];
  protected readonly types = this.student.lists.types;
  protected readonly helper = helper;

  private readonly sender = new Sender();
  /** The first degree opens the account; the others join it. */
  private readonly added = this.student.stddata && new NewDegree(this.student.owner, this.level);

  constructor() {
    void this.college.list('clgstt').load();
    void this.types.load();
    void this.names?.load();
    void this.specializations.load();
  }

  /** The types of college are asked anew below another university. */
  protected changed(step: CollegeStep): void {
    if (step === 'clgstt' || step === 'unvrstynm') this.degree.dgrtyp = '';
  }

  protected async addUnv(list: { close(): void }): Promise<void> {
    if (await this.additions.addCollege(this.college, 'unvrstynm', list)) this.changed('unvrstynm');
  }

  protected async addClg(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'clgnm', list);
  }

  protected async adddeg(field: PickField<'dgr'>): Promise<void> {
    this.degree.adddgr = (await this.additions.addName('6', field)) ?? this.degree.adddgr;
  }

  protected async addspec(field: PickField<'dgrspclztn'>): Promise<void> {
    this.degree.addspz = (await this.additions.addName('5', field)) ?? this.degree.addspz;
  }

  protected skiplogin(): Promise<void> {
    this.account.forget();
    return this.student.skiplogin();
  }

  protected savepg(): void {
    void this.sender.send(async () => {
      if (this.student.schoolWaits) return void this.student.sldcmd();
      this.records.tried = true;
      await this.college.settle();
      const ready =
        this.visit.isShown &&
        passes(this.scrpt, () => [
          ...degreeChecks(this.degree, this.level, !this.student.stddata),
          ...(this.records.refused
            ? codeChecks(this.records.otp, true, 'OTP Number should be 6 Digits')
            : []),
          this.networkonline.onlineCheck,
        ]);
      return ready && this.task();
    });
  }

  private task(): Task<Saved> {
    const { stddata } = this.student;
    const record = this.student.degreeRecord();
    const isCorrected = this.account.isCorrected({ ...record, code: '' });
    const errand = this.added ? this.further(record, this.added) : this.first(record);
    return {
      ...errand,
      loader: 'Loading ...',
      post: async () => {
        await this.tellNews(record.dgrtyp);
        return errand.post();
      },
      done: async (reply) => {
        const wasThere = stddata ? reply === stddata : this.lookup.registered;
        this.records.refused = '';
        this.student.saved(reply);
        await this.errands.tell(wasThere && isCorrected ? earlierSaved : 'Saved success');
        await this.skiplogin();
      },
    };
  }

  /** Opens the account. Once that is there, it takes a new code. */
  private first(record: StudentRegistration): Errand<Saved> {
    const errand = this.lookup.registered
      ? this.account.enter(this.submit.student().send)
      : this.account.open({ ...record, code: '' }, () =>
          this.authSevice.mgspostData(record, 'newmgstdntsrgs'),
        );
    return { ...errand, refused: () => this.code.askAgain() };
  }

  /** Where it has arrived before, the reply to the degree before it will do. */
  private further(record: StudentRegistration, added: NewDegree): Errand<Saved> {
    const latest = this.student.stddata!;
    return {
      post: () =>
        added.save<Saved>(
          () => this.authSevice.mgspostData(record, 'svqlfctn'),
          () => latest,
        ),
      isDone: ({ userData }) => userData,
      find: async () => ((await added.find()) ? latest : undefined),
    };
  }

  /** A new college or university reaches the server before the degree does. */
  private async tellNews(dgrtyp: string): Promise<void> {
    if (!this.college.hasNews) return;
    this.college.lctnhit();
    await this.college.unvhit(dgrtyp);
    this.college.selectunv = this.college.selectclg = false;
  }
}
