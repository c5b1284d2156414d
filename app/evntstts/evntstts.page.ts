import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { BloodRequests } from './blood-requests';
import { OfficerEvents } from './officer-events';
import { OrganiserEvents } from './organiser-events';
import { StudentEvents } from './student-events';

/** What the user has posted, or as a student applied to, and how it stands. */
@Component({
  selector: 'app-evntstts',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [PageLifecycle],
  imports: [NgComponentOutlet],
})
export class EvntsttsPage {
  protected readonly view = viewOf({
    student: StudentEvents,
    officer: OfficerEvents,
    eventUser: OrganiserEvents,
    bloodUser: BloodRequests,
  });
}
