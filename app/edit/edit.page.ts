/*
 * Chooses the form by the kind of user and the page's `reqctg` parameter, and shows it through an
 * outlet. The forms inject the `PageLifecycle` provided here, so they read the same parameters as
 * the page.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodEdit } from './blood-edit';
import { BroadcastEdit } from './broadcast-edit';
import { CompanyRequestEdit } from './company-request-edit';

/** The page on which officers and blood users change what they have sent. */
@Component({
  selector: 'app-edit',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [KeptForm, Leaving, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class EditPage {
  private readonly opened = inject(PageLifecycle).parameters;
  /**
   * Reads `opened` at once, so that field must stay above. A `reqctg` that fits no form, such as
   * '3', gives false for both kinds.
   */
  protected readonly view = viewOf({
    officer:
      (this.opened.reqctg === '1' && CompanyRequestEdit) || (this.opened.reqctg === '2' && BroadcastEdit),
    bloodUser: this.opened.reqctg === '4' && BloodEdit,
  });

  constructor() {
    inject(Leaving).askOnceDirty();
  }
}
