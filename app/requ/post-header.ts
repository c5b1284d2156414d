/*
 * Puts a title and a share button into the page header. It shares nothing itself: a tap emits
 * `share`, and the parent has to act on it.
 */
import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { shareSocialOutline } from 'ionicons/icons';
import { Header } from '../shared/page/header';

/** The header of a post, with a button to share it. */
@Component({
  selector: 'app-post-header',
  template: `
    <app-header [title]="title()">
      <ion-buttons slot="end">
        <ion-button aria-label="Share" (click)="share.emit()">
          <ion-icon slot="icon-only" name="share-social-outline" aria-hidden="true" />
        </ion-button>
      </ion-buttons>
    </app-header>
  `,
  styles: ':host { display: contents; }',
  imports: [Header, IonButton, IonButtons, IonIcon],
})
export class PostHeader {
  readonly title = input.required<string>();
  readonly share = output();

  constructor() {
    // The template names the icon by text. It is found only if registered first; ionicons takes
    // the camel case name for `share-social-outline` too.
    addIcons({ shareSocialOutline });
  }
}
