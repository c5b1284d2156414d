import { Injectable, inject } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';
import { Toasts } from './toasts';

const slow = 'Seems to be your network is Slow. Thanks for being Patience. We are still trying.';

/** The one loader of the app. Whoever needs it while it is up shares it, and the first to finish closes it. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly overlays = inject(LoadingController);
  private readonly toasts = inject(Toasts);

  private isloading = false;
  private turn = 0;
  /** Seconds of the second countdown: after a first slow call the user isn't kept waiting as long again. */
  private count = 60;
  private loading?: HTMLIonLoadingElement;
  private countdown?: ReturnType<typeof setInterval>;

  async show(message: string): Promise<true> {
    if (this.isloading) return true;
    this.isloading = true;
    const turn = ++this.turn;
    const overlay = await this.overlays.create({
      message: `${message}\n30 sec`,
      cssClass: 'my-loading-class',
      backdropDismiss: false,
    });
    // The call may have ended before the overlay was there, and another one begun.
    if (!this.isloading || turn !== this.turn) {
      overlay.remove();
      return true;
    }
    // The loader often closes together with another overlay, and then each would leave it to the other to bring the
    // page back to screen readers. This one doesn't take the page away from them.
    Object.assign(overlay, { focusTrap: false });
    this.loading = overlay;
    this.startCountdown(overlay, message);
    await overlay.present();
    return true;
  }

  async showPatient(message: string): Promise<void> {
    if (!this.isloading) this.count = 60;
    await this.show(message);
  }

  dismiss(): void {
    setTimeout(() => {
      void this.loading?.dismiss();
      this.loading = undefined;
      clearInterval(this.countdown);
      this.isloading = false;
      this.count = 10;
    }, 500);
  }

  private startCountdown(overlay: HTMLIonLoadingElement, message: string): void {
    let left = 30;
    let patient = false;
    this.countdown = setInterval(() => {
      left--;
      if (left === 0 && !patient) {
        patient = true;
        left = this.count;
        overlay.message = `${slow}\n ${left}sec`;
        return;
      }
      overlay.message = `${patient ? slow : message} \n${left}sec`;
      if (left > 0) return;
      clearInterval(this.countdown);
      this.giveUp();
    }, 1000);
  }

  private giveUp(): void {
    this.dismiss();
    void this.toasts.show('Check your Internet Connection or Try again Later');
  }
}
