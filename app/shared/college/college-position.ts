/*
 * Shows how far the locating of a college has come, from two flags of the CollegeChoice that the
 * parent passes in. While selectclg is set there is a button, which starts locateclg(); that sets
 * captured once a position is pinned. The button stays after that, so the user can pin again.
 * Choosing another college clears both flags, and the confirmation goes.
 */
import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkCircle, locationOutline } from 'ionicons/icons';
import type { CollegeChoice } from './college-choice';

/** Asks the user to locate a college if the server doesn't know its position. */
@Component({
  selector: 'app-college-position',
  template: `
    @if (choice().selectclg) {
      <ion-button expand="block" fill="outline" (click)="choice().locateclg()">
        <ion-icon slot="start" name="location-outline" aria-hidden="true" />
        Locate the College
      </ion-button>
    }
    @if (choice().captured) {
      <p class="captured" role="status">
        <ion-icon name="checkmark-circle" aria-hidden="true" />
        Your College Address Captured.
      </p>
    } @else if (choice().selectclg && tried()) {
      <p class="error">Your College Address is Required.</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* Cancels the margin above, so that an empty element takes no room at the end of a card. */
    :host(:empty) {
      margin-top: -14px;
    }

    ion-button {
      --border-radius: 10px;
      height: auto;
      min-height: 48px;
      margin: 0 0 8px;
    }

    p {
      margin: 0 0 14px;
    }

    :host(:last-child) > :last-child {
      margin-bottom: 0;
    }

    .captured {
      display: flex;
      align-items: center;
      gap: 6px;
      color: var(--ion-color-success-shade);
      font-size: 0.875rem;
    }

    .captured ion-icon {
      flex: none;
      font-size: 20px;
    }
  `,
  imports: [IonButton, IonIcon],
})
export class CollegePosition {
  readonly choice = input.required<CollegeChoice>();
  /**
   * Holds back the error until the user has tried to go on. With selectclg set and captured not,
   * false shows the button alone, and true adds the error.
   */
  readonly tried = input.required<boolean>();

  constructor() {
    // Registers the pictures under the names that the template uses: checkmarkCircle is found as
    // checkmark-circle.
    addIcons({ checkmarkCircle, locationOutline });
  }
}
