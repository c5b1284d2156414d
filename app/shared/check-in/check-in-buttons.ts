/*
 * Turns taps on two toolbar buttons into events without data and keeps no state, so finding the
 * guest and checking him in is up to the parent that listens.
 */
import { Component, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { barcodeOutline } from 'ionicons/icons';

/** The header buttons that check in guests: by a typed code, or by a scanned one. */
@Component({
  selector: 'app-check-in-buttons',
  template: `
    <ion-buttons>
      <ion-button (click)="otp.emit()">OTP</ion-button>
      <ion-button aria-label="Scan" (click)="scan.emit()">
        <ion-icon slot="icon-only" name="barcode-outline" aria-hidden="true" />
      </ion-button>
    </ion-buttons>
  `,
  host: { slot: 'end' },
  imports: [IonButton, IonButtons, IonIcon],
})
export class CheckInButtons {
  readonly otp = output();
  readonly scan = output();

  constructor() {
    // Ionicons also registers a camel-case key in kebab case, so `barcodeOutline` is found under
    // the template's name, `barcode-outline`.
    addIcons({ barcodeOutline });
  }
}
