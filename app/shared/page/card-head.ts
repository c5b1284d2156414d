/*
 * Puts a title and up to three icon buttons on one line. Two inputs decide which buttons exist,
 * and each tap is only passed on as an output, so the parent does the sharing, editing or
 * cancelling.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { createOutline, shareSocialOutline, trashOutline } from 'ionicons/icons';

/** The title of a card, with buttons to share, change and cancel what it shows. */
@Component({
  selector: 'app-card-head',
  template: `
    <h2><ng-content /></h2>
    <div>
      @if (shareable()) {
        <ion-button fill="clear" aria-label="Share" (click)="share.emit()">
          <ion-icon slot="icon-only" name="share-social-outline" aria-hidden="true" />
        </ion-button>
      }
      @if (changeable()) {
        <ion-button fill="clear" aria-label="Edit" (click)="edit.emit()">
          <ion-icon slot="icon-only" name="create-outline" aria-hidden="true" />
        </ion-button>
        <ion-button fill="clear" color="danger" aria-label="Cancel" (click)="withdraw.emit()">
          <ion-icon slot="icon-only" name="trash-outline" aria-hidden="true" />
        </ion-button>
      }
    </div>
  `,
  styles: `
    /* Large letters leave the buttons a line of their own. */
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      min-height: 32px;
      margin: -4px 0 8px;
    }

    h2 {
      flex: 1 1 6em;
      max-width: 100%;
      margin: 0;
      overflow-wrap: break-word;
    }

    /* High enough for a finger, without moving the lines around them apart */
    div {
      display: flex;
      margin: -6px -10px -6px auto;
    }

    ion-button {
      flex: none;
      width: 44px;
      height: 44px;
      margin: 0;
    }
  `,
  imports: [IonButton, IonIcon],
})
export class CardHead {
  /**
   * The transform lets a parent write the bare attribute `shareable` to turn the button on.
   */
  readonly shareable = input(false, { transform: booleanAttribute });
  /**
   * Shows the edit and the cancel button together. Unlike `shareable` it has no transform, so it
   * needs a binding such as [changeable]="true".
   */
  readonly changeable = input(false);
  readonly share = output();
  readonly edit = output();
  /**
   * Comes from the button with the trash icon, labelled "Cancel". Nothing is asked or removed
   * here.
   */
  readonly withdraw = output();

  constructor() {
    // The template names icons by text, so they must be registered first: trashOutline serves
    // "trash-outline".
    addIcons({ createOutline, shareSocialOutline, trashOutline });
  }
}
