/*
 * Shows the mean of the ratings as a button that opens the reviews. Only a missing list hides the
 * button; an empty one is truthy, so the button still shows.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { star } from 'ionicons/icons';
import type { Rating } from '../../api/common';
import { CmmnpstsPage } from '../cmmnpsts/cmmnpsts.page';
import { meanRating } from '../rules/prices';
import { ScriptProvider } from '../services/script.provider';

/** The mean rating in the header; a tap shows what the customers wrote. */
@Component({
  selector: 'app-reviews-button',
  template: `
    @if (fdrtng()) {
      <ion-button [attr.aria-label]="'Ratings & Reviews ' + vrllrtng" (click)="reviews()">
        {{ vrllrtng }}
        <ion-icon slot="end" name="star" aria-hidden="true" />
      </ion-button>
    }
  `,
  imports: [IonButton, IonIcon],
})
export class ReviewsButton {
  private readonly scrpt = inject(ScriptProvider);

  readonly fdrtng = input<readonly Rating[] | undefined>();

  constructor() {
    addIcons({ star });
  }

  protected get vrllrtng(): string {
    return meanRating(this.fdrtng() ?? []);
  }

  /**
   * The modal gets the ratings that the button already has, so both show the same ones.
   */
  protected reviews(): void {
    void this.scrpt.presentModal(CmmnpstsPage, { flag: 16, fdrtng: this.fdrtng() });
  }
}
