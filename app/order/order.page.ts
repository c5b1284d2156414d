import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { KeptForm } from '../shared/sending/kept-form';
import { EventEdit } from './event-edit';
import { OfficerRequests } from './officer-requests';
import { ServiceReplies } from './service-replies';
import { ShopReplies } from './shop-replies';
import { StudentRequests } from './student-requests';

/**
 * The page for what awaits the user's answer: replies of shops and professionals, or requests of companies. Organisers
 * change an event here.
 */
@Component({
  selector: 'app-order',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [KeptForm, Leaving, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class OrderPage {
  protected readonly view = viewOf({
    shopper: ShopReplies,
    serviceCustomer: ServiceReplies,
    student: StudentRequests,
    officer: OfficerRequests,
    eventUser: EventEdit,
  });
}
