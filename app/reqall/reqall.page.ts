/*
 * Maps each kind of user to the form it gets and renders the chosen form through an outlet. The
 * services in `providers` are created once for each page instance, so the page and the form inside
 * it share them, and they end with the page.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { NavigationState } from '../shared/page/navigation-state';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { renewPictures } from '../shared/pictures/fresh-picture';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodForm } from './blood-form';
import { BroadcastForm } from './broadcast-form';
import { EventForm } from './event-form';
import { TradeRequest } from './trade-request';

/** One request to many: to shops, professionals, students, visitors or donors. */
@Component({
  selector: 'app-reqall',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [KeptForm, Leaving, NavigationState, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class ReqallPage {
  /**
   * Shoppers and service customers share one component, which finds out by itself which of the two
   * it serves.
   */
  protected readonly view = viewOf({
    shopper: TradeRequest,
    serviceCustomer: TradeRequest,
    officer: BroadcastForm,
    eventUser: EventForm,
    bloodUser: BloodForm,
  });

  constructor() {
    renewPictures();
    // `inject` works only in an injection context, which the constructor provides.
    inject(Leaving).askOnceDirty();
  }
}
