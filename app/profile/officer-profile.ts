/*
 * Loads a college officer's profile and saves its rows in two ways. `save1` checks and sends a
 * single text or date, while a move to another college goes through `takeCollege`. The new college
 * is built up step by step in `plcmntData`, apart from the loaded record, and is copied there only
 * when it is saved. Both ways end in the same 'plcprof' request, built by `change`, and update the
 * stored sign-in once the server has confirmed a name or college.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { addIcons } from 'ionicons';
import { calendarOutline } from 'ionicons/icons';
import type { ChosenCollege } from '../../api/college-choice';
import type { CollegeProfileApi, OfficerChange, OfficerProfile as Profile } from '../../api/college-profile';
import type { Digit } from '../../api/common';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { passes } from '../rules/checks';
import { collegeKindOfType, hasCollegePosition, noCollege } from '../rules/college';
import { collegeMail, mobileNumber, personName } from '../rules/typed';
import { Alerts } from '../services/alerts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { changeStoredUser, storedIdentity, storedOfficer } from '../services/sign-in';
import { CollegeChoice } from '../shared/college/college-choice';
import { CollegePosition } from '../shared/college/college-position';
import { CollegeStepField } from '../shared/college/college-step';
import { answerCheck } from '../shared/fields/form-field';
import { PickField } from '../shared/fields/pick-field';
import { LoadNote } from '../shared/lists/load-note';
import { PickList } from '../shared/lists/pick-list';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { DateRow } from '../shared/profile/date-row';
import { MailNotice } from '../shared/profile/mail-notice';
import { OwnRecord } from '../shared/profile/own-record';
import { ProfileRow } from '../shared/profile/profile-row';
import { ProfileRows } from '../shared/profile/profile-rows';
import { emptyName, mailLines, nameLines } from '../shared/profile/profile-texts';
import { TextRow, type TypedRow } from '../shared/profile/text-row';
import { DeleteAccount } from './delete-account';

type OfficerRecord = Profile & { emailvalidator: Digit };

const typed = {
  plcnm: {
    label: 'Name',
    picture: 'user',
    hint: 'Name',
    capitals: true,
    needed: emptyName,
    rule: personName,
    lines: nameLines,
    refusal: 'Please check Placement Officer Name ',
  },
  plcemail: {
    label: 'Email ID',
    picture: 'email',
    hint: 'Email',
    type: 'email',
    needed: 'E-Mail Id should NOT be Empty.',
    rule: collegeMail,
    lines: mailLines(64),
    refusal: 'Please check Placement Officer E-Mail ID ',
  },
  plcprnname: {
    label: 'Principal Name (Optional)',
    picture: 'user',
    hint: 'Name',
    capitals: true,
    rule: personName,
    lines: nameLines,
    refusal: 'Please check Principal Name ',
  },
  plcprnmbl: {
    label: 'Mobile Number (Optional)',
    picture: 'call',
    hint: 'Mobile Number',
    type: 'tel',
    rule: mobileNumber,
    lines: {
      short: 'Mobile number should be 10 digits.',
      long: 'Mobile number should be 10 digits.',
      pattern: 'Special Symbols are NOT Allowed.',
    },
    refusal: 'Please check Principal Mobile Number ',
  },
  plcprnmld: {
    label: 'E-mail ID (Optional)',
    picture: 'email',
    hint: 'E-mail ID',
    type: 'email',
    rule: collegeMail,
    lines: mailLines(64),
    refusal: 'Please check Principal EMail ID ',
  },
} satisfies Record<string, TypedRow>;

/**
 * The rows that `save1` handles. The two dates have no entry in `typed`, so they are saved without
 * a text check; the college has a path of its own.
 */
type Field = keyof typeof typed | 'plcdbh' | 'plcdjng';

/** The profile of a placement officer, head of department or principal. */
@Component({
  selector: 'app-profile-officer-profile',
  templateUrl: './officer-profile.html',
  styleUrl: './profile.css',
  host: { class: 'view' },
  providers: [ProfileRows],
  imports: [
    CollegePosition,
    CollegeStepField,
    DateRow,
    DeleteAccount,
    Fact,
    Header,
    IonButton,
    IonContent,
    LoadNote,
    MailNotice,
    PickField,
    ProfileRow,
    TextRow,
  ],
})
export class OfficerProfile {
  private readonly server = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly alerts = inject(Alerts);
  private readonly additions = inject(AskAddition);
  protected readonly rows = inject(ProfileRows);

  protected readonly typed = typed;

  protected readonly profile = new OwnRecord(() => this.plcdetails());
  protected readonly dpltyp = new PickList(
    async () => (await this.server.mgspostData({ dgrtyp: '', dgrgrdt: 'dgtyp' }, 'dgtyp')).dgrtypData,
  );

  /** The college that the officer moves to. */
  protected readonly plcmntData: ChosenCollege & { clgtyp: string } = { ...noCollege, clgtyp: '' };
  /**
   * Works on the same `plcmntData` object as this class, so that object must be changed in place
   * and never replaced. `kind` is a function, so that the type is read afresh after the user picks
   * another.
   */
  protected readonly college = new CollegeChoice(this.plcmntData, {
    kind: () => collegeKindOfType(this.plcmntData.clgtyp),
  });

  constructor() {
    addIcons({ calendarOutline });
    void this.profile.load();
  }

  private async plcdetails(): Promise<OfficerRecord | undefined> {
    const { id } = storedIdentity('officer');
    const { plcmntfcrid, plcphn } = storedOfficer();
    const plcData = { plcphn, plcmntfcrid, clgnm: '', plcemail: '', plcnm: '' } as const;
    const { plcfcrData } = await this.server.mgspostData(plcData, 'plcmntdata');
    // An earlier change may have arrived although no answer came, so the stored user is updated, too.
    if (plcfcrData?.clgid) {
      const { plcnm, clgid, clgnm } = plcfcrData;
      changeStoredUser('officer', id, { plcnm, clgid, clgnm });
    }
    return plcfcrData;
  }

  protected get general(): boolean {
    return collegeKindOfType(this.plcmntData.clgtyp) === 'general';
  }

  protected async save1(vara: Field): Promise<void> {
    const plc = this.profile.record!;
    const row = (typed as Partial<Record<Field, TypedRow>>)[vara];
    // `row` is undefined for the dates, which therefore go straight on.
    if (row && !passes(this.scrpt, () => [answerCheck(row, plc[vara])])) return;
    const mail = vara === 'plcemail' ? plc.plcemail : undefined;
    // A value that is null or undefined is sent as an empty text.
    const varb = plc[vara] ?? '';
    const { id } = storedIdentity('officer');
    const change = this.change(vara, varb, mail ? this.server.verificationPage : undefined);
    const saved = await this.rows.send(vara, {
      post: () => this.server.mgspostData(change, 'plcprof'),
      isDone,
      mail,
      taken: 'Alrady registered this mail, try with different mail',
    });
    // `varb` was taken before the wait, so the stored name is the one the server confirmed, even
    // if the row was edited meanwhile.
    if (saved && vara === 'plcnm') changeStoredUser('officer', id, { plcnm: varb });
  }

  /**
   * The college members come from the choice, not from the loaded record, even when `vara` is a
   * name or a date. `vara` and `varb` say what is being changed.
   */
  private change(vara: Field | 'clgid', varb: Digit, link?: string): OfficerChange {
    const { plcmntfcrid: id, plcphn: phn } = storedOfficer();
    const { clgstt, unvrstynm, clgnm, clgid, clgdstrct, clgtyp } = this.plcmntData;
    const plcprfdt = this.scrpt.newdate();
    return { plcprfdt, vara, varb, clgstt, unvrstynm, clgnm, clgid, clgdstrct, id, phn, clgtyp, link };
  }

  /** Empties the choice of a college, and explains its steps, each time its row opens. */
  protected async openCollege(): Promise<void> {
    // Must be read before the reset below, which empties the type that `general` depends on.
    const message = this.general
      ? 'Select College Type,State,University then select District to Edit College...'
      : 'Select College Type,State,University(if any)then select District to Edit College...';
    // Runs before the alert is awaited, so the steps are already empty while the message is on the
    // screen.
    this.sel_plcdgrtyp('');
    await this.alerts.show({ header: 'To Update Your College', message, buttons: ['OK'] });
  }

  protected dropCollege(): void {
    this.rows.close('clgid');
    this.sel_plcdgrtyp('');
  }

  protected sel_plcdgrtyp(clgtyp: string): void {
    // Set before the restart, because the `kind` callback of the choice reads it; the other way
    // round, the steps could restart for the former type. The restart begins at the state, the
    // step after the type.
    this.plcmntData.clgtyp = clgtyp;
    this.college.restart('clgstt');
  }

  protected async addUnv(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'unvrstynm', list);
  }

  protected async addClg(list: { close(): void }): Promise<void> {
    await this.additions.addCollege(this.college, 'clgnm', list);
  }

  /** Only a college that the server lacks must be located first. */
  protected saveCollege(): void {
    // A chosen college with an id gives false and needs no position; without an id the argument is
    // true.
    void this.takeCollege(!this.plcmntData.clgid);
  }

  protected addnewplcclg(): void {
    // Demands a position even if the chosen college already has an id; `takeCollege` then also
    // reports the location of that college.
    void this.takeCollege(true);
  }

  private async takeCollege(located: boolean): Promise<void> {
    const { college, plcmntData } = this;
    // When `located` is false, the last condition holds without a look at the position.
    const ready = passes(this.scrpt, () => [
      [!!plcmntData.clgtyp, 'Please Choose College Type'],
      [!!plcmntData.clgstt, 'Please Choose State Name'],
      [!!plcmntData.unvrstynm, 'Please Choose University Name'],
      [!!plcmntData.clgnm, 'Please Choose College Name'],
      [!!plcmntData.clgdstrct, 'Please check District '],
      this.networkonline.onlineCheck,
      [!located || hasCollegePosition(plcmntData), ' Please Locate College !!!'],
    ]);
    if (!ready) return;
    // Runs inside the send, so that adding a college and moving the officer to it count as one
    // step for the row.
    const post = async () => {
      // Only for a college that has an id already and whose position was demanded. The call isn't
      // awaited, so the move doesn't depend on its result.
      if (located && plcmntData.clgid) college.lctnhit();
      // A new college gets its id when the server adds it.
      const clgid = plcmntData.clgid || (await college.addnewclg());
      // If adding the college brought no id, nothing is posted. The empty reply has no
      // `plcprfData`, so `isDone` finds nothing and the save counts as failed.
      return clgid ? this.server.mgspostData(this.change('clgid', clgid), 'plcprof') : {};
    };
    const record = this.profile.record!;
    const { id } = storedIdentity('officer');
    // `collegeOf` makes a new object, so this copy keeps the old values when the next line
    // overwrites the record.
    const left = collegeOf(record);
    // The record takes the new college before the server has answered; a failed save must
    // therefore undo it.
    Object.assign(record, collegeOf(plcmntData));
    const saved = await this.rows.send('clgid', { post, isDone });
    // Puts back only the college members, so edits to other rows of the record survive. The stored
    // sign-in hasn't been touched at this point.
    if (!saved) return void Object.assign(record, left);
    college.selectclg = false;
    const { clgid, clgnm } = plcmntData;
    changeStoredUser('officer', id, { clgid, clgnm });
  }
}

/**
 * Shared by both ways of saving: a reply counts as a success only if it holds a truthy
 * `plcprfData`.
 */
function isDone({ plcprfData }: CollegeProfileApi['plcprof']['reply']): unknown {
  return plcprfData;
}

/**
 * Picks just the members that the record and the choice have in common. The position of a chosen
 * college stays behind in the choice and is never copied to the record.
 */
function collegeOf(record: Omit<ChosenCollege, 'clglt' | 'clglng' | 'location'> & { clgtyp: string }) {
  const { clgtyp, clgstt, unvrstynm, clgdstrct, clgnm, clgid } = record;
  return { clgtyp, clgstt, unvrstynm, clgdstrct, clgnm, clgid };
}
