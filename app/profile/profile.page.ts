import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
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
      @case ('userData') {
        <app-profile-customer-profile />
      }
      @case ('serviceData') {
        <app-profile-customer-profile />
      }
      @case ('vntuserData') {
        <app-profile-event-profile />
      }
      @case ('blduserData') {
        <app-profile-blood-profile />
      }
      @case ('mgsstdntsData') {
        <app-profile-student-profile />
      }
      @case ('plcmntoffcrsData') {
        <app-profile-officer-profile />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Visit],
  imports: [BloodProfile, CustomerProfile, Elsewhere, EventProfile, OfficerProfile, StudentProfile],
})
export class ProfilePage {
  protected readonly visit = inject(Visit);
}
