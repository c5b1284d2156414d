/*
 * Shows the status view that belongs to the user's kind of account. The page has no list of its
 * own: `viewOf` gets a table from kind to component, and the outlet renders the result.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { BloodStatus } from './blood-status';
import { CustomerStatus } from './customer-status';
import { EventStatus } from './event-status';
import { OfficerStatus } from './officer-status';
import { StudentStatus } from './student-status';

/** What the user has sent, with its latest state. */
@Component({
  selector: 'app-status',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [PageLifecycle],
  imports: [NgComponentOutlet],
})
export class StatusPage {
  /**
   * Both kinds of customer share one component, which tells them apart itself.
   */
  protected readonly view = viewOf({
    shopper: CustomerStatus,
    serviceCustomer: CustomerStatus,
    student: StudentStatus,
    officer: OfficerStatus,
    eventUser: EventStatus,
    bloodUser: BloodStatus,
  });
}
