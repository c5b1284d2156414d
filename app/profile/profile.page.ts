/*
 * Shows the profile component that viewOf picks for the kind of user, by handing its class to
 * ngComponentOutlet. The page holds no profile data itself. It provides Leaving and PageLifecycle,
 * so the inserted component can inject them, as StudentProfile does with PageLifecycle.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { BloodProfile } from './blood-profile';
import { CustomerProfile } from './customer-profile';
import { EventProfile } from './event-profile';
import { OfficerProfile } from './officer-profile';
import { StudentProfile } from './student-profile';

/** The user's profile, which is edited one row at a time. */
@Component({
  selector: 'app-profile',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [Leaving, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class ProfilePage {
  /**
   * Shoppers and service customers share one component.
   */
  protected readonly view = viewOf({
    shopper: CustomerProfile,
    serviceCustomer: CustomerProfile,
    eventUser: EventProfile,
    bloodUser: BloodProfile,
    student: StudentProfile,
    officer: OfficerProfile,
  });
}
