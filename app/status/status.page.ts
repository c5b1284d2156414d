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
      @case ('userData') {
        <app-status-customer-status />
      }
      @case ('serviceData') {
        <app-status-customer-status />
      }
      @case ('mgsstdntsData') {
        <app-status-student-status />
      }
      @case ('plcmntoffcrsData') {
        <app-status-officer-status />
      }
      @case ('vntuserData') {
        <app-status-event-status />
      }
      @case ('blduserData') {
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
