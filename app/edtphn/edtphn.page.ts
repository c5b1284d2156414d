/*
 * Changes a mobile number in two steps: a code goes to the new number, then the change is posted
 * with the code that the user enters. `proven()` does the first step and returns the second as a
 * task for the sender, or undefined to stop. What differs between kinds of users comes from
 * `numberChanges`. After success, `keep()` rewrites the stored sign-in and leaves the page.
 */
import { Component, inject, viewChild } from '@angular/core';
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
  rememberNumberChange,
  signedInKind,
  storeSignIn,
  storedCategory,
  storedIdentity,
  userKinds,
} from '../services/sign-in';
import { PhoneEntry } from '../shared/fields/phone-entry';
import { Header } from '../shared/page/header';
import { RedirectHome } from '../shared/page/redirect-home';
import { Errands } from '../shared/sending/errand';
import { Sender, type Task } from '../shared/sending/sender';
import { numberChanges } from './number-changes';

/**
 * `userData` marks success; a reply without it counts as not changed.
 */
interface Changed {
  userData?: object;
}

/** Gives the signed-in user's account a new mobile number, once the user has proven it. */
@Component({
  selector: 'app-edtphn',
  templateUrl: './edtphn.page.html',
  styleUrl: './edtphn.page.css',
  imports: [RedirectHome, Header, IonButton, IonContent, IonIcon, PhoneEntry],
})
export class EdtphnPage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);
  private readonly errands = inject(Errands);
  private readonly sender = new Sender();
  private readonly entry = viewChild(PhoneEntry);

  protected readonly kind = signedInKind();
  protected readonly college = this.kind === 'student' || this.kind === 'officer';
  protected account = { id: '' as string | number, phone: '' };
  protected phone = '';
  private hashcode = '';

  constructor() {
    addIcons({ callOutline });
    // The hash arrives later than the page, and `hashcode` is empty until then. `proven()` passes
    // on whatever is there when the code is requested.
    void this.scrpt.getHashCode().then((hash) => (this.hashcode = hash));
  }

  /**
   * Read on every entry, not just once, because Ionic can keep a page alive while the stored
   * identity changes.
   */
  ionViewWillEnter(): void {
    if (this.kind) this.account = storedIdentity(this.kind);
  }

  protected continue(kind: UserKind): void {
    void this.sender.send(() => this.proven(kind));
  }

  /** Sends a code to the new number and asks the user for it. Then gives the task that changes the number. */
  private async proven(kind: UserKind): Promise<Task<Changed> | undefined> {
    const { flag, texts, newUser, sendCode, change } = numberChanges[kind];
    if (!this.isReady()) return undefined;
    // Taken before the first wait, so that typing on during the request can't change the number
    // being proven.
    const { phone: typed, account } = this;
    // The number is wrapped in an object so that "taken" (a reply without `phone`) stays distinct
    // from no reply at all. With `isDone` giving true, both kinds of reply pass, and the cases are
    // told apart below.
    const { reply, words } = await this.errands.carryOut({
      post: async () => ({ phone: await sendCode(this.authService, typed, account, this.hashcode) }),
      isDone: () => true,
      failure: texts.notSent,
    });
    if (!reply) return void this.errands.tell(words);
    // Prefers the number that the server says it sent the code to, and falls back to the typed one
    // if it names none.
    const { phone = typed } = reply;
    const find = () => this.find(kind, phone);
    // Shared by both endings below. `isDone` wants `userData`, so the `{}` that stands in for an
    // account not found ends in the failure text.
    const task = {
      isDone: ({ userData }: Changed) => userData,
      done: (changed: Changed) => this.keep(kind, phone, changed),
      thanks: 'Profile Updated Successfully',
    };
    // The number is taken, but perhaps by this user: an earlier change may have arrived although no answer came.
    if (!reply.phone) return { ...task, post: async () => (await find()) ?? {}, failure: texts.taken };
    this.scrpt.presentToast('OTP has been sent your mobile number');
    const otpDatas = newUser(phone, account.id);
    // Closing the window without a code leaves `proof` empty, so no task is returned and nothing
    // is changed.
    const proof = await this.scrpt.presentModal<{ code: string }>(CmmnpstsPage, { flag, otpDatas });
    return (
      proof && {
        ...task,
        post: () => change(this.authService, phone, account, proof.code),
        find,
        refused: () => texts.refused,
        failure: texts.failed,
      }
    );
  }

  /** The user's account, if it has this number by now. */
  private async find(kind: UserKind, phone: string): Promise<Changed | undefined> {
    const { id, phone: old } = this.account;
    const lookup = lookupOf(phone, String(storedCategory()?.stdctg ?? ''));
    const reply = await findAccount(kind, this.authService, lookup);
    const owner = reply.userData as Record<string, Digit> | undefined;
    // If the typed number is the old one, finding the account under it proves nothing, so that
    // case gives undefined. Otherwise the owner's id must be this user's: an account with id 7
    // found for user 9 belongs to somebody else.
    return phone !== old && same(owner?.[userKinds[kind].id], id) ? reply : undefined;
  }

  /** Stores the new number, because the server doesn't know the old one any more. */
  private keep(kind: UserKind, phone: string, reply: object): void {
    // The number replaces `mgsphn` for every kind of user, not just for students.
    storeSignIn({ ...storedCategory()!, mgsphn: phone }, kind, reply);
    // `account` still holds the old number here, as nothing in this method updates it. The sign-in
    // is stored before `login()` runs.
    rememberNumberChange(kind, this.account.phone, phone);
    this.scrpt.login();
    this.phone = '';
    this.nav.back();
  }

  private isReady(): boolean {
    // The order sets which message comes first: an empty field is reported as empty, not as too
    // short. Without a `PhoneEntry` on the page, the symbol check passes. Nine digits fail the
    // length check.
    return passes(this.scrpt, () => [
      [!!this.phone, 'Mobile Number Should NOT be Empty', 'phone'],
      [!this.entry()?.hasSymbols(), 'Please Enter Valid Mobile Number', 'phone'],
      [this.phone.length === 10, 'Mobile Number Should be 10-Digit', 'phone'],
      this.networkonline.onlineCheck,
    ]);
  }
}
