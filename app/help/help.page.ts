import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { settings } from '../settings';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-help',
  templateUrl: './help.page.html',
  styleUrl: './help.page.css',
  imports: [Header, IonButton, IonContent],
})
export class HelpPage {
  protected readonly contact = settings.contact;
  protected readonly dialled = settings.contact.phone.replace(/[^+\d]/g, '');
}
