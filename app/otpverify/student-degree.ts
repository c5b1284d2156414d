import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { passes } from '../rules/checks';
import { type CollegeStep, chainOf } from '../rules/college';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { CollegePosition } from '../shared/college/college-position';
import { CollegeStepField } from '../shared/college/college-step';
import { DegreeMarks } from '../shared/college/degree-marks';
import { FormFields } from '../shared/fields/form-fields';
import { PickField } from '../shared/fields/pick-field';
import { TickLine } from '../shared/fields/tick-line';
import { Actions } from '../shared/page/actions';
import { CodeAgain } from './code-again';
import { codeChecks } from './code-checks';
import { helper } from './college-fields';
import { DegreeRegistration } from './degree-registration';
import { Lookup } from './lookup';
import { LostAnswer } from './lost-answer';
import { NewStudent } from './new-student';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';
import { degreeChecks } from './student-checks';
import { failure } from './submit';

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
  private readonly saves = inject(DegreeRegistration);
  private readonly code = inject(OneTimeCode);
  private readonly lookup = inject(Lookup);
  private readonly lostAnswer = inject(LostAnswer);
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
    return this.student.turns.take(() => this.student.skiplogin());
  }

  protected savepg(): Promise<void> {
    return this.student.turns.take(async (turn) => {
      if (this.student.schoolWaits) return this.student.sldcmd();
      this.records.tried = true;
      await this.scrpt.loading('Loading ...', () => turn.reply(this.college.settle()));
      if (!turn.isAwaited()) return;
      const ready = passes(this.scrpt, () => [
        ...degreeChecks(this.degree, this.level, !this.student.stddata),
        ...(this.records.refused ? codeChecks(this.records.otp, true, 'OTP Number should be 6 Digits') : []),
        this.networkonline.onlineCheck,
      ]);
      if (!ready) return;
      const reply = await this.scrpt.sending('Loading ...', () => turn.reply(this.send())).catch(() => ({}));
      if (turn.isAwaited() && this.records.shown) await this.take(reply);
    });
  }

  /** A new college or university reaches the server before the degree does. */
  private async send() {
    const record = this.student.degreeRecord();
    if (this.college.hasNews) {
      this.college.lctnhit();
      await this.college.unvhit(record.dgrtyp);
      this.college.selectunv = this.college.selectclg = false;
    }
    return this.saves.send(record, this.student.stddata);
  }

  private async take({ reply, earlier }: Awaited<ReturnType<typeof this.send>>): Promise<void> {
    if (!reply?.userData) {
      const first = !this.student.stddata;
      if (first && !reply && this.lookup.registered) {
        this.code.askAgain();
        await this.lostAnswer.askNewCode();
        return;
      }
      // Only the first degree travels with the one-time password.
      if (first && reply) this.code.askAgain();
      this.scrpt.presentToast(failure);
      return;
    }
    this.records.refused = '';
    this.student.saved({ ...reply, userData: reply.userData });
    if (earlier) await this.lostAnswer.tellEarlier();
    else this.scrpt.presentToast('Saved success');
    await this.student.skiplogin();
  }
}
