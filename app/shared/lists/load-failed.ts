import { Component, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { cloudOfflineOutline } from 'ionicons/icons';

/** In place of what could not be loaded. */
@Component({
  selector: 'app-load-failed',
  template: `
    <ion-icon name="cloud-offline-outline" aria-hidden="true" />
    <p>This could not be loaded.</p>
    <ion-button fill="outline" (click)="again.emit()">Try Again</ion-button>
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
  host: { class: 'card empty', role: 'status' },
})
export class LoadFailed {
  readonly again = output();

  constructor() {
    addIcons({ cloudOfflineOutline });
  }
}
