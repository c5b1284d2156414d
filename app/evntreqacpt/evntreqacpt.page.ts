/*
 * Chooses a view by the kind of user and renders it through the outlet. The providers belong to
 * this component, so the view created inside it gets the same KeptForm, Leaving and PageLifecycle.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { KeptForm } from '../shared/sending/kept-form';
import { OfficerInvitations } from './officer-invitations';
import { Person } from './person';
import { StudentInvitations } from './student-invitations';

/** For students and officers: their invitations to college events. For all others: one participant or donor. */
@Component({
  selector: 'app-evntreqacpt',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [KeptForm, Leaving, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class EvntreqacptPage {
  private readonly opened = inject(PageLifecycle).parameters;
  /**
   * Person is offered only if its phone parameter is filled: without vntphn, the eventUser entry
   * is empty.
   */
  protected readonly view = viewOf({
    student: StudentInvitations,
    officer: OfficerInvitations,
    eventUser: this.opened.vntphn && Person,
    bloodUser: this.opened.bldphn && Person,
  });
}
