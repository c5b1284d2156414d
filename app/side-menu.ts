import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonListHeader } from '@ionic/angular/ion-list-header';
import { IonMenu } from '@ionic/angular/ion-menu';
import { NavController } from '@ionic/angular/nav-controller';
import { addIcons } from 'ionicons';
import {
  helpBuoyOutline,
  informationCircleOutline,
  notificationsOutline,
  powerOutline,
} from 'ionicons/icons';
import { menus } from './menus';
import { closeMenu } from './services/overlays';
import { ScriptProvider } from './services/script.provider';
import { kindOf } from './services/sign-in';
import { SignOut } from './sign-out';

/** The side menu of signed-in users, with the pages of their category. */
@Component({
  selector: 'app-side-menu',
  templateUrl: './side-menu.html',
  imports: [IonContent, IonFooter, IonIcon, IonItem, IonLabel, IonList, IonListHeader, IonMenu],
})
export class SideMenu {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly signOut = inject(SignOut);
  private readonly nav = inject(NavController);

  private readonly router = inject(Router);

  constructor() {
    addIcons({ helpBuoyOutline, informationCircleOutline, notificationsOutline, powerOutline });
  }

  /** True on a tab. Only there a swipe from the edge opens the menu: on other pages it goes back. */
  protected get onTab(): boolean {
    return this.router.url.startsWith('/tabs');
  }

  protected get groups() {
    const kind = kindOf(this.scrpt.ctgryDetails);
    return kind ? menus[kind] : [];
  }

  /**
   * Opens a page of the menu. The switch page replaces all open pages, so that no tabs of the old category stay below
   * it.
   */
  protected openpage(url: string): void {
    closeMenu();
    if (url === '/swapp') void this.nav.navigateRoot(url, { replaceUrl: true });
    else void this.nav.navigateForward(url);
  }

  protected logout(): void {
    void this.signOut.logout();
  }
}
