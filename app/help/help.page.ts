/*
 * Gives the help template the contact details from the settings, with the phone number in two
 * forms.
 */
import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { settings } from '../settings';
import { Header } from '../shared/page/header';
import { Unbroken } from '../shared/page/unbroken';

@Component({
  selector: 'app-help',
  templateUrl: './help.page.html',
  styleUrl: './help.page.css',
  imports: [Header, IonButton, IonContent, Unbroken],
})
export class HelpPage {
  protected readonly contact = settings.contact;
  /**
   * Keeps digits and plus signs only: '+00 123-45' becomes '+0012345'.
   */
  protected readonly dialled = settings.contact.phone.replace(/[^+\d]/g, '');
}
