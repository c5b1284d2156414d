import { Component, inject } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { IonTabs } from '@ionic/angular/ion-tabs';
import { MenuController } from '@ionic/angular/menu-controller';
import { type TabButton, tabsOf } from '../menus';
import { ScriptProvider } from '../services/script.provider';
import { storedCategory } from '../services/sign-in';

/** The home of signed-in users. Each sign-in and each switch builds a new one, which restores who is signed in. */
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
    const category = storedCategory();
    if (!category) return;
    this.scrpt.login();
    this.buttons = tabsOf(category);
    void this.menu.enable(true);
  }
}
