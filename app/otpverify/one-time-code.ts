import { Injectable, type OnDestroy, inject } from '@angular/core';
import { ResendLock } from '../rules/resend-lock';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import type { UserKind } from '../services/sign-in';
import { Turns } from '../shared/sending/turns';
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

/** Has the server send the one-time password again, at most every 30 seconds. */
@Injectable()
export class OneTimeCode implements OnDestroy {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly records = inject(OtpverifyRecords);

  readonly lock = new ResendLock();
  private readonly turns = new Turns();
  /** A code was sent again. */
  sentAgain = false;

  /** Lets the phone read the message; empty until the phone has told it. */
  private hashcode = '';

  constructor() {
    void this.scrpt.getHashCode().then((hashcode) => (this.hashcode = hashcode));
    this.lock.otptimer();
  }

  ngOnDestroy(): void {
    this.lock.stop();
  }

  /** Whether a new code is on its way to the user. */
  async sendotp(): Promise<boolean> {
    if (!(await this.sendTo(this.records.phn))) return false;
    this.sentAgain = true;
    this.lock.otptimer();
    this.records.otp = '';
    return true;
  }

  /** Has the server send a code to this number, and gives whether it did. */
  async sendTo(phone: string): Promise<boolean> {
    let sent = false;
    await this.turns.take(async (turn) => {
      if (!this.networkonline.requireOnline()) return;
      const call = () =>
        turn
          .reply(requests[this.records.user!](this.authSevice, phone, this.hashcode))
          .catch(() => undefined);
      const reply = await this.scrpt.sending('Loading...', call);
      if (!turn.isAwaited() || !this.records.shown) return;
      sent = !!reply?.usersData;
      this.scrpt.presentToast(
        sent ? 'OTP has been Sent to Your Mobile Number' : 'Something Went Wrong!!! Please Try Again!!!',
      );
    });
    return sent;
  }

  /** The server refuses a registration without a reason. Mostly it is the code, so the form leads the user there. */
  askAgain(code = () => this.records.otp): void {
    const refused = (this.records.refused = code());
    setTimeout(() => this.scrpt.showField('code', () => code() !== refused));
  }
}
