import { Injectable, inject } from '@angular/core';
import type { OfficerName } from '../../api/college-registration';
import { same } from '../rules/codes';
import { collegeKindOfType, collegeQuestion } from '../rules/college';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { CollegeChoice } from '../shared/college/college-choice';
import type { Choice } from '../shared/fields/choice-field';
import { CodeSending } from '../shared/sending/code-sending';
import { KeptForm } from '../shared/sending/kept-form';
import type { Naming } from './officer-checks';
import { OtpverifyRecords } from './otpverify.records';
import { Registration } from './registration';

/** The choice for a predecessor who isn't in the list. */
const other: Choice = { text: 'Other', value: 'other' };

/** A placement officer who registers, and perhaps takes over from somebody else at the college. */
@Injectable()
export class NewOfficer {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly records = inject(OtpverifyRecords);
  private readonly registration = inject(Registration);
  private readonly sending = new CodeSending();

  readonly record = { ...this.records.plcmntData };

  readonly college = new CollegeChoice(this.record, {
    kind: () => collegeKindOfType(this.record.clgtyp),
    located: () => this.tellNews(),
  });

  /** The officers of the chosen college; absent where there is nobody to choose from. */
  rplcData?: readonly OfficerName[];
  choices: readonly Choice[] = [];
  /** The id of the chosen predecessor, or "other". */
  predecessor = '';
  /** The one-time password that went to the predecessor. */
  predecessorCode = '';
  /** Holds back the next code for the predecessor. */
  readonly lock = this.sending.lock;

  private questions = 0;

  constructor() {
    const before = inject(KeptForm).keepFilled('officer', () => {
      const { record, college, rplcData, choices, predecessor, predecessorCode } = this;
      return { record, college: college.state, own: { rplcData, choices, predecessor, predecessorCode } };
    });
    if (!before) return;
    Object.assign(this, before.own);
    // Copies the values, because `college` works with this very object.
    Object.assign(this.record, before.record);
    this.college.state = before.college;
  }

  get naming(): Naming | undefined {
    if (!this.rplcData || this.predecessor === other.value) return 'typed';
    return this.predecessor ? 'list' : undefined;
  }

  /**
   * The one-time password to register with: the predecessor's, if one was chosen from the list, or else the officer's
   * own.
   */
  get code(): string {
    return this.record.plcrepid ? this.predecessorCode : this.registration.otp;
  }

  private tellNews(): void {
    if (this.college.hasNews) this.college.unvhit(this.record.clgtyp).catch(() => undefined);
  }

  /** Forgets the predecessor, because another college has other officers. */
  collegeChanged(): void {
    this.questions++;
    this.rplcData = undefined;
    if (this.record.rplcmnt) this.registration.askAnew();
    this.record.rplcmnt = '';
    this.forgetPredecessor();
  }

  async getrplcmnt(): Promise<void> {
    const question = ++this.questions;
    this.forgetPredecessor();
    if (!this.record.clgstt || !this.record.clgnm) return;
    const reply = await this.authSevice
      .mgspostData(collegeQuestion(this.record), 'getrplcmnt')
      .catch(() => undefined);
    if (question !== this.questions || !reply?.plcData) return;
    this.rplcData = reply.plcData.length ? reply.plcData : undefined;
    const names = reply.plcData.map(({ plcnm, plcmntfcrid }) => ({
      text: plcnm,
      value: String(plcmntfcrid),
    }));
    this.choices = [...names, other];
    // The user may have typed a name while the list was loading, so that name stays.
    if (this.record.rplcmntnmothr) this.predecessor = other.value;
  }

  choosePredecessor(choice: string): void {
    this.forgetPredecessor();
    this.predecessor = choice;
    const chosen = this.rplcData?.find(({ plcmntfcrid }) => same(plcmntfcrid, choice));
    if (!chosen) return;
    Object.assign(this.record, { plcrepid: chosen.plcmntfcrid, rplcmntnm: chosen.plcnm });
    void this.sendotp();
  }

  /** Sends a one-time password to the predecessor. The new officer has to ask for it. */
  async sendotp(): Promise<void> {
    const chosen = this.rplcData?.find(({ plcmntfcrid }) => same(plcmntfcrid, this.record.plcrepid));
    if (!chosen || !(await this.sending.ask(() => this.registration.request(chosen.plcphn)))) return;
    this.lock.otptimer();
    this.predecessorCode = '';
  }

  private forgetPredecessor(): void {
    this.predecessor = this.predecessorCode = '';
    Object.assign(this.record, { plcrepid: '', rplcmntnm: '', rplcmntnmothr: '' });
  }
}
