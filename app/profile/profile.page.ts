import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { BloodProfile } from './blood-profile';
import { CustomerProfile } from './customer-profile';
import { EventProfile } from './event-profile';
import { OfficerProfile } from './officer-profile';
import { StudentProfile } from './student-profile';

/** What the app knows of its user, changed one row at a time. */
@Component({
  selector: 'app-profile',
  template: `
    @switch (visit.kind()) {
      @case ('shopper') {
        <app-profile-customer-profile />
      }
      @case ('serviceCustomer') {
        <app-profile-customer-profile />
      }
      @case ('eventUser') {
        <app-profile-event-profile />
      }
      @case ('bloodUser') {
        <app-profile-blood-profile />
      }
      @case ('student') {
        <app-profile-student-profile />
      }
      @case ('officer') {
        <app-profile-officer-profile />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Leaving, Visit],
  imports: [BloodProfile, CustomerProfile, Elsewhere, EventProfile, OfficerProfile, StudentProfile],
})
export class ProfilePage {
  protected readonly visit = inject(Visit);
}
