import { Component, type OnDestroy, type OnInit, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Digit } from '../../api/common';
import { Messages } from '../phone/messages';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { codeIn } from '../rules/resend-lock';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { OtpEntry } from '../shared/fields/otp-entry';
import { Actions } from '../shared/page/actions';
import { CodeSending } from '../shared/sending/code-sending';
import { type OtpData, type OtpData1, type OtpDatas, otpData1Of, otpDataOf } from './number-check.records';

/** Takes the one-time password that went to a user's new number. */
@Component({
  selector: 'app-number-check',
  template: `
    <ion-content class="paper">
      <img src="assets/img/6.png" alt="" />
      <app-otp-entry
        hint="eg. 86xx35"
        [phone]="otpData.mgsphn"
        [left]="lock.maxTime"
        [(code)]="otp"
        (entered)="verify()"
        (resend)="resend()"
        (wrongNumber)="goback()"
      />
    </ion-content>
    <app-actions>
      <ion-button (click)="verify()">OTP Verify</ion-button>
    </app-actions>
  `,
  styles: `
    img {
      display: block;
      height: min(180px, 24vh);
      margin: 0 auto;
    }
  `,
  host: { class: 'view' },
  imports: [Actions, IonButton, IonContent, OtpEntry],
})
export class NumberCheck implements OnInit, OnDestroy {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly messages = inject(Messages);
  private readonly sending = new CodeSending();

  readonly flag = input.required<Digit>();
  readonly otpDatas = input.required<OtpDatas>();
  readonly closed = output<OtpData | OtpData1 | undefined>();

  protected readonly lock = this.sending.lock;
  protected otp = '';
  protected otpData!: OtpData;
  private otpData1!: OtpData1;
  private watch = new AbortController();

  ngOnInit(): void {
    this.otpData = otpDataOf(this.flag(), this.otpDatas());
    this.otpData1 = otpData1Of(this.otpDatas());
    this.otptimer();
  }

  ngOnDestroy(): void {
    this.watch.abort();
  }

  protected goback(): void {
    this.closed.emit(undefined);
  }

  /** Requests another code. Each endpoint has its own member of the reply which says that a code was sent. */
  protected async resend(): Promise<void> {
    const requests: Partial<Record<Digit, () => Promise<unknown>>> = {
      3: () => this.sendotp(),
      4: () => this.plcsendotp(),
      7: () => this.vntsendotp(),
      12: () => this.bldsendotp(),
      17: () => this.srvcsendotp(),
      18: () => this.usersendotp(),
    };
    const request = requests[this.flag()];
    if (!request || !(await this.sending.ask(request))) return;
    this.otptimer();
    this.otp = '';
  }

  protected verify(): void {
    if (same(this.flag(), 4)) this.otpverify2();
    else this.otpverify1();
  }

  private async sendotp(): Promise<unknown> {
    return (await this.authService.mgspostData(this.otpData, 'stdupdotp')).usersData;
  }

  private async plcsendotp(): Promise<unknown> {
    return (await this.authService.mgspostData(this.otpData1, 'plcupdotp')).usersData;
  }

  private async vntsendotp(): Promise<unknown> {
    return (await this.authService.vntpostData(this.otpData, 'stdupdotp')).vntData;
  }

  private async bldsendotp(): Promise<unknown> {
    return (await this.authService.bldpostData(this.otpData, 'stdupdotp')).bldData;
  }

  private async srvcsendotp(): Promise<unknown> {
    return (await this.authService.srvcpostData(this.otpData, 'sendotp')).usersData;
  }

  private async usersendotp(): Promise<unknown> {
    return (await this.authService.postData(this.otpData, 'sendotp')).usersData;
  }

  private otpverify1(): void {
    if (this.mayVerify()) this.closed.emit({ ...this.otpData, code: this.otp });
  }

  private otpverify2(): void {
    if (this.mayVerify()) this.closed.emit({ ...this.otpData1, code: this.otp });
  }

  private mayVerify(): boolean {
    return passes(this.scrpt, () => [
      [this.otp.length === 6, 'OTP Must be 6-Digits!!', 'code'],
      this.networkonline.onlineCheck,
    ]);
  }

  private otptimer(): void {
    void this.scrpt.getHashCode().then((hashcode) => {
      this.otpData.hashcode = this.otpData1.hashcode = hashcode;
    });
    void this.getSMS();
    this.lock.otptimer();
  }

  /** Takes the code from the next text message. A watch gives only one message, so each new code starts a new watch. */
  private async getSMS(): Promise<void> {
    this.watch.abort();
    const { signal } = (this.watch = new AbortController());
    const message = await this.messages.watch(signal).catch(() => undefined);
    if (message === undefined || signal.aborted) return;
    this.otp = codeIn(message);
    this.verify();
  }
}
