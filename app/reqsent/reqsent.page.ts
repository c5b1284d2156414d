/*
 * Renders the list of received posters through an outlet, and provides the `PageLifecycle` that
 * the page and the view inside it share.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { ReceivedPosters } from './received-posters';

/** What companies have sent to a placement officer. */
@Component({
  selector: 'app-reqsent',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [PageLifecycle],
  imports: [NgComponentOutlet],
})
export class ReqsentPage {
  /**
   * `officer` is the only kind of user with a view here.
   */
  protected readonly view = viewOf({ officer: ReceivedPosters });
}
