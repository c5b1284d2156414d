import { Injectable, inject } from '@angular/core';
import type { StudentPerson } from '../../api/college';
import type { StudentRegistration } from '../../api/college-registration';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';

interface Reply {
  userData?: StudentPerson;
}

/** Brings the degrees of a student to the server. The first one opens the account. */
@Injectable()
export class DegreeSave {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly lookup = inject(Lookup);
  private readonly records = inject(OtpverifyRecords);

  /** A degree was sent, and perhaps only the answer got lost: what has arrived must not be brought again. */
  private sent = false;

  /** `latest` is the reply to the degree before. */
  async send(record: StudentRegistration, latest?: Reply): Promise<Reply> {
    const again = this.sent;
    this.sent = true;
    const account = latest ?? (again ? await this.signIn() : undefined);
    if (account && !account.userData) return account;
    const reply = await this.save({ ...record, mgsid: account?.userData?.mgsid ?? '' }, again, account);
    if (reply.userData) this.sent = false;
    return reply;
  }

  private async save(record: StudentRegistration, again: boolean, account?: Reply): Promise<Reply> {
    if (!account) return this.authSevice.mgspostData(record, 'newmgstdntsrgs');
    if (again && (await this.isThere(record))) return account;
    return this.authSevice.mgspostData(record, 'svqlfctn');
  }

  /** Where there is an account by now, it takes a code like any other sign-in. */
  private async signIn(): Promise<Reply | undefined> {
    await this.lookup.find();
    if (!this.lookup.registered) return undefined;
    const { mgstrndsData, otp: code } = this.records;
    return this.authSevice.mgspostData({ ...mgstrndsData, prcnttill: undefined, code }, 'mgstdntsrgs');
  }

  private async isThere(record: StudentRegistration): Promise<boolean> {
    const { mgsid, mgsphn, qualification, dldgrck } = record;
    const { stntsdata = [] } = await this.authSevice.mgspostData({ mgsid, mgsphn }, 'stntsdataqlfn');
    return stntsdata.some(
      (row) => row.dgrgrdt === qualification && same(row.dldgrck, 1) === same(dldgrck, 1),
    );
  }
}
