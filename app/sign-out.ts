import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { MenuController } from '@ionic/angular/menu-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { ConnectivityProvider } from './services/connectivity.provider';
import { ScriptProvider } from './services/script.provider';
import { removeSignIn } from './services/sign-in';

@Injectable({ providedIn: 'root' })
export class SignOut {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(AlertController);
  private readonly menu = inject(MenuController);
  private readonly nav = inject(NavController);

  private asking = false;

  async logout(): Promise<void> {
    if (this.asking) return;
    if (!this.networkonline.isOnline()) {
      this.scrpt.presentToast('Please Check Your Internet Connection');
      return;
    }
    this.asking = true;
    const alert = await this.alerts.create({
      header: 'Confirm',
      message: 'Do you want to logout?',
      buttons: ['No', { text: 'Yes', handler: () => void this.logout2() }],
    });
    await alert.present();
    await alert.onDidDismiss();
    this.asking = false;
  }

  /** After the server has deleted an account nothing of it may stay on the phone, online or not. */
  logout2(): Promise<boolean> {
    void this.menu.close();
    void this.menu.swipeGesture(false);
    removeSignIn();
    return this.nav.navigateRoot('/frnt', { replaceUrl: true });
  }
}
