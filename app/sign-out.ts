import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Push } from './phone/push';
import { ConnectivityProvider } from './services/connectivity.provider';
import { closeMenu } from './services/overlays';
import { hasEarlierNumber, removeSignIn } from './services/sign-in';
import { Confirm } from './shared/sending/confirm';

@Injectable({ providedIn: 'root' })
export class SignOut {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly nav = inject(NavController);
  private readonly push = inject(Push);

  async logout(): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const message = this.withCost('Do you want to logout?');
    if (await this.confirm.ask({ header: 'Confirm', message })) await this.logout2();
  }

  /** Adds to a question about a logout what it costs a user who has changed his number. */
  withCost(question: string): string {
    const cost = 'Accounts that still have your old number then open only with an OTP sent to it.';
    return hasEarlierNumber() ? `${question}\n\n${cost}` : question;
  }

  /** Signs out without a question and also offline, because nothing of a deleted account may stay on the phone. */
  logout2(): Promise<boolean> {
    closeMenu();
    this.forgetUser();
    return this.nav.navigateRoot('/frnt', { replaceUrl: true });
  }

  /**
   * Removes the user's records from the phone, and ends his notifications. Also runs when somebody signs in by code,
   * because another user may still be signed in. Pages of that user's category would go on acting in his name.
   */
  forgetUser(): void {
    removeSignIn();
    this.push.stop();
  }
}
