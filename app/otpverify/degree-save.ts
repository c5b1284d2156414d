import { Injectable, inject } from '@angular/core';
import type { StudentPerson } from '../../api/college';
import type { StudentRegistration } from '../../api/college-registration';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Lookup } from './lookup';

interface Reply {
  userData?: StudentPerson;
}

/** Brings the degrees of a student to the server. The first one opens the account. */
@Injectable()
export class DegreeSave {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly lookup = inject(Lookup);

  /** The degree was sent, and only the answer may have been lost: a further attempt must not bring it twice. */
  private sent = false;

  /** `latest` is the reply to the degree before. */
  async send(record: StudentRegistration, latest?: Reply): Promise<Reply> {
    const known = this.sent ? await this.find(record, latest) : undefined;
    this.sent = true;
    const reply = known ?? (await this.save(record, latest));
    if (reply.userData) this.sent = false;
    return reply;
  }

  private save(record: StudentRegistration, latest?: Reply): Promise<Reply> {
    return latest
      ? this.authSevice.mgspostData(record, 'svqlfctn')
      : this.authSevice.mgspostData(record, 'newmgstdntsrgs');
  }

  private async find(record: StudentRegistration, latest?: Reply): Promise<Reply | undefined> {
    const { mgsid, mgsphn, stdctg, code, qualification, dldgrck } = record;
    if (latest) {
      const { stntsdata = [] } = await this.authSevice.mgspostData({ mgsid, mgsphn }, 'stntsdataqlfn');
      const isThere = stntsdata.some((row) => row.dgrgrdt === qualification && same(row.dldgrck, dldgrck));
      return isThere ? latest : undefined;
    }
    await this.lookup.find();
    // The account takes a code like any other sign-in.
    return this.lookup.registered
      ? this.authSevice.mgspostData({ mgsphn, stdctg, code }, 'mgstdntsrgs')
      : undefined;
  }
}
