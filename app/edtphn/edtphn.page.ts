import { Component, DestroyRef, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { addIcons } from 'ionicons';
import { callOutline } from 'ionicons/icons';
import type { Digit } from '../../api/common';
import { CmmnpstsPage } from '../cmmnpsts/cmmnpsts.page';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { findAccount, lookupOf } from '../services/accounts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import {
  type UserKind,
  isSignedIn,
  signedInKind,
  storeSignIn,
  storedCategory,
  storedIdentity,
  userKinds,
} from '../services/sign-in';
import { PhoneEntry } from '../shared/fields/phone-entry';
import { Elsewhere } from '../shared/page/elsewhere';
import { Header } from '../shared/page/header';
import { type Turn, Turns } from '../shared/sending/turns';
import { numberChanges } from './number-changes';

/** Gives the signed-in user's account a new mobile number, once the user has proven it. */
@Component({
  selector: 'app-edtphn',
  templateUrl: './edtphn.page.html',
  styleUrl: './edtphn.page.css',
  imports: [Elsewhere, Header, IonButton, IonContent, IonIcon, PhoneEntry],
})
export class EdtphnPage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);
  private readonly page = inject(DestroyRef);
  private readonly turns = new Turns();
  private readonly entry = viewChild(PhoneEntry);

  protected readonly kind = signedInKind();
  protected readonly college = this.kind === 'student' || this.kind === 'officer';
  protected account = { id: '' as string | number, phone: '' };
  protected phone = '';
  private hashcode = '';

  constructor() {
    addIcons({ callOutline });
    void this.scrpt.getHashCode().then((hash) => (this.hashcode = hash));
  }

  ionViewWillEnter(): void {
    if (this.kind) this.account = storedIdentity(this.kind);
  }

  /** Sends a code to the new number, has the user enter it, and asks the server for the change. */
  protected continue(kind: UserKind): Promise<void> {
    return this.turns.take((turn) => this.proveAndChange(kind, turn));
  }

  private async proveAndChange(kind: UserKind, turn: Turn): Promise<void> {
    const { flag, texts, newUser, sendCode, waits } = numberChanges[kind];
    if (!this.ready(waits)) return;
    const typed = this.phone;
    let phone: string | undefined;
    try {
      phone = await this.scrpt.sending('Loading...', () =>
        turn.reply(sendCode(this.authService, typed, this.account, this.hashcode)),
      );
    } catch {
      return this.scrpt.presentToast(texts.notSent);
    }
    // After a long wait the user may be typing another number.
    if (!turn.isAwaited() || this.phone !== typed) return;
    if (!phone) {
      const reply = await this.changed(kind, typed).catch(() => undefined);
      return reply ? this.keep(kind, typed, reply) : this.scrpt.presentToast(texts.taken);
    }
    this.scrpt.presentToast('OTP has been sent your mobile number');
    const otpDatas = newUser(phone, this.account.id);
    const proof = await this.scrpt.presentModal<{ code: string }>(CmmnpstsPage, { flag, otpDatas });
    if (proof) await this.change(kind, phone, proof.code, turn);
  }

  private async change(kind: UserKind, phone: string, code: string, turn: Turn): Promise<void> {
    const { change, texts, waits } = numberChanges[kind];
    const call = () =>
      turn.reply(change(this.authService, phone, this.account, code).catch(() => this.changed(kind, phone)));
    try {
      const reply = await (waits ? this.scrpt.sending('Loading...', call) : call());
      if (reply.userData) this.keep(kind, phone, reply);
      else this.scrpt.presentToast(texts.refused);
    } catch {
      this.scrpt.presentToast(texts.failed);
    }
  }

  /** Where the answer to a change got lost, the account has the new number all the same. */
  private async changed(kind: UserKind, phone: string): Promise<{ userData?: object }> {
    const { id, phone: old } = this.account;
    const lookup = lookupOf(phone, String(storedCategory()?.stdctg ?? ''));
    const reply = await findAccount[kind](this.authService, lookup);
    const owner = reply.userData as Record<string, Digit> | undefined;
    if (phone === old || !same(owner?.[userKinds[kind].id], id)) throw new Error('The number is not changed');
    return reply;
  }

  /** The server knows the new number only, so every page has to. */
  private keep(kind: UserKind, phone: string, reply: object): void {
    const category = storedCategory();
    // The user may have left the page, and the account, while the change was on its way.
    if (!category || !isSignedIn(kind, this.account.id)) return;
    storeSignIn({ ...category, mgsphn: phone }, kind, reply);
    this.scrpt.login();
    if (!this.page.destroyed) this.nav.back();
    this.scrpt.presentToast('Profile Updated Successfully');
  }

  private ready(offlineToo: boolean): boolean {
    return passes(this.scrpt, () => [
      [!!this.phone, 'Mobile Number Should NOT be Empty', 'phone'],
      [!this.entry()?.hasSymbols(), 'Please Enter Valid Mobile Number', 'phone'],
      [this.phone.length === 10, 'Mobile Number Should be 10-Digit', 'phone'],
      ...(offlineToo ? [] : [this.networkonline.onlineCheck]),
    ]);
  }
}
