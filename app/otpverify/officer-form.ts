/*
 * Takes a placement officer's answers and registers him with the server. The answers live in
 * `NewOfficer`, and this form works on the same record and college, so both see each change at
 * once. `plcmntffcrrgs` leads from the tap to the request: the college is settled, additions are
 * reported, the answers are checked, the mail alert is confirmed, and only then does `task` put
 * together what is sent. A good reply signs the officer in and opens the tabs, while a refusal
 * leads back to the code.
 */
import { Component, effect, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { OfficerPerson } from '../../api/college-basics';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { collegeKindOfType } from '../rules/college';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { CollegePosition } from '../shared/college/college-position';
import { CollegeStepField } from '../shared/college/college-step';
import { ChoiceField } from '../shared/fields/choice-field';
import { FormFields } from '../shared/fields/form-fields';
import { Needed } from '../shared/fields/needed';
import { OtpEntry } from '../shared/fields/otp-entry';
import { PickField } from '../shared/fields/pick-field';
import { PickList } from '../shared/lists/pick-list';
import { Actions } from '../shared/page/actions';
import { KeptForm } from '../shared/sending/kept-form';
import type { Task } from '../shared/sending/sender';
import { CodeAgain } from './code-again';
import { officerPerson, predecessor, principal, replacement } from './college-fields';
import { MailAnnouncement } from './mail-announcement';
import { NewOfficer } from './new-officer';
import { officerChecks } from './officer-checks';
import { OtpverifyRecords } from './otpverify.records';
import { type Entrance, Registration } from './registration';
import { Submit } from './submit';

/** Registers a placement officer, head of department or principal. */
@Component({
  selector: 'app-officer-form',
  templateUrl: './officer-form.html',
  imports: [
    Actions,
    ChoiceField,
    CodeAgain,
    CollegePosition,
    CollegeStepField,
    FormFields,
    IonButton,
    IonContent,
    Needed,
    OtpEntry,
    PickField,
  ],
})
export class OfficerForm {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly additions = inject(AskAddition);
  private readonly announcement = inject(MailAnnouncement);
  private readonly nav = inject(NavController);
  private readonly kept = inject(KeptForm);
  private readonly records = inject(OtpverifyRecords);
  protected readonly registration = inject(Registration);
  protected readonly officer = inject(NewOfficer);

  /**
   * Undefined as long as the template shows no entry for a code. It is a signal, so the effect in
   * the constructor runs again when the entry appears.
   */
  private readonly vouching = viewChild(OtpEntry);
  private readonly sender = inject(Submit).sender;

  /**
   * The very object that `NewOfficer` holds, not a copy. Replacing it here would cut the form off
   * from `officer.code` and from the college steps, which read the same record.
   */
  protected readonly record = this.officer.record;
  protected readonly college = this.officer.college;
  protected readonly types = new PickList(
    async () => (await this.authSevice.mgspostData({ dgrtyp: '', dgrgrdt: 'dgtyp' }, 'crplist1')).shopyData,
  );
  protected readonly person = officerPerson;
  protected readonly principal = principal;
  protected readonly replacement = replacement;
  protected readonly predecessor = predecessor;

  constructor() {
    void this.types.load();
    void this.college.list('clgstt').load();
    // The field for the predecessor's code appears at the lower edge, under a toast, so this scrolls it into view.
    effect(() => void this.vouching()?.show());
  }

  /**
   * The same test by which `officerChecks` demands a university, so the two have to change
   * together.
   */
  protected get general(): boolean {
    return collegeKindOfType(this.record.clgtyp) === 'general';
  }

  protected sel_plcdgrtyp(clgtyp: string): void {
    // Set before the restart, because the college choice works out its kind from `record.clgtyp`.
    this.record.clgtyp = clgtyp;
    this.college.restart('clgstt');
    this.registration.askAnew();
  }

  protected async addUnv(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'unvrstynm', list);
  }

  protected async addClg(list: { close(): void }): Promise<void> {
    // A college that was added counts as another college: the predecessor is forgotten, and a list
    // of officers still on its way is ignored when it arrives.
    if (await this.additions.addCollege(this.college, 'clgnm', list)) this.officer.collegeChanged();
  }

  /**
   * Each step can end the attempt by giving undefined or false in place of a task, and then
   * nothing is registered.
   */
  protected plcmntffcrrgs(): void {
    void this.sender.send(async () => {
      if (!(await this.college.settle())) return undefined;
      this.tellAdditions();
      const { officer, record } = this;
      // A function, so that each call reads the answers as they are at that moment. `officer.code`
      // takes the place of `record.code`: it is the predecessor's code if `plcrepid` is set, and
      // otherwise the officer's own.
      const checks = () => officerChecks({ ...record, code: officer.code }, officer.naming);
      if (!this.registration.isReady(checks, () => officer.code)) return undefined;
      const agreed = await this.announcement.agreed('Thank you for Registration', record.plcemail);
      return agreed && this.task();
    });
  }

  /** Sends a new university or college to the server, even if the form isn't complete yet. */
  private tellAdditions(): void {
    if (!this.college.hasNews) return;
    // Not awaited, and a failure is swallowed, so that it can't hold up the registration.
    if (this.record.clgnm) this.college.unvhit(this.record.clgtyp).catch(() => undefined);
    this.college.lctnhit();
  }

  private task(): Task<Entrance<OfficerPerson>> {
    const { record, code } = this.officer;
    // A copy, so the typed name of a predecessor can go out as `rplcmntnm` without changing the
    // form's record. A choice from the list empties `rplcmntnmothr`, and then the name from the
    // list is sent.
    const sent = {
      ...record,
      rplcmntnm: record.rplcmntnmothr || record.rplcmntnm,
      code,
      regdt: this.scrpt.newdate(),
      link: this.authSevice.verificationPage,
    };
    // The entries after the spread win over those of the same name that `enter` gives.
    return {
      ...this.registration.enter(() => this.authSevice.mgspostData(sent, 'plcmntffcrrgs')),
      loader: 'Registering....',
      done: (reply) => {
        const { ctgryDetails } = this.records;
        this.registration.signIn(reply);
        // Ionic keeps this page alive under the tabs, so its saved form is cleared here.
        this.kept.forget();
        // The category goes along as route parameters, as this page itself got it.
        return this.nav.navigateForward(['/tabs', { ctgrys: ctgryDetails.ctgrys, ppl: ctgryDetails.ppl }]);
      },
      // Passes a way to read the code, not its value, so that a later look finds what the user has
      // typed since. It also covers the case where the predecessor's code was the one sent.
      refused: () => this.registration.askAgain(() => this.officer.code),
    };
  }
}
