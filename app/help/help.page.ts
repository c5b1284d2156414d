import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { MenuController } from '@ionic/angular/menu-controller';
import { settings } from '../settings';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-help',
  templateUrl: './help.page.html',
  styleUrl: './help.page.css',
  imports: [Header, IonButton, IonContent],
})
export class HelpPage {
  private readonly menu = inject(MenuController);

  protected readonly contact = settings.contact;
  protected readonly dialled = settings.contact.phone.replace(/[^+\d]/g, '');

  constructor() {
    void this.menu.swipeGesture(false);
  }

  ionViewWillLeave(): void {
    void this.menu.swipeGesture(true);
  }
}
