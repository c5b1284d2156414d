import { Injectable, inject } from '@angular/core';
import type { CollegeApi } from '../../api/college';
import type { Digit } from '../../api/common';
import { listed } from '../rules/listed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { OtpverifyRecords } from './otpverify.records';

/** Tells a registered number from a new one, and loads the blood groups. */
@Injectable()
export class Lookup {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly records = inject(OtpverifyRecords);

  /** The number has an account. */
  registered = false;
  /** A student's number that belongs to a placement officer, or the other way round. */
  otherRole = false;
  /** The kind under which a student is registered. */
  stdctg?: Digit;

  /** Whether the latest lookup has come to an end, and a good one. */
  private done = Promise.resolve(true);
  /** A tap has waited for it, and perhaps in vain. */
  private awaited = false;

  ctgryDntfr(): void {
    if (this.records.phn.length === 10) void this.ask();
    if (this.records.user === 'bloodUser') void this.bldctglst();
  }

  /**
   * Gives true once it is known who owns the number. A lookup that failed gets a second chance; one that an earlier tap
   * has waited for in vain is left to itself.
   */
  async settle(): Promise<boolean> {
    if (this.awaited) void this.ask();
    this.awaited = true;
    const known = (await this.done) || (await this.ask());
    if (known) this.awaited = false;
    return known;
  }

  private ask(): Promise<boolean> {
    return (this.done = this.find().then(
      () => true,
      () => false,
    ));
  }

  /** Whether the number has got an account by now. */
  async isRegistered(): Promise<boolean> {
    await this.find();
    return this.registered;
  }

  /** Asks who owns the number. */
  async find(): Promise<void> {
    switch (this.records.user) {
      case 'shopper':
        return this.user();
      case 'serviceCustomer':
        return this.srvcuser();
      case 'eventUser':
        return this.vntuser();
      case 'bloodUser':
        return this.blduser();
      case 'student':
        return this.stdnt();
      case 'officer':
        return this.plcmntffcr();
    }
  }

  private async user(): Promise<void> {
    const reply = await this.load(this.authSevice.postData(this.records.otpverifyData, 'user'));
    this.registered = !!reply.userData;
  }

  private async srvcuser(): Promise<void> {
    const question = { code: '', srvccusphn: this.records.phn };
    const reply = await this.load(this.authSevice.srvcpostData(question, 'user'));
    if (!reply.userData) return;
    this.registered = true;
    // A service customer's sign-in carries the name and the e-mail address.
    const { cusname, cusemail } = reply.userData;
    Object.assign(this.records.srvcrgstrData, { cusname, cusemail });
  }

  private async vntuser(): Promise<void> {
    const question = { code: '', cusphone: this.records.phn, cusname: '', cusemail: '' };
    const reply = await this.load(this.authSevice.vntpostData(question, 'vntuser'));
    this.registered = !!reply.userData;
  }

  private async blduser(): Promise<void> {
    const question = { code: '', cusphone: this.records.phn };
    const reply = await this.load(this.authSevice.bldpostData(question, 'blduser'));
    this.registered = !!reply.userData;
  }

  private async stdnt(): Promise<void> {
    const { phn: plcphn, mgstrndsData } = this.records;
    const [student, officer] = await this.findInBothRoles(mgstrndsData, { plcphn });
    this.registered = !!student;
    this.stdctg = student?.stdctg;
    this.otherRole = !!officer;
  }

  private async plcmntffcr(): Promise<void> {
    const { phn: mgsphn, plcmntData } = this.records;
    const [student, officer] = await this.findInBothRoles({ mgsphn }, plcmntData);
    this.registered = !!officer;
    this.otherRole = !!student;
  }

  private async findInBothRoles(
    student: CollegeApi['stdnt']['sent'],
    officer: CollegeApi['plcmntffcr']['sent'],
  ) {
    const replies = await Promise.all([
      this.authSevice.mgspostData(student, 'stdnt'),
      this.authSevice.mgspostData(officer, 'plcmntffcr'),
    ]);
    return [replies[0].stdntData, replies[1].plcmntData] as const;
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
