/*
 * Shows the form in which a student adds or edits one degree, and saves it. The degree comes from
 * the page's parameters, and its level selects the lists and the kind of college. `stdvludt` is
 * the shared state: the college choice is built on it, the handlers change it in place, and the
 * checks and the save read it. Saving settles the college, runs the checks, adds a college that
 * has no id yet, and only then sends the degree.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { collegeKindOf, hasCollegePosition, studentAuthorities } from '../rules/college';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity } from '../services/sign-in';
import { CollegeChoice } from '../shared/college/college-choice';
import { CollegePosition } from '../shared/college/college-position';
import { CollegeStepField } from '../shared/college/college-step';
import { DegreeLists } from '../shared/college/degree-lists';
import { DegreeMarks } from '../shared/college/degree-marks';
import { NewDegree } from '../shared/college/new-degree';
import { FormFields } from '../shared/fields/form-fields';
import { PickField } from '../shared/fields/pick-field';
import { TickLine } from '../shared/fields/tick-line';
import { PickList } from '../shared/lists/pick-list';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { type Outcome, saveAgain } from '../shared/sending/errand';
import { FormSender } from '../shared/sending/form-sender';
import { KeptForm } from '../shared/sending/kept-form';
import { Sender } from '../shared/sending/sender';
import { degreeChange, degreeChecks, helper, isReceived, openedDegree, startingForm } from './degree';

const degreeQuestions = {
  ITI: { dgrtyp: 'All ITI', dgrgrdt: 'University' },
  Diploma: { dgrtyp: 'Diploma in', dgrgrdt: 'University' },
  UG: { dgrtyp: '', dgrgrdt: 'ug' },
  PG: { dgrtyp: '', dgrgrdt: 'pg' },
  PhD: { dgrtyp: '', dgrgrdt: 'PhD' },
};

@Component({
  selector: 'app-degree-editor',
  templateUrl: './degree-editor.html',
  host: { class: 'view' },
  imports: [
    Actions,
    CollegePosition,
    CollegeStepField,
    DegreeMarks,
    FormFields,
    Header,
    IonButton,
    IonContent,
    PickField,
    TickLine,
  ],
})
export class DegreeEditor {
  private readonly server = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly additions = inject(AskAddition);
  private readonly lifecycle = inject(PageLifecycle);
  private readonly sender = new FormSender();
  /**
   * Sends a new college by itself, when its position is given before the degree is saved.
   */
  private readonly placing = new Sender();

  // Never undefined, because the page renders this component only if there is a degree.
  private readonly opened = openedDegree(this.lifecycle.parameters)!;
  protected readonly level = this.opened.dgrgrdt;
  protected readonly stdvludt = startingForm(this.opened);
  protected readonly college = new CollegeChoice(this.stdvludt, {
    kind: () => collegeKindOf(this.level),
    authorities: studentAuthorities,
    trustsTyped: true,
    located: () => this.tellPosition(),
  });
  private readonly lists = new DegreeLists(degreeQuestions);
  /** A level that the app doesn't know, such as "PHD" in capitals, has the specializations of a PhD. */
  protected readonly specializations =
    this.lists.specializations[this.level] ?? this.lists.specializations['PhD'];
  /**
   * There is no fallback here, unlike for the specializations: a level without a list of names
   * leaves this undefined, and the constructor then loads none.
   */
  protected readonly names = this.lists.names[this.level];
  protected readonly types = new PickList(
    async () => (await this.server.mgspostData({ dgrtyp: '', dgrgrdt: 'dgtyp' }, 'dgtyp')).dgrtypData,
  );

  protected readonly general = collegeKindOf(this.level) === 'general';
  /** True if the form asks whether this is the present degree. */
  protected readonly asksPresent = this.opened.adds || !same(this.opened.row.curt_dgrgrdt, 1);
  protected readonly heading = heading(this.opened);
  protected readonly helper = helper;

  /** True once the student has tried to save: then errors also show below untouched fields. */
  protected validator = false;

  /**
   * Falsy when an existing degree is edited; `save` then only sends a change. Fields are
   * initialized in order, so this must stay below `opened` and `level`.
   */
  private readonly added =
    this.opened.adds && new NewDegree(this.student(), this.level, !this.opened.row.stdqlftndtlsid);

  constructor() {
    const { stdvludt, college, added } = this;
    // The function reads the live objects whenever it is called, so what it gives includes the
    // latest input.
    const before = inject(KeptForm).keepFilled('degree', () => ({
      ...{ stdvludt, college: college.state },
      known: added && added.before,
    }));
    // The kept values are copied into the existing `stdvludt`, because `college` was built on that
    // object. `known` is falsy if no degree was being added when the form was kept, and `||` turns
    // that into undefined.
    if (before) {
      Object.assign(stdvludt, before.stdvludt);
      college.state = before.college;
      if (added) added.before = before.known || undefined;
    }
    // The lists load side by side, and the form doesn't wait for them. Only the general kind of
    // college needs the degree types.
    void this.college.list('clgstt').load();
    void this.specializations.load();
    if (this.general) void this.types.load();
    void this.names?.load();
  }

  protected get received(): boolean {
    return isReceived(this.stdvludt);
  }

  /**
   * Either way `prcnttill` is emptied. Unticking also clears `prcntntrcv`, so that tick doesn't
   * outlast the one for the present degree.
   */
  protected selectcurt_dgrgrdt(): void {
    const { stdvludt } = this;
    stdvludt.curt_dgrgrdt = !stdvludt.curt_dgrgrdt;
    stdvludt.prcnttill = '';
    if (!stdvludt.curt_dgrgrdt) stdvludt.prcntntrcv = false;
  }

  /**
   * Ticking empties the marks, and unticking doesn't bring them back: a `percent` of 72 is ''
   * after two taps. Without a connection nothing changes.
   */
  protected chckd(): void {
    if (!this.networkonline.requireOnline()) return;
    const { stdvludt } = this;
    stdvludt.prcntntrcv = !stdvludt.prcntntrcv;
    if (stdvludt.prcntntrcv) Object.assign(stdvludt, { percent: '', decimal: '', prcnttill: '' });
  }

  protected async addUnv(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'unvrstynm', list);
  }

  protected async addClg(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'clgnm', list);
  }

  protected async adddeg(names: PickField<'dgr'>): Promise<void> {
    await this.additions.addName('6', names);
  }

  protected async addspc(specializations: PickField<'dgrspclztn'>): Promise<void> {
    await this.additions.addName('5', specializations);
  }

  private student() {
    const { id: mgsid, phone: mgsphn } = storedIdentity('student');
    return { mgsid, mgsphn };
  }

  /** Sends the position of the college to the server at once. A new college is added there. */
  private tellPosition(): void {
    // A college with an id only has its position sent. `save` looks for the id too, so a college
    // that got one here isn't added a second time.
    if (this.stdvludt.clgid) this.college.lctnhit();
    else void this.placing.send(() => ({ post: async () => ({ success: await this.college.addnewclg() }) }));
  }

  protected savestd(): void {
    void this.sender.send(async () => {
      this.validator = true;
      const { stdvludt, college } = this;
      // This comes before the checks, because they read the college's fields. If the college can't
      // be settled, nothing is checked or sent.
      if (!(await college.settle())) return undefined;
      // Set before the checks run, so it holds even if one of them fails.
      if (stdvludt.clgnm && !hasCollegePosition(stdvludt)) college.selectclg = true;
      const ready = passes(this.scrpt, () => [
        this.networkonline.onlineCheck,
        ...degreeChecks(stdvludt, this.level),
      ]);
      // If a check fails, `ready` is false and the sender gets nothing to post. `save` runs only
      // when the sender calls `post`.
      return ready && { post: () => this.save(), thanks: 'Record Saved Successfully', unknown: saveAgain };
    });
  }

  /**
   * Gives an outcome without `success` if the college couldn't be added; the degree is then not
   * sent.
   */
  private async save(): Promise<Outcome> {
    const { stdvludt, college, opened, added } = this;
    // A new college is added first, because the degree is sent with its id.
    if (!stdvludt.clgid && !(await college.addnewclg())) return {};
    // Built only now, so that it includes the id of a college added just before.
    const sent = degreeChange(stdvludt, opened, college.captured);
    // The id can be replaced, because a degree that is being added may have none in `sent`.
    const change = async (stdqlftndtlsid = sent.stdqlftndtlsid) => ({
      success: (await this.server.mgspostData({ ...sent, stdqlftndtlsid }, 'stdvludt')).stntsdata,
    });
    // An existing degree is simply changed. For a new one, `added` gets both requests and settles
    // which to use. The server confirms a change in `stntsdata`, but an addition in `userData`.
    if (!added) return change();
    const add = async () => ({ success: (await this.server.mgspostData(sent, 'svqlfctn')).userData });
    return added.save(add, change);
  }
}

/**
 * For the level "UG", an edited row with `dldgrck` 1 gives "Edit Your 2nd UG Degree Details".
 * While adding, the heading doesn't tell a second degree from a first.
 */
function heading({ row, adds, dgrgrdt }: NonNullable<ReturnType<typeof openedDegree>>): string {
  if (adds) return `Enter Your ${dgrgrdt} Degree Details`;
  return told`Edit Your ${same(row.dldgrck, 1) ? '2nd ' : ''}${dgrgrdt} Degree Details`;
}
