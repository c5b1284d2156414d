import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { KeptForm } from '../shared/sending/kept-form';
import { EventEdit } from './event-edit';
import { OfficerRequests } from './officer-requests';
import { ServiceReplies } from './service-replies';
import { ShopReplies } from './shop-replies';
import { StudentRequests } from './student-requests';

/** What was asked for, answered: replies to customers, requests of companies, and an organiser's event. */
@Component({
  selector: 'app-order',
  template: `
    @switch (visit.kind()) {
      @case ('shopper') {
        <app-order-shop-replies />
      }
      @case ('serviceCustomer') {
        <app-order-service-replies />
      }
      @case ('student') {
        <app-order-student-requests />
      }
      @case ('officer') {
        <app-order-officer-requests />
      }
      @case ('eventUser') {
        <app-order-event-edit />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [KeptForm, Leaving, Visit],
  imports: [Elsewhere, EventEdit, OfficerRequests, ServiceReplies, ShopReplies, StudentRequests],
})
export class OrderPage {
  protected readonly visit = inject(Visit);
}
