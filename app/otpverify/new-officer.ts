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

/** Somebody whom the list lacks. */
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
  /** The id of the chosen one, or "other". */
  predecessor = '';
  /** The one-time password that went to the chosen one. */
  predecessorCode = '';
  /** Until the chosen one can get another code. */
  readonly lock = this.sending.lock;

  private questions = 0;

  constructor() {
    const before = inject(KeptForm).keepFilled('officer', () => {
      const { record, college, rplcData, choices, predecessor, predecessorCode } = this;
      return { record, college: college.state, own: { rplcData, choices, predecessor, predecessorCode } };
    });
    if (!before) return;
    Object.assign(this, before.own);
    // The way to the college goes on in the same record.
    Object.assign(this.record, before.record);
    this.college.state = before.college;
  }

  get naming(): Naming | undefined {
    if (!this.rplcData || this.predecessor === other.value) return 'typed';
    return this.predecessor ? 'list' : undefined;
  }

  /** The officer's own code counts, unless the predecessor vouches for the officer. */
  get code(): string {
    return this.record.plcrepid ? this.predecessorCode : this.registration.otp;
  }

  private tellNews(): void {
    if (this.college.hasNews) this.college.unvhit(this.record.clgtyp).catch(() => undefined);
  }

  /** Another college has other officers. */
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
    // Whoever has begun to type a name by now goes on with it.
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

  /** Asks the predecessor to vouch, by a code that the officer must know. */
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
