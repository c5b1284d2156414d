import { Injectable, inject } from '@angular/core';
import { ScriptProvider } from '../services/script.provider';
import type { Errand } from '../shared/sending/errand';
import { Lookup } from './lookup';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';

/** How the server answers whoever signs in or registers. */
export interface Entrance<User = object> {
  userData?: User;
  /** The e-mail address belongs to another account. */
  Mail?: unknown;
  error?: { text: string };
}

type Call<User> = () => Promise<Entrance<User>>;

export const earlierSaved = {
  header: 'Your earlier entry was saved',
  message: 'What you have changed since can be changed in your profile.',
};
const goOn = 'Your details were saved. Please enter the new OTP to go on.';
const isDone = ({ userData }: Entrance<unknown>) => userData;

/** The account of the number, to sign in to or to open. The server takes no code twice, even if its answer gets lost. */
@Injectable()
export class Account {
  private readonly scrpt = inject(ScriptProvider);
  private readonly lookup = inject(Lookup);
  private readonly code = inject(OneTimeCode);
  private readonly records = inject(OtpverifyRecords);

  /** The code that was sent when no answer came. */
  private unanswered?: string;
  /** What a new user has told, as it was sent first. It may be there. */
  private told?: string;

  enter<User>(send: Call<User>): Errand<Entrance<User>> {
    const { otp } = this.records;
    const isUsed = otp === this.unanswered;
    const post = async () => {
      this.unanswered = otp;
      const reply = await send();
      this.unanswered = undefined;
      return reply;
    };
    return {
      post,
      isDone,
      find: async () => (isUsed ? this.renewed() : undefined),
      refusals: {
        renewed: 'Your OTP may have been used up when no answer came. A new one has been sent to you.',
      },
    };
  }

  /** With what the new user has told. */
  open<User>(entry: object, post: Call<User>): Errand<Entrance<User>> {
    const handler = () => this.scrpt.presentToast(goOn);
    const earlier = { ...earlierSaved, buttons: [{ text: 'OK', handler }] };
    const renewed = this.isCorrected(entry) ? earlier : goOn;
    return { post, isDone, find: () => this.findNew(), refusals: { renewed } };
  }

  /** Whether something else was told before, and may be there. */
  isCorrected(entry: object): boolean {
    const text = JSON.stringify(entry);
    this.told ??= text;
    return this.told !== text;
  }

  /** What is told next is something new. */
  forget(): void {
    this.told = undefined;
  }

  /** A number that has got an account by now takes a new code. */
  private async findNew() {
    if (!(await this.lookup.find()).registered) {
      this.forget();
      return undefined;
    }
    // Students have more to tell, so their form asks for the code.
    const stays = this.records.user === 'student';
    if (stays) this.code.askAgain();
    const renewed = await this.renewed();
    if (renewed && !stays) this.records.otpvrfy = 0;
    return renewed;
  }

  private async renewed() {
    return (await this.code.renew()) ? { error: { text: 'renewed' } } : undefined;
  }
}
