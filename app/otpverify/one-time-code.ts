import { Injectable, inject } from '@angular/core';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import type { UserKind } from '../services/sign-in';
import { CodeSending } from '../shared/sending/code-sending';
import { OtpverifyRecords } from './otpverify.records';

type Request = (
  server: AuthServiceProvider,
  cusphone: string,
  hashcode: string,
) => Promise<{ usersData?: unknown }>;

const collegeRequest: Request = (server, cusphone, hashcode) =>
  server.mgspostData({ cusphone, hashcode }, 'sendotp');

const requests: Record<UserKind, Request> = {
  shopper: (server, cusphone, hashcode) => server.postData({ cusphone, hashcode }, 'sendotp'),
  serviceCustomer: (server, srvccusphn, hashcode) => server.srvcpostData({ srvccusphn, hashcode }, 'sendotp'),
  student: collegeRequest,
  officer: collegeRequest,
  eventUser: (server, cusphone, hashcode) => server.vntpostData({ cusphone, hashcode }, 'sendotp'),
  bloodUser: (server, cusphone, hashcode) => server.bldpostData({ cusphone, hashcode }, 'sendotp'),
};

/** The one-time password of the number that signs in. */
@Injectable()
export class OneTimeCode {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly records = inject(OtpverifyRecords);
  private readonly sending = new CodeSending();

  /** Until another one may be asked for. */
  readonly lock = this.sending.lock;
  /** A code was sent again. */
  sentAgain = false;

  /** Lets the phone read the message; empty until the phone has told it. */
  private hashcode = '';

  constructor() {
    void this.scrpt.getHashCode().then((hashcode) => (this.hashcode = hashcode));
    this.lock.otptimer();
  }

  /** The user wants another one. */
  async sendotp(): Promise<void> {
    await this.sending.ask(() => this.renew());
  }

  /** Gives something if the server has sent another one, which takes the place of the one before. */
  async renew(): Promise<unknown> {
    const sent = await this.request(this.records.phn);
    if (!sent) return undefined;
    this.lock.otptimer();
    this.sentAgain = true;
    this.records.otp = '';
    return sent;
  }

  /** Gives something if the server has sent a code to this number. */
  async request(phone: string): Promise<unknown> {
    return (await requests[this.records.user!](this.authSevice, phone, this.hashcode)).usersData;
  }

  /** The server refuses a registration without a reason. Mostly it is the code, so the form leads the user there. */
  askAgain(code = () => this.records.otp): void {
    const refused = (this.records.refused = code());
    setTimeout(() => this.scrpt.showField('code', () => code() !== refused));
  }
}
