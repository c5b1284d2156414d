import { Injectable, inject } from '@angular/core';
import { type Check, passes } from '../rules/checks';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { CodeSending } from '../shared/sending/code-sending';
import type { Errand } from '../shared/sending/errand';
import { KeptForm } from '../shared/sending/kept-form';
import { codeChecks } from './code-checks';
import { codeRequests } from './code-requests';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';

/** How the server answers whoever signs in or registers. */
export interface Entrance<User = object> {
  userData?: User;
  /** The e-mail address belongs to another account. */
  Mail?: unknown;
  error?: { text: string };
}

export const earlierSaved = {
  header: 'Your earlier entry was saved',
  message: 'What you have changed since can be changed in your profile.',
};

/** Where somebody stands who signs in or registers: before the one-time password, or before the form for a new number. */
@Injectable()
export class Registration {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly lookup = inject(Lookup);
  private readonly records = inject(OtpverifyRecords);
  private readonly sending = new CodeSending();

  /** 0 while the one-time password is asked for, 1 once the registration form shows. */
  otpvrfy: 0 | 1 = 0;
  /** The one-time password as it was typed or read from the message. */
  otp = '';
  /** The one that the server has refused: it can be corrected in the form. */
  refused = '';
  /** The user has tried to go on. */
  tried = false;

  /** Until another code may be asked for. */
  readonly lock = this.sending.lock;
  /** A code was sent again. */
  sentAgain = false;
  /** Lets the phone read the message; empty until the phone has told it. */
  private hashcode = '';

  constructor() {
    const before = inject(KeptForm).keepFilled('registration', () => {
      const { otpvrfy, otp, refused } = this;
      return { otpvrfy, otp, refused };
    });
    Object.assign(this, before);
    void this.scrpt.getHashCode().then((hashcode) => (this.hashcode = hashcode));
    this.lock.otptimer();
  }

  /** The user wants another code. */
  async sendotp(): Promise<void> {
    await this.sending.ask(() => this.renew());
  }

  /** Gives something if the server has sent a code to this number. */
  async request(phone: string): Promise<unknown> {
    return (await codeRequests[this.records.user!](this.authSevice, phone, this.hashcode)).usersData;
  }

  /** Whether the user can go on. What is still missing is named from then on. */
  passes(checks: () => readonly Check[]): boolean {
    this.tried = true;
    return passes(this.scrpt, checks);
  }

  /** Whether the form can be sent, with another code in place of a refused one. */
  isReady(checks: () => readonly Check[], code = () => this.otp): boolean {
    return this.passes(() => [
      ...checks(),
      ...(this.refused ? codeChecks(code(), true, 'OTP Number should be 6 Digits') : []),
      this.networkonline.onlineCheck,
    ]);
  }

  /** The form asks for something else, of which nothing can be missing yet. */
  askAnew(): void {
    this.tried = false;
  }

  /** Signs in to the account of the number, or opens it. */
  enter<User>(post: () => Promise<Entrance<User>>): Errand<Entrance<User>> {
    return {
      post,
      isDone: ({ userData }) => userData,
      find: this.otpvrfy ? () => this.findAccount() : undefined,
      refusals: { saved: { ...earlierSaved, subHeader: 'Please log in with a new OTP.' } },
    };
  }

  /** The server refuses without a reason. Mostly it is the code, so the user is led there. */
  askAgain(code = () => this.otp): void {
    const refused = (this.refused = code());
    setTimeout(() => this.scrpt.showField('code', () => code() !== refused));
  }

  /**
   * An earlier try may have opened the account, though no answer came. Its code is used up, so the user gets another one, or
   * asks for it there.
   */
  private async findAccount() {
    const { otpverifyData, bldrgstrData } = this.records;
    if (!(await this.lookup.find()).registered) return undefined;
    await this.renew().catch(() => undefined);
    this.otp = '';
    this.otpvrfy = 0;
    // The account has an e-mail address by now, which would be taken for another new one. Service customers log in with theirs.
    otpverifyData.prtcpntemail = otpverifyData.cusemail = bldrgstrData.cusemail = '';
    return { error: { text: 'saved' } };
  }

  /** Gives something if the server has sent another code, which takes the place of the one before. */
  private async renew(): Promise<unknown> {
    const sent = await this.request(this.records.phn);
    if (!sent) return undefined;
    this.lock.otptimer();
    this.sentAgain = true;
    this.otp = '';
    return sent;
  }
}
