/*
 * Renders a deny button and, where there is a text for it, an accept button, and passes each tap
 * to the parent as an output without doing anything else.
 */
import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline, closeOutline } from 'ionicons/icons';

/** The two buttons to deny or accept a request. */
@Component({
  selector: 'app-answer-buttons',
  template: `
    <ion-button fill="outline" color="danger" (click)="deny.emit()">
      <ion-icon slot="start" name="close-outline" aria-hidden="true" />
      {{ no() }}
    </ion-button>
    @if (yes()) {
      <ion-button (click)="accept.emit()">
        <ion-icon slot="start" name="checkmark-outline" aria-hidden="true" />
        {{ yes() }}
      </ion-button>
    }
  `,
  host: { class: 'card-buttons' },
  imports: [IonButton, IonIcon],
})
export class AnswerButtons {
  /**
   * This button is there even if the text is empty, and then shows only its icon.
   */
  readonly no = input.required<string>();
  /** Empty if the request can only be denied. */
  readonly yes = input.required<string>();
  readonly deny = output();
  /**
   * Can't fire while `yes` is empty, because its button isn't rendered then.
   */
  readonly accept = output();

  constructor() {
    // The template names icons as strings, so they must be registered first; `closeOutline` is
    // then found as `close-outline`.
    addIcons({ checkmarkOutline, closeOutline });
  }
}
