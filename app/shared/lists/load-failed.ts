import { Component, booleanAttribute, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { cloudOfflineOutline } from 'ionicons/icons';

/**
 * Says that loading failed, with a button to retry. Stands in place of the content, or is a narrow bar if older content
 * still shows.
 */
@Component({
  selector: 'app-load-failed',
  template: `
    <ion-icon name="cloud-offline-outline" aria-hidden="true" />
    <p>{{ hasOlderContent() ? 'This could not be refreshed.' : 'This could not be loaded.' }}</p>
    <ion-button fill="outline" (click)="again.emit()">Try Again</ion-button>
  `,
  styles: `
    ion-icon {
      flex: none;
      font-size: 28px;
    }

    p {
      margin: 8px 0 16px;
    }

    :host(.bar) {
      position: sticky;
      /* From the screen's edges: the padding of the page counts, too. */
      inset-block: -8px -16px;
      z-index: 2;
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 12px;
      padding: 8px 12px;
      box-shadow: 0 1px 8px rgb(23 50 58 / 30%);
    }

    :host(.bar) p {
      flex: 1;
      margin: 0;
    }

    ion-button {
      flex: none;
      white-space: nowrap;
    }
  `,
  imports: [IonButton, IonIcon],
  host: {
    class: 'card',
    role: 'status',
    '[class.empty]': '!hasOlderContent()',
    '[class.bar]': 'hasOlderContent()',
  },
})
export class LoadFailed {
  /** True if the content of an earlier load still shows. */
  readonly hasOlderContent = input(false, { transform: booleanAttribute });
  readonly again = output();

  constructor() {
    addIcons({ cloudOfflineOutline });
  }
}
