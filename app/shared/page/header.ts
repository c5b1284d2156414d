import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonBackButton } from '@ionic/angular/ion-back-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/** The header of most pages: the menu on a tab, a way back everywhere else. Further buttons go inside. */
@Component({
  selector: 'app-header',
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          @if (tab) {
            <ion-menu-button />
          } @else {
            <ion-back-button [defaultHref]="home()" />
          }
        </ion-buttons>
        <ion-title>
          {{ title() }}
          @if (warning()) {
            <span>{{ warning() }}</span>
          }
        </ion-title>
        <ng-content />
      </ion-toolbar>
      <ng-content select="[below]" />
    </ion-header>
  `,
  styles: `
    :host {
      display: contents;
    }

    /* Below the title, where there is room for both */
    span {
      display: block;
      color: var(--ion-color-danger);
      font-size: 13px;
      line-height: 1.2;
    }
  `,
  imports: [IonBackButton, IonButtons, IonHeader, IonMenuButton, IonTitle, IonToolbar],
})
export class Header {
  readonly title = input.required<string>();
  /** Stands in red under the title. */
  readonly warning = input('');
  /** Where the back button leads when this page was the first one of the run. */
  readonly home = input('/tabs');

  protected readonly tab = inject(Router).url.startsWith('/tabs');
}
