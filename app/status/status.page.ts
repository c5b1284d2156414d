import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Visit } from '../shared/page/visit';
import { BloodStatus } from './blood-status';
import { CustomerStatus } from './customer-status';
import { EventStatus } from './event-status';
import { OfficerStatus } from './officer-status';
import { StudentStatus } from './student-status';

/** What the user has sent, with its latest state. */
@Component({
  selector: 'app-status',
  template: `
    @switch (visit.kind()) {
      @case ('shopper') {
        <app-status-customer-status />
      }
      @case ('serviceCustomer') {
        <app-status-customer-status />
      }
      @case ('student') {
        <app-status-student-status />
      }
      @case ('officer') {
        <app-status-officer-status />
      }
      @case ('eventUser') {
        <app-status-event-status />
      }
      @case ('bloodUser') {
        <app-status-blood-status />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Visit],
  imports: [BloodStatus, CustomerStatus, Elsewhere, EventStatus, OfficerStatus, StudentStatus],
})
export class StatusPage {
  protected readonly visit = inject(Visit);
}
