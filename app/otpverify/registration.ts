import { Injectable, inject } from '@angular/core';
import { type Check, passes } from '../rules/checks';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storeSignIn } from '../services/sign-in';
import { CodeSending } from '../shared/sending/code-sending';
import type { Errand } from '../shared/sending/errand';
import { KeptForm } from '../shared/sending/kept-form';
import { SignOut } from '../sign-out';
import { codeChecks } from './code-checks';
import { codeRequests } from './code-requests';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';

/** The server's reply to a sign-in or a registration. */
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

/** The state of a sign-in or a registration: at the one-time password, or for a new number at the form. */
@Injectable()
export class Registration {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly lookup = inject(Lookup);
  private readonly records = inject(OtpverifyRecords);
  private readonly signOut = inject(SignOut);
  private readonly sending = new CodeSending();

  /** 0 while the one-time password is asked for, 1 once the registration form shows. */
  otpvrfy: 0 | 1 = 0;
  /** The one-time password as it was typed or read from the message. */
  otp = '';
  /** The one-time password that the server has refused. It can be corrected in the form. */
  refused = '';
  /** True once the user has tried to go on: then errors also show below untouched fields. */
  tried = false;

  /** Holds back the request for another code. */
  readonly lock = this.sending.lock;
  /** A code was sent again. */
  sentAgain = false;
  /**
   * The app's hash in the text message, by which the phone hands the message to the app. Empty until the phone has
   * given it.
   */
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

  /** Sends another code, which the user has asked for. */
  async sendotp(): Promise<void> {
    await this.sending.ask(() => this.renew());
  }

  /** Requests a code for a number. Gives something truthy if the server has sent one. */
  async request(phone: string): Promise<unknown> {
    return (await codeRequests[this.records.user!](this.authSevice, phone, this.hashcode)).usersData;
  }

  /** Gives true if all checks pass. From now on, errors also show below untouched fields. */
  passes(checks: () => readonly Check[]): boolean {
    this.tried = true;
    return passes(this.scrpt, checks);
  }

  /** Gives true if the form can be sent. If a code was refused, the new one is checked, too. */
  isReady(checks: () => readonly Check[], code = () => this.otp): boolean {
    return this.passes(() => [
      ...checks(),
      ...(this.refused ? codeChecks(code(), true, 'OTP Number should be 6 Digits') : []),
      this.networkonline.onlineCheck,
    ]);
  }

  /** Hides the errors below untouched fields, because the form asks new questions now. */
  askAnew(): void {
    this.tried = false;
  }

  /** The errand that signs in to the account of the number, or creates one. */
  enter<User>(post: () => Promise<Entrance<User>>): Errand<Entrance<User>> {
    return {
      post,
      isDone: ({ userData }) => userData,
      find: this.otpvrfy ? () => this.findAccount() : undefined,
      refusals: { saved: { ...earlierSaved, subHeader: 'Please log in with a new OTP.' } },
    };
  }

  /** Stores the server's reply as the sign-in, in place of that of an earlier user. */
  signIn(reply: object): void {
    this.signOut.forgetUser();
    storeSignIn(this.records.ctgryDetails, this.records.user!, reply);
  }

  /** The server refuses without a reason. Mostly it is the code, so the user is led there. */
  askAgain(code = () => this.otp): void {
    const refused = (this.refused = code());
    setTimeout(() => this.scrpt.showField('code', () => code() !== refused));
  }

  /**
   * Looks whether an earlier try has created the account, although no answer came. That try has used up its code, so
   * another one is sent, and the user has to log in with it.
   */
  private async findAccount() {
    const { otpverifyData, bldrgstrData } = this.records;
    if (!(await this.lookup.find()).registered) return undefined;
    await this.renew().catch(() => undefined);
    this.otp = '';
    this.otpvrfy = 0;
    // The account has the e-mail address by now. If it were sent again at login, it would count as a new one. Service
    // customers always log in with theirs.
    otpverifyData.prtcpntemail = otpverifyData.cusemail = bldrgstrData.cusemail = '';
    return { error: { text: 'saved' } };
  }

  /** Requests another code, which replaces the one before. Gives something truthy if the server has sent it. */
  private async renew(): Promise<unknown> {
    const sent = await this.request(this.records.phn);
    if (!sent) return undefined;
    this.lock.otptimer();
    this.sentAgain = true;
    this.otp = '';
    return sent;
  }
}
