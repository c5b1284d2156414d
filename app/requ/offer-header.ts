/*
 * Puts a ratings button into the page header and, if `searchable`, a search bar below it. It
 * filters nothing itself: typing sets `srchnmtms`, which hands the words to the parent, and words
 * that the parent sets, such as '' to clear the search, show up in the bar.
 */
import { Component, input, model } from '@angular/core';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import type { Rating } from '../../api/common';
import { Header } from '../shared/page/header';
import { ReviewsButton } from './reviews-button';

/** The header for a shop or a professional, with the ratings and a search for items or services. */
@Component({
  selector: 'app-offer-header',
  template: `
    <app-header [title]="title()" [warning]="warning()">
      <ion-buttons slot="end">
        <app-reviews-button [fdrtng]="fdrtng()" />
      </ion-buttons>
      @if (searchable()) {
        <ion-toolbar below>
          <ion-searchbar
            placeholder="Search Items"
            [value]="srchnmtms()"
            (ionInput)="srchnmtms.set($event.detail.value ?? '')"
          />
        </ion-toolbar>
      }
    </app-header>
  `,
  styles: ':host { display: contents; }',
  imports: [Header, IonButtons, IonSearchbar, IonToolbar, ReviewsButton],
})
export class OfferHeader {
  readonly title = input.required<string>();
  readonly warning = input.required<string>();
  /**
   * While this is undefined, the reviews button renders nothing, so the header can show before the
   * ratings are there.
   */
  readonly fdrtng = input<readonly Rating[] | undefined>();
  readonly searchable = input.required<boolean>();
  readonly srchnmtms = model.required<string>();
}
