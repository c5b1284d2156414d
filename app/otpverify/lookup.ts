import { Injectable, inject } from '@angular/core';
import type { CollegeApi } from '../../api/college';
import type { Digit } from '../../api/common';
import { listed } from '../rules/listed';
import { AuthServiceProvider, NoAnswer } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import type { UserKind } from '../services/sign-in';
import { OtpverifyRecords } from './otpverify.records';

/** Tells a registered number from a new one, and loads the blood groups. */
@Injectable()
export class Lookup {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly records = inject(OtpverifyRecords);

  /** The number has an account. A server may answer with a record of nobody, in which no number stands. */
  registered = false;
  /** A student's number that belongs to a placement officer, or the other way round. */
  otherRole = false;
  /** The kind under which a student is registered. */
  stdctg?: Digit;

  /** How the latest lookup has failed, if it has. */
  private failure: Promise<unknown> = Promise.resolve();
  /** A tap has waited for it, and perhaps in vain. */
  private awaited = false;

  private readonly lookups: Record<UserKind, () => Promise<void>> = {
    shopper: () => this.user(),
    serviceCustomer: () => this.srvcuser(),
    student: () => this.stdnt(),
    officer: () => this.plcmntffcr(),
    eventUser: () => this.vntuser(),
    bloodUser: () => this.blduser(),
  };

  ctgryDntfr(): void {
    const { user, phn } = this.records;
    if (user === 'bloodUser') void this.bldctglst();
    if (user && phn.length === 10) void this.find();
  }

  /** Gives true once it is known who owns the number. One that an earlier tap has waited for in vain is left to itself. */
  async settle(): Promise<boolean> {
    if (this.awaited) void this.find();
    this.awaited = true;
    const known = await this.isKnown();
    if (known) this.awaited = false;
    return known;
  }

  /** Whether the number has got an account by now. */
  async isRegistered(): Promise<boolean> {
    void this.find();
    if (!(await this.isKnown())) throw new Error('Nobody has told');
    return this.registered;
  }

  /** A lookup that failed gets a second chance. An error status then says that the number is new. */
  private async isKnown(): Promise<boolean> {
    const failure = (await this.failure) && (await this.find());
    return !(failure instanceof NoAnswer);
  }

  /** Asks who owns the number. */
  private find(): Promise<unknown> {
    return (this.failure = this.lookups[this.records.user!]().then(
      () => undefined,
      // A server may have nothing to say of a number that it doesn't know, not even in JSON.
      (failure: unknown) => (failure instanceof SyntaxError ? undefined : failure),
    ));
  }

  private async user(): Promise<void> {
    const reply = await this.load(this.authSevice.postData(this.records.otpverifyData, 'user'));
    this.registered = !!reply.userData?.cusphone;
  }

  private async srvcuser(): Promise<void> {
    const question = { code: '', srvccusphn: this.records.phn };
    const reply = await this.load(this.authSevice.srvcpostData(question, 'user'));
    if (!reply.userData?.srvccusphn) return;
    this.registered = true;
    // A service customer's sign-in carries the name and the e-mail address.
    const { cusname, cusemail } = reply.userData;
    Object.assign(this.records.srvcrgstrData, { cusname, cusemail });
  }

  private async vntuser(): Promise<void> {
    const question = { code: '', cusphone: this.records.phn, cusname: '', cusemail: '' };
    const reply = await this.load(this.authSevice.vntpostData(question, 'vntuser'));
    this.registered = !!reply.userData?.cusphone;
  }

  private async blduser(): Promise<void> {
    const question = { code: '', cusphone: this.records.phn };
    const reply = await this.load(this.authSevice.bldpostData(question, 'blduser'));
    this.registered = !!reply.userData?.cusphone;
  }

  private async stdnt(): Promise<void> {
    const { phn, mgstrndsData } = this.records;
    const officer = this.officerOf({ plcphn: phn });
    const student = await this.findOwn(this.studentOf(mgstrndsData), officer);
    this.registered = !!student;
    this.stdctg = student?.stdctg;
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

  /** The lookup for the other role holds nobody up when it fails, or takes too long. A late answer still counts. */
  private async findOwn<User>(own: Promise<User>, other: Promise<unknown>): Promise<User> {
    const late = new Promise<void>((resolve) => setTimeout(resolve, 5000));
    const told = other.then((found) => void (this.otherRole = !!found));
    await Promise.allSettled([own, Promise.race([told, late])]);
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

  private load<Reply>(call: Promise<Reply>): Promise<Reply> {
    return this.scrpt.loading('Loading...', () => call);
  }
}
