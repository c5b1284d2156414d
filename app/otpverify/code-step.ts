/*
 * Takes a one-time password, typed or read from a text message, and decides where it leads. Both
 * ways meet in confirm, which makes sure that the number was looked up, then signs a registered
 * one in through Submit or moves a new one on by setting otpvrfy. The code is kept in
 * Registration, so the entry field, the message reader and the checks share one value.
 */
import { Component, DestroyRef, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Messages } from '../phone/messages';
import { type Check, passes } from '../rules/checks';
import { codeIn } from '../rules/resend-lock';
import { ScriptProvider } from '../services/script.provider';
import { OtpEntry } from '../shared/fields/otp-entry';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Sender } from '../shared/sending/sender';
import { codeChecks } from './code-checks';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';
import { Registration } from './registration';
import { Submit } from './submit';

/** The one-time password: it signs a registered number in, and leads a new one to the registration form. */
@Component({
  selector: 'app-code-step',
  template: `
    @if (!registration.sentAgain) {
      <img class="picture" [src]="picture" alt="" />
    }
    <app-otp-entry
      [phone]="records.phn"
      [refused]="registration.refused"
      [left]="registration.lock.maxTime"
      [requiredText]="records.user === 'eventUser' ? 'OTP number required.' : 'OTP number required'"
      [(code)]="registration.otp"
      (entered)="confirm()"
      (resend)="registration.sendotp()"
      (wrongNumber)="leaving.goback()"
    />
    <ion-button class="main-button" expand="block" [disabled]="submit.sender.isBusy" (click)="confirm()">
      {{ lookup.registered ? 'Login' : officer ? 'OTP verify' : 'OTP Verify' }}
    </ion-button>
  `,
  styles: `
    :host {
      display: block;
    }

    .picture {
      display: block;
      width: 140px;
      height: 140px;
      margin: 8px auto 16px;
      object-fit: contain;
    }
  `,
  imports: [IonButton, OtpEntry],
})
export class CodeStep {
  private readonly scrpt = inject(ScriptProvider);
  private readonly messages = inject(Messages);
  protected readonly submit = inject(Submit);
  protected readonly records = inject(OtpverifyRecords);
  protected readonly lookup = inject(Lookup);
  protected readonly registration = inject(Registration);
  protected readonly leaving = inject(Leaving);
  private readonly lifecycle = inject(PageLifecycle);
  /**
   * Separate from submit.sender, because ask runs while that one is still in the middle of
   * confirm.
   */
  private readonly asking = new Sender();

  /**
   * Can be read only once the view exists. The constructor starts getSMS, but that reaches confirm
   * only after waiting for a message.
   */
  private readonly entry = viewChild.required(OtpEntry);

  protected readonly officer = this.records.user === 'officer';
  private readonly student = this.records.user === 'student';
  protected readonly picture =
    this.officer || this.student || this.records.user === 'eventUser' ? 'assets/otp.png' : 'assets/img/6.png';

  constructor() {
    const end = new AbortController();
    // Ends the wait for a message together with the component.
    inject(DestroyRef).onDestroy(() => end.abort());
    void this.getSMS(end.signal);
  }

  /** Signs in if the number has an account. Otherwise, goes on to the registration form. */
  protected async confirm(): Promise<void> {
    await this.submit.sender.send(async () => {
      // Without an answer from the lookup, registered says nothing yet, so a failed ask ends here
      // and neither way is taken.
      if (!this.lookup.isKnown && !(await this.ask())) return undefined;
      return this.lookup.registered ? this.otpverify2() : this.otpverify1();
    });
  }

  private ask(): Promise<boolean> {
    const failure = 'Please Check Your Internet Connection';
    // Any answer counts as done, since an unregistered number is as good a result as a registered
    // one.
    return this.asking.send(() => ({ post: () => this.lookup.find(), isDone: () => true, failure }));
  }

  /** For a new number. */
  private otpverify1(): undefined {
    // Set before the checks, so it holds even if they fail.
    this.records.otpverifyData.nwrgstrt = true;
    const refusal = this.student
      ? 'Sorry This number already registered as Placement Officer'
      : 'Sorry This number already registered as Student';
    // The officer has a text for an empty code; for the others undefined lets codeChecks use its
    // default.
    const passed = this.passes(
      [[!this.lookup.otherRole, refusal]],
      this.officer || this.student ? 'OTP number should be 6 Digits' : 'OTP Number should be 6 Digits',
      this.officer ? 'OTP Should NOT be Empty' : undefined,
    );
    // Only the form of the code has been checked so far. Nothing is returned, so confirm has
    // nothing to send.
    if (passed) this.registration.otpvrfy = 1;
  }

  /** For a number with an account. */
  private otpverify2() {
    this.records.otpverifyData.nwrgstrt = false;
    return this.passes([], 'OTP Number should be 6-Digits') ? this.submit.entrance() : undefined;
  }

  private passes(account: Check[], length: string, empty?: string): boolean {
    // The check for digits applies only to a code that was touched. For example, 12a456 from a
    // message passes here, having six characters, but is refused once the user has touched the
    // field.
    const typed = this.entry().touched();
    return passes(this.scrpt, () => [...account, ...codeChecks(this.registration.otp, typed, length, empty)]);
  }

  /**
   * Takes the code from the first text message, and confirms it unless the user is about to leave. If the user was
   * faster, the page is no longer in view.
   */
  private async getSMS(end: AbortSignal): Promise<void> {
    let message: string;
    try {
      message = await this.messages.watch(end);
    } catch {
      // Without a message, whatever the cause, the user can still type the code.
      return;
    }
    if (!this.lifecycle.isShown) return;
    this.registration.otp = codeIn(message);
    // The code is filled in even while the user is being asked about leaving; only the
    // confirmation is held back.
    if (!this.leaving.isAsked) await this.confirm();
  }
}
