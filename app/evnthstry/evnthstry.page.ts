import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { Donors } from './donors';
import { Participants } from './participants';
import { StudentProfile } from './student-profile';

/** The page with the participants of an event, the donors of a blood request, or the profile of a student. */
@Component({
  selector: 'app-evnthstry',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [Leaving, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class EvnthstryPage {
  private readonly opened = inject(PageLifecycle).parameters;
  protected readonly view = viewOf({
    eventUser: this.opened.vntid && Participants,
    bloodUser: this.opened.bldid && Donors,
    officer: this.opened.mgsphn && StudentProfile,
  });
}
