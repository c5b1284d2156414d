import { Injectable, inject } from '@angular/core';
import type { StudentPerson } from '../../api/college-basics';
import type { StudentRegistration } from '../../api/college-registration';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Attempt } from './attempt';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';

interface Reply {
  userData?: StudentPerson;
}

interface Saved {
  reply?: Reply;
  /** An earlier entry is there in place of this one. */
  earlier?: boolean;
}

/** Brings the degrees of a student to the server. The first one opens the account. */
@Injectable()
export class DegreeRegistration {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly lookup = inject(Lookup);
  private readonly records = inject(OtpverifyRecords);

  /** At the present degree. */
  private attempt = new Attempt();

  /** `latest` is the reply to the degree before. Without a reply the account may be there, and takes a new code. */
  async send(record: StudentRegistration, latest?: Reply): Promise<Saved> {
    const account = latest ?? (this.lookup.registered ? await this.signIn() : undefined);
    const entry = { ...record, code: '' };
    if (!account) {
      const post = () => this.authSevice.mgspostData(record, 'newmgstdntsrgs');
      return { reply: (await this.attempt.send(entry, post, () => this.lookup.isRegistered())).reply };
    }
    if (!account.userData) return { reply: account };
    const degree = { ...record, mgsid: account.userData.mgsid };
    const post = () => this.authSevice.mgspostData(degree, 'svqlfctn');
    const { reply, standing } = await this.attempt.send(entry, post, () => this.isThere(degree));
    if (reply?.userData || !standing) return { reply };
    const earlier = !this.attempt.isSent(entry);
    this.attempt = new Attempt();
    return { reply: account, earlier };
  }

  private signIn(): Promise<Reply> {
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
