/*
 * Picks a view by the kind in `NavigationState` and renders it through an outlet. The page has no
 * content of its own, but it owns the services in `providers`: the view is created below it and
 * injects the same instances, and another page gets its own.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { NavigationState } from '../shared/page/navigation-state';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { renewPictures } from '../shared/pictures/fresh-picture';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodPost } from './blood-post';
import { CompanyRequest } from './company-request';
import { EventPost } from './event-post';
import { ServiceRequest } from './service-request';
import { ShopOrder } from './shop-order';
import { StudentPost } from './student-post';

/** The page behind a marker or a shared link: one view for each kind of offer, chosen when the page is built. */
@Component({
  selector: 'app-requ',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [KeptForm, Leaving, NavigationState, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class RequPage {
  private readonly navigation = inject(NavigationState);
  protected readonly view = viewOf(
    {
      shopper: ShopOrder,
      serviceCustomer: ServiceRequest,
      officer: CompanyRequest,
      student: StudentPost,
      eventUser: EventPost,
      bloodUser: BloodPost,
    },
    () => this.navigation.kind,
  );

  constructor() {
    // The constructor runs before the template creates the view, so this comes before the view
    // asks for its first picture.
    renewPictures();
  }
}
