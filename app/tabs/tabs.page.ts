import { Component, inject } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { IonTabs } from '@ionic/angular/ion-tabs';
import { MenuController } from '@ionic/angular/menu-controller';
import { type TabButton, tabs } from '../menus';
import { ScriptProvider } from '../services/script.provider';
import { signedInKind } from '../services/sign-in';

/**
 * The tab bar of signed-in users. Each sign-in and each switch of category creates a new one, which restores the
 * sign-in.
 */
@Component({
  selector: 'app-tabs',
  templateUrl: './tabs.page.html',
  imports: [IonLabel, IonTabBar, IonTabButton, IonTabs],
})
export class TabsPage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly menu = inject(MenuController);

  protected buttons: TabButton[] = [];

  constructor() {
    const kind = signedInKind();
    if (!kind) return;
    this.scrpt.login();
    this.buttons = tabs[kind];
    void this.menu.enable(true);
  }
}
