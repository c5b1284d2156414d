import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { BloodRequests } from './blood-requests';
import { OfficerEvents } from './officer-events';
import { OrganiserEvents } from './organiser-events';
import { StudentEvents } from './student-events';

/** The page with the events or blood requests that the user has created, or that a student was invited to. */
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
