import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { cloudOfflineOutline, eyeOutline } from 'ionicons/icons';
import type { ListLoad } from './list-load';

/** In place of rows: what the page is for, inside, or that the list could not be loaded. */
@Component({
  selector: 'app-list-note',
  template: `
    @let state = list().state;
    @if (state === 'failed') {
      <div class="card empty" role="status">
        <ion-icon name="cloud-offline-outline" aria-hidden="true" />
        <p>This could not be loaded.</p>
        <ion-button fill="outline" (click)="list().load()">Try Again</ion-button>
      </div>
    } @else if (state !== 'waiting' && !list().rows.length) {
      <div class="card empty" role="status">
        <ion-icon name="eye-outline" aria-hidden="true" />
        <ng-content />
      </div>
    }
  `,
  styles: `
    ion-icon {
      font-size: 28px;
    }

    p {
      margin: 8px 0 16px;
    }
  `,
  imports: [IonButton, IonIcon],
})
export class ListNote {
  readonly list = input.required<Pick<ListLoad<unknown>, 'state' | 'rows' | 'load'>>();

  constructor() {
    addIcons({ cloudOfflineOutline, eyeOutline });
  }
}
