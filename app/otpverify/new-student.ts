import { Injectable, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { StudentPerson } from '../../api/college-basics';
import type {
  DegreeRecord,
  SchoolRecord,
  StudentDetails,
  StudentRegistration,
} from '../../api/college-registration';
import type { SpecialNeed } from '../../api/events';
import { collegeKindOf, noCollege, studentAuthorities } from '../rules/college';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { courses, languages, skills } from '../shared/college/ability';
import { CollegeChoice } from '../shared/college/college-choice';
import { DegreeLists } from '../shared/college/degree-lists';
import { PickList } from '../shared/lists/pick-list';
import { KeptForm } from '../shared/sending/kept-form';
import { type Rung, nextRung } from './degree-ladder';
import { OtpverifyRecords } from './otpverify.records';
import { Registration } from './registration';
import {
  type BacklogAnswers,
  completeDegree,
  completeSchool,
  noBacklogs,
  noDegree,
  noDetails,
  noSchool,
} from './student-records';

const anyList = 'Diploma in';

const degreeQuestions = {
  ITI: { dgrtyp: 'All ITI', dgrgrdt: '' },
  Diploma: { dgrtyp: anyList, dgrgrdt: '' },
  UG: { dgrtyp: anyList, dgrgrdt: 'UG' },
  PG: { dgrtyp: anyList, dgrgrdt: 'PG' },
  PhD: { dgrtyp: anyList, dgrgrdt: 'PhD' },
};

/** The registration of a student: the answers so far, and the slide that comes next. */
@Injectable()
export class NewStudent {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);
  private readonly records = inject(OtpverifyRecords);
  private readonly registration = inject(Registration);

  readonly details: StudentDetails & BacklogAnswers = {
    ...noDetails,
    ...noBacklogs,
    stdctg: this.records.ctgryDetails.stdctg ?? '',
  };
  readonly degree: DegreeRecord = { ...noDegree, adddgr: '', addspz: '', dldgrck: '' };
  readonly school: SchoolRecord = { ...noSchool };
  rung: Rung = { qualification: '', dgr2chk: false };

  readonly college = new CollegeChoice(this.degree, {
    kind: () => collegeKindOf(this.rung.qualification),
    authorities: studentAuthorities,
    dgrtyp: anyList,
    idFromList: true,
    located: () => this.tellNews(),
  });
  readonly lists = new DegreeLists(degreeQuestions);
  readonly types = new PickList(
    async () =>
      (await this.authSevice.mgspostData({ dgrtyp: anyList, dgrgrdt: 'dgtyp' }, 'crplist1')).shopyData,
  );
  readonly languages = languages(this.authSevice);
  readonly skills = skills(this.authSevice);
  readonly courses = courses(this.authSevice);
  readonly needs = new PickList<SpecialNeed>(
    async () => (await this.authSevice.vntpostData('', 'dsbltsdtl')).dsbltsData,
  );
  /** The latest kind of disability that the student added to the list. */
  addedNeed?: SpecialNeed;

  /** The reply to the latest degree that was saved. It signs the student in at the end. */
  stddata?: { userData?: StudentPerson };
  slide: 'details' | 'degree' | 'school' = 'details';
  /** Counts the slides that were opened. Each number renders a new slide, also when a degree follows a degree. */
  readonly turned = signal(0);

  /**
   * True if the last degree is done, but the phone was offline, so the slide for the school couldn't open. The next tap
   * only opens that slide.
   */
  schoolWaits = false;
  private lastCollege = noCollege;

  constructor() {
    const before = inject(KeptForm).keepFilled('student', () => {
      const { details, degree, school, rung, addedNeed, stddata, slide, schoolWaits, lastCollege } = this;
      return {
        ...{ details, degree, school, rung, addedNeed, stddata, slide, schoolWaits, lastCollege },
        college: this.college.state,
        languages: this.languages.choice,
        skills: this.skills.choice,
        courses: this.courses.choice,
      };
    });
    if (!before) return;
    const { degree, college, languages, skills, courses, ...own } = before;
    Object.assign(this, own);
    // Copies the values, because `college` works with this very object.
    Object.assign(this.degree, degree);
    this.college.state = college;
    this.languages.choice = languages;
    this.skills.choice = skills;
    this.courses.choice = courses;
  }

  /** Clears all answers about degrees, because the student has chosen another present level. */
  nllfy(qualification: string): void {
    this.rung = { qualification, dgr2chk: false };
    Object.assign(this.details, noBacklogs);
    Object.assign(this.school, noSchool);
    this.registration.askAnew();
    this.clear();
  }

  show(slide: 'details' | 'degree' | 'school'): void {
    this.slide = slide;
    this.registration.askAnew();
    this.turned.update((turned) => turned + 1);
  }

  /** The first slide can be changed until a degree has reached the server. */
  get canGoBack(): boolean {
    return this.slide === 'degree' && !this.stddata;
  }

  /** The student whose degrees are saved. The id is empty until the first one is. */
  get owner() {
    return { mgsid: this.stddata?.userData?.mgsid ?? '', mgsphn: this.records.phn };
  }

  degreeRecord(): StudentRegistration {
    const degree = completeDegree(this.degree, this.rung.qualification);
    return { ...this.records.mgstrndsData, ...this.details, ...degree, ...this.identity() };
  }

  /** The school as it is sent, with the college of the last degree that was saved. */
  schoolRecord(): StudentRegistration {
    return {
      ...this.records.mgstrndsData,
      ...this.details,
      ...this.degree,
      ...this.identity(),
      ...this.lastCollege,
      ...completeSchool(this.school),
      qualification: 'ten',
      dldgrck: '0',
    };
  }

  saved(reply: { userData?: StudentPerson }): void {
    this.stddata = reply;
    const { clgstt, unvrstynm, clgdstrct, clgnm, location, clglt, clglng } = this.degree;
    this.lastCollege = { clgstt, unvrstynm, clgdstrct, clgnm, clgid: '', location, clglt, clglng };
    // The answers about backlogs are sent with the first degree only.
    Object.assign(this.details, noBacklogs);
  }

  /** Opens the next slide, whether the degree was saved or skipped. */
  async skiplogin(): Promise<void> {
    if (this.slide === 'school') return this.finish();
    if (this.schoolWaits) return this.sldcmd();
    const next = nextRung(this.rung, !!this.degree.dgr2);
    if (next === 'end') return this.finish();
    if (next === 'school') {
      this.schoolWaits = true;
      return this.sldcmd();
    }
    this.rung = next;
    this.clear();
    this.degree.dldgrck = next.dgr2chk ? '1' : '0';
    this.show('degree');
  }

  async finish(): Promise<void> {
    if (!this.stddata) return;
    this.registration.signIn(this.stddata);
    await this.nav.navigateRoot('/', { replaceUrl: true });
  }

  /** Sends a new ITI to the server at once. Other colleges are sent together with the degree. */
  private tellNews(): void {
    const { qualification } = this.rung;
    if (qualification === 'ITI') this.college.unvhit(qualification).catch(() => undefined);
  }

  sldcmd(): void {
    if (!this.networkonline.requireOnline()) return;
    this.schoolWaits = false;
    this.clear();
    this.show('school');
  }

  private clear(): void {
    this.college.restart('clgstt');
    Object.assign(this.degree, noDegree);
  }

  private identity() {
    return {
      ...this.owner,
      code: this.registration.otp,
      qualification: this.rung.qualification,
      link: this.authSevice.verificationPage,
      hstrybcklg: this.details.hstrybcklg.length ? this.details.hstrybcklg : ('' as const),
    };
  }
}
