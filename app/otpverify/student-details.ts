import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { SpecialNeed } from '../../api/events';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { collegeMail, mobileNumber, personName } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { AbilityField } from '../shared/college/ability-field';
import { IdCard } from '../shared/college/id-card';
import { Actions } from '../shared/page/actions';
import { ChoiceField } from '../shared/fields/choice-field';
import { DateField } from '../shared/fields/date-field';
import { Needed } from '../shared/fields/needed';
import { SearchSelect } from '../shared/fields/search-select';
import { TextField } from '../shared/fields/text-field';
import { collegeMailTexts, collegeNameTexts } from './field-texts';
import { MailAnnouncement } from './mail-announcement';
import { NewStudent } from './new-student';
import { OtpverifyRecords } from './otpverify.records';
import { detailsChecks } from './student-checks';
import {
  backlogCounts,
  backlogLevels,
  levels,
  studentGenders,
  yesNo,
} from '../shared/college/student-choices';

/** The first slide: who the student is, and at which level. */
@Component({
  selector: 'app-student-details',
  templateUrl: './student-details.html',
  imports: [
    AbilityField,
    Actions,
    ChoiceField,
    DateField,
    IdCard,
    IonButton,
    IonContent,
    Needed,
    SearchSelect,
    TextField,
  ],
})
export class StudentDetailsForm {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  protected readonly additions = inject(AskAddition);
  private readonly announcement = inject(MailAnnouncement);
  protected readonly records = inject(OtpverifyRecords);
  protected readonly student = inject(NewStudent);

  protected readonly details = this.student.details;
  protected readonly same = same;
  protected readonly rules = { personName, collegeMail, mobileNumber };
  protected readonly texts = {
    name: collegeNameTexts,
    mail: collegeMailTexts,
    referral: {
      short: "Referral Mobile Number can't be less than 10 characters.",
      pattern: 'Special Symbols NOT Allowed',
    },
  };
  protected readonly choices = { genders: studentGenders, levels, yesNo, backlogLevels, backlogCounts };
  /** Students are about fifteen years old at least; most are in their early twenties. */
  protected readonly lastBirthday = `${this.scrpt.newdate().getFullYear() - 15}-12-31`;
  protected readonly usualBirthday = `${this.scrpt.newdate().getFullYear() - 21}-01-01`;

  constructor() {
    for (const { list } of [this.student.languages, this.student.skills, this.student.courses]) {
      void list.load();
    }
    if (!same(this.details.stdctg, 1)) void this.student.needs.load();
  }

  // Each answer about backlogs decides what is asked below it.

  protected clrarr(hstryrrs: string): void {
    Object.assign(this.details, { hstryrrs, hstrybcklg: [], crntlrrprsntdg: '', ttlnmbrrs: '' });
  }

  protected clrbcklg(hstrybcklg: readonly string[]): void {
    Object.assign(this.details, { hstrybcklg, crntlrrprsntdg: '', ttlnmbrrs: '' });
  }

  protected clrar(crntlrrprsntdg: string): void {
    Object.assign(this.details, { crntlrrprsntdg, ttlnmbrrs: '' });
  }

  protected async adddsblts(field: { close(): void }): Promise<void> {
    const { needs } = this.student;
    const dsblts = await this.additions.ask('9', needs.rows);
    if (!dsblts) return;
    this.student.addedNeed = { dsblts };
    needs.add({ dsblts });
    this.dsblts([{ dsblts }]);
    field.close();
  }

  protected dsblts(chosen: readonly SpecialNeed[]): void {
    this.student.need = chosen;
    this.details.dffrntlyabld = chosen[0]?.dsblts ?? '';
  }

  protected moveNext(): Promise<void> {
    return this.student.turns.take(async () => {
      this.records.tried = true;
      if (same(this.details.stdctg, 3)) this.details.msgndr = 'LGBT';
      const { qualification } = this.student.rung;
      if (!passes(this.scrpt, detailsChecks(this.details, qualification, this.records.phn))) return;
      this.tellAdditions();
      const agreed = await this.announcement.agreed('Thank you for Registration', this.details.mgsemail);
      if (agreed) this.student.show('degree');
    });
  }

  private tellAdditions(): void {
    const { addedNeed, languages, courses, skills } = this.student;
    if (addedNeed) this.authSevice.vntpostData(addedNeed, 'adddsblts').catch(() => undefined);
    languages.tell();
    courses.tell();
    skills.tell();
  }
}
