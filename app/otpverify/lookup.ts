import { Injectable, inject } from '@angular/core';
import type { CollegeApi } from '../../api/college';
import { listed } from '../rules/listed';
import { withTimeout } from '../rules/with-timeout';
import { AuthServiceProvider, NoAnswer } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import type { UserKind } from '../services/sign-in';
import { OtpverifyRecords } from './otpverify.records';

/** Looks up whether a number is registered, and loads the blood groups. */
@Injectable()
export class Lookup {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly records = inject(OtpverifyRecords);

  /** True if the number has an account. For a new number, the server may send a record without a phone number. */
  registered = false;
  /** A student's number that belongs to a placement officer, or the other way round. */
  otherRole = false;

  /** True once the server has told whether the number is registered. */
  isKnown = false;

  private readonly lookups: Record<UserKind, () => Promise<void>> = {
    shopper: () => this.user(),
    serviceCustomer: () => this.srvcuser(),
    student: () => this.stdnt(),
    officer: () => this.plcmntffcr(),
    eventUser: () => this.vntuser(),
    bloodUser: () => this.blduser(),
  };

  ctgryDntfr(): void {
    const { user } = this.records;
    if (!user) return;
    if (user === 'bloodUser') void this.bldctglst();
    const find = () => this.find().catch(() => undefined);
    if (user === 'student' || user === 'officer') void find();
    else void this.scrpt.loading('Loading...', find);
  }

  /** Asks whose number it is, up to twice. Fails when no answer comes. */
  async find(): Promise<this> {
    const { user, phn } = this.records;
    const ask = this.lookups[user!];
    try {
      if (phn.length === 10) await ask().catch(ask);
    } catch (failure) {
      // Any other failure means a new number, because the server's reply to one may be empty, which isn't valid JSON.
      if (failure instanceof NoAnswer) throw failure;
    }
    this.isKnown = true;
    return this;
  }

  private async user(): Promise<void> {
    const reply = await this.authSevice.postData(this.records.otpverifyData, 'user');
    this.registered = !!reply.userData?.cusphone;
  }

  private async srvcuser(): Promise<void> {
    const question = { code: '', srvccusphn: this.records.phn };
    const reply = await this.authSevice.srvcpostData(question, 'user');
    if (!reply.userData?.srvccusphn) return;
    this.registered = true;
    // A service customer's sign-in carries the name and the e-mail address.
    const { cusname, cusemail } = reply.userData;
    Object.assign(this.records.srvcrgstrData, { cusname, cusemail });
  }

  private async vntuser(): Promise<void> {
    const question = { code: '', cusphone: this.records.phn, cusname: '', cusemail: '' };
    const reply = await this.authSevice.vntpostData(question, 'vntuser');
    this.registered = !!reply.userData?.cusphone;
  }

  private async blduser(): Promise<void> {
    const question = { code: '', cusphone: this.records.phn };
    const reply = await this.authSevice.bldpostData(question, 'blduser');
    this.registered = !!reply.userData?.cusphone;
  }

  private async stdnt(): Promise<void> {
    const { phn, mgstrndsData, ctgryDetails } = this.records;
    const officer = this.officerOf({ plcphn: phn });
    const student = await this.findOwn(this.studentOf(mgstrndsData), officer);
    this.registered = !!student;
    // The server and the app sign a student in as what he is registered, whichever tile led here.
    if (student?.stdctg) mgstrndsData.stdctg = ctgryDetails.stdctg = student.stdctg;
  }

  private async plcmntffcr(): Promise<void> {
    const { phn, plcmntData } = this.records;
    const officer = this.officerOf(plcmntData);
    this.registered = !!(await this.findOwn(officer, this.studentOf({ mgsphn: phn })));
  }

  private async officerOf(question: CollegeApi['plcmntffcr']['sent']) {
    const { plcmntData } = await this.authSevice.mgspostData(question, 'plcmntffcr');
    return plcmntData?.plcphn ? plcmntData : undefined;
  }

  private async studentOf(question: CollegeApi['stdnt']['sent']) {
    const { stdntData } = await this.authSevice.mgspostData(question, 'stdnt');
    return stdntData?.mgsphn ? stdntData : undefined;
  }

  /**
   * Waits for the lookup in the user's own role, but not for long for that in the other role. `otherRole` is set even
   * if its answer is late.
   */
  private async findOwn<User>(own: Promise<User>, other: Promise<unknown>): Promise<User> {
    const told = other.then((found) => void (this.otherRole = !!found));
    await Promise.allSettled([own, withTimeout(told, 5000)]);
    return own;
  }

  /** Nobody can register without a blood group, so the form asks again for a list that didn't come. */
  async bldctglst(): Promise<void> {
    if (this.records.bldctglstDatas.length) return;
    const groups = await this.authSevice
      .bldpostData(this.records.bldrgstrData, 'bldctglst')
      .then(({ shopyData }) => listed(shopyData))
      .catch(() => []);
    // Another call may have brought them meanwhile.
    if (this.records.bldctglstDatas.length) return;
    this.records.bldctglstDatas.push(...groups.map(({ bldgrptxt: text }) => ({ text, value: text })));
  }
}
