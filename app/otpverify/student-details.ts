/*
 * Collects who the student is and leads on to the slide for the degree. The answers go straight
 * into the `details` of `NewStudent`, where the later steps find them. `moveNext` checks them,
 * sends off what the student has added to the lists, asks for agreement about the e-mail address
 * and then shows the next slide. The student's own record is not posted here; that happens
 * together with the first degree.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { same, studentKindCodes } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { AbilityField } from '../shared/college/ability-field';
import { IdCard } from '../shared/college/id-card';
import { FormFields } from '../shared/fields/form-fields';
import { PickField } from '../shared/fields/pick-field';
import { Actions } from '../shared/page/actions';
import { Turns } from '../shared/sending/turns';
import { backlogFields, presentLevel, referral, studentPerson } from './college-fields';
import { MailAnnouncement } from './mail-announcement';
import { NewStudent } from './new-student';
import { OtpverifyRecords } from './otpverify.records';
import { Registration } from './registration';
import { detailsChecks } from './student-checks';
import { noBacklogs } from './student-records';

/** The first slide: who the student is, and at which level. */
@Component({
  selector: 'app-student-details',
  templateUrl: './student-details.html',
  imports: [AbilityField, Actions, FormFields, IdCard, IonButton, IonContent, PickField],
})
export class StudentDetailsForm {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  protected readonly additions = inject(AskAddition);
  private readonly announcement = inject(MailAnnouncement);
  protected readonly records = inject(OtpverifyRecords);
  protected readonly registration = inject(Registration);
  protected readonly student = inject(NewStudent);
  private readonly turns = new Turns();

  protected readonly details = this.student.details;
  protected readonly same = same;
  protected readonly students = studentKindCodes;
  protected readonly person = studentPerson(this.scrpt.newdate().getFullYear());
  protected readonly presentLevel = presentLevel;
  protected readonly backlogs = backlogFields;
  protected readonly referral = referral;

  constructor() {
    for (const { list } of [this.student.languages, this.student.skills, this.student.courses]) {
      void list.load();
    }
    // The list of needs is loaded here only if the kind of student is already something other than
    // general.
    if (!same(this.details.stdctg, studentKindCodes.general)) void this.student.needs.load();
  }

  /** Clears the later answers about backlogs, because they depend on this one. */
  protected clrarr(answered: string): void {
    const answers = Object.entries(noBacklogs);
    // Relies on the order of the members in `noBacklogs`, which must be that of the questions.
    // After an answer to `hstrybcklg`, at index 1, the slice from 2 clears `crntlrrprsntdg` and
    // `ttlnmbrrs`. An unknown name gives -1, so all four would be cleared.
    const later = answers.slice(answers.findIndex(([name]) => name === answered) + 1);
    // The empty list for `hstrybcklg` is the one in `noBacklogs` itself, not a copy, so an answer
    // has to replace it and never add to it in place.
    Object.assign(this.details, Object.fromEntries(later));
  }

  protected async adddsblts(field: PickField<'dsblts'>): Promise<void> {
    const dsblts = await this.additions.addName('9', field);
    // Without a name, the need added earlier stays. It is posted later, in `tellAdditions`.
    if (dsblts) this.student.addedNeed = { dsblts };
  }

  protected moveNext(): Promise<void> {
    return this.turns.take(async () => {
      // Set before the checks, because they read the same record.
      if (same(this.details.stdctg, studentKindCodes.transgender)) this.details.msgndr = 'LGBT';
      const { languages, skills, courses, rung } = this.student;
      // `passes` is used here and not `isReady`, so this step asks for neither a code nor a
      // connection. It also makes errors show below untouched fields from now on.
      const ready = this.registration.passes(() => [
        ...detailsChecks(this.details, rung.qualification, this.records.phn),
        languages.limit('language'),
        skills.limit('skillset'),
        courses.limit('course'),
      ]);
      if (!ready) return;
      // Runs before the question about the e-mail address, so the additions go out even if the
      // student does not agree and stays on this slide.
      this.tellAdditions();
      const { mgsemail } = this.details;
      const agreed = await this.announcement.agreed('Thank you for Registration', mgsemail, 'Verify & Next');
      if (agreed) this.student.show('degree');
    });
  }

  private tellAdditions(): void {
    const { addedNeed, languages, courses, skills } = this.student;
    // Not awaited, and a failure is dropped, so an addition that gets lost does not keep the
    // student from going on.
    if (addedNeed) this.authSevice.vntpostData(addedNeed, 'adddsblts').catch(() => undefined);
    languages.tell();
    courses.tell();
    skills.tell();
  }
}
