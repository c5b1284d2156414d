/*
 * Draws an arrow that runs the handler which the shared `Back` holds at the moment of the tap;
 * without a handler the tap does nothing.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { arrowBackSharp } from 'ionicons/icons';
import { Back } from '../../phone/back';

/** The arrow of a header. It does what the phone's own "back" does. */
@Component({
  selector: 'app-back-button',
  template: `
    <ion-button aria-label="Back" (click)="back.pressed?.()">
      <ion-icon slot="icon-only" name="arrow-back-sharp" aria-hidden="true" />
    </ion-button>
  `,
  imports: [IonButton, IonIcon],
})
export class BackButton {
  protected readonly back = inject(Back);

  constructor() {
    // Registers the icon under the name that the template uses, arrow-back-sharp.
    addIcons({ arrowBackSharp });
  }
}
