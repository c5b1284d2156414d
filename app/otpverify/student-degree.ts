/*
 * Shows one degree of a student, checks it and saves it. `savepg` leads through the checks to a
 * task: while there is no `stddata`, the task creates the account through `Registration`, and
 * afterwards it adds a degree to that account. Both ways end in `save`, which sends news about the
 * college before the degree. The reply then goes to `NewStudent`, which leads on. Level, lists and
 * degree are read once, when the component is created, so the next degree needs a new component.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { StudentPerson } from '../../api/college-basics';
import type { StudentRegistration } from '../../api/college-registration';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { type CollegeStep, collegeKindOf } from '../rules/college';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { CollegePosition } from '../shared/college/college-position';
import { CollegeStepField } from '../shared/college/college-step';
import { DegreeMarks } from '../shared/college/degree-marks';
import { NewDegree } from '../shared/college/new-degree';
import { FormFields } from '../shared/fields/form-fields';
import { PickField } from '../shared/fields/pick-field';
import { TickLine } from '../shared/fields/tick-line';
import { Actions } from '../shared/page/actions';
import { type Errand, Errands, saveAgain } from '../shared/sending/errand';
import { KeptForm } from '../shared/sending/kept-form';
import type { Task } from '../shared/sending/sender';
import { CodeAgain } from './code-again';
import { helper } from './college-fields';
import { NewStudent } from './new-student';
import { type Entrance, Registration, earlierSaved } from './registration';
import { degreeChecks } from './student-checks';
import { Submit } from './submit';

type Saved = Entrance<StudentPerson>;

/** The slide for one degree of a student. */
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
  private readonly additions = inject(AskAddition);
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly errands = inject(Errands);
  protected readonly registration = inject(Registration);
  protected readonly student = inject(NewStudent);

  protected readonly degree = this.student.degree;
  protected readonly college = this.student.college;
  protected readonly level = this.student.rung.qualification;
  protected readonly general = collegeKindOf(this.level) === 'general';
  /**
   * Can be undefined, because a level may have no list of degree names. That is why the
   * constructor loads it with `?.`.
   */
  protected readonly names = this.student.lists.names[this.level];
  protected readonly specializations = this.student.lists.specializations[this.level];
  protected readonly types = this.student.types;
  protected readonly helper = helper;

  private readonly sender = inject(Submit).sender;
  /** Saves a further degree. The first one is saved by creating the account. */
  private readonly added = new NewDegree(this.student.owner, this.level);

  constructor() {
    // The callback gives the value to keep, and the result is the one kept earlier. Without it, a
    // restored form could not tell whether an earlier try has already saved this degree.
    this.added.before = inject(KeptForm).keepFilled('added', () => this.added.before);
    void this.college.list('clgstt').load();
    void this.types.load();
    void this.names?.load();
    void this.specializations.load();
  }

  /** Clears the type of college when the state or the university changes. */
  protected changed(step: CollegeStep): void {
    if (step === 'clgstt' || step === 'unvrstynm') this.degree.dgrtyp = '';
  }

  protected async addUnv(list: { close(): void }): Promise<void> {
    // The type of college is cleared only if a university was really added. Otherwise the choice
    // made before still holds.
    if (await this.additions.addCollege(this.college, 'unvrstynm', list)) this.changed('unvrstynm');
  }

  protected async addClg(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'clgnm', list);
  }

  protected async adddeg(field: PickField<'dgr'>): Promise<void> {
    // If no name comes back, `??` keeps the addition made earlier.
    this.degree.adddgr = (await this.additions.addName('6', field)) ?? this.degree.adddgr;
  }

  protected async addspec(field: PickField<'dgrspclztn'>): Promise<void> {
    this.degree.addspz = (await this.additions.addName('5', field)) ?? this.degree.addspz;
  }

  protected savepg(): void {
    void this.sender.send(async () => {
      // When the school is what waits, the button just moves on. The result is undefined, so the
      // sender gets no task and this degree is neither checked nor posted.
      if (this.student.schoolWaits) return void this.student.sldcmd();
      // Awaited before the checks, so that they and the record built in `task` see the outcome. A
      // falsy result ends the attempt.
      if (!(await this.college.settle())) return undefined;
      const { stddata } = this.student;
      // Without `stddata` this is the first degree, for which `degreeChecks` also requires the
      // semester.
      const isReady = this.registration.isReady(() => degreeChecks(this.degree, this.level, !stddata));
      return isReady && this.task();
    });
  }

  private task(): Task<Saved> {
    // Held for the whole task, because `done` compares the reply with this very object after
    // `saved` has been called.
    const { stddata } = this.student;
    const record = this.student.degreeRecord();
    return {
      ...(stddata ? this.further(record, stddata) : this.first(record)),
      loader: 'Loading ...',
      long: !!record.idcardimg,
      done: async (reply) => {
        this.student.saved(reply);
        // `further` gives back the object `stddata` itself if an earlier try has already saved the
        // degree. So identity tells the two cases apart, and the user learns that the earlier
        // entry counts, not what was changed since.
        await this.errands.tell(reply === stddata ? earlierSaved : 'Saved success');
        // The next degree may be of the same level, so it has to be compared with the degrees that are there by then.
        this.added.before = undefined;
        // Comes last, because it leads on from this degree: by then the reply has been handed over
        // and the comparison reset.
        await this.student.skiplogin();
      },
    };
  }

  /** Creates the account, with the first degree. */
  private first(record: StudentRegistration): Errand<Saved> {
    // `enter` brings the post, the test for success and, once the form shows, the search for an
    // account that an unanswered try has created. What is added here leads the user back to the
    // code after a refusal.
    return {
      ...this.registration.enter(() => this.save(record, 'newmgstdntsrgs')),
      refused: () => this.registration.askAgain(),
    };
  }

  /** Saves a further degree. If an earlier try has arrived already, this gives the reply to the degree before it. */
  private further(record: StudentRegistration, latest: Saved): Errand<Saved> {
    const add = () => this.save(record, 'svqlfctn');
    return {
      // `latest` is the reply to the degree before. It is handed on as the same object, not as a
      // copy, because `done` recognises an earlier success by it.
      post: () => this.added.save(add, () => latest),
      isDone: ({ userData }) => userData,
      unknown: saveAgain,
    };
  }

  /** A new college or university reaches the server before the degree does. */
  private async save(record: StudentRegistration, endpoint: 'newmgstdntsrgs' | 'svqlfctn'): Promise<Saved> {
    const { college } = this;
    if (college.hasNews) {
      // This call is not awaited, but `unvhit` is. If `unvhit` rejects, the degree is not posted
      // and the two flags below stay as they are for the next try.
      college.lctnhit();
      await college.unvhit(record.dgrtyp);
      college.selectunv = college.selectclg = false;
    }
    return this.authSevice.mgspostData(record, endpoint);
  }
}
