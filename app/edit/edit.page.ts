import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodEdit } from './blood-edit';
import { BroadcastEdit } from './broadcast-edit';
import { CompanyRequestEdit } from './company-request-edit';

/** Changes what the user has sent. */
@Component({
  selector: 'app-edit',
  template: `
    @switch (visit.kind()) {
      @case ('officer') {
        @if (opened.reqctg === '1') {
          <app-edit-company-request-edit />
        } @else if (opened.reqctg === '2') {
          <app-edit-broadcast-edit />
        } @else {
          <app-elsewhere />
        }
      }
      @case ('bloodUser') {
        @if (opened.reqctg === '4') {
          <app-edit-blood-edit />
        } @else {
          <app-elsewhere />
        }
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [KeptForm, Leaving, Visit],
  imports: [BloodEdit, BroadcastEdit, CompanyRequestEdit, Elsewhere],
})
export class EditPage {
  protected readonly visit = inject(Visit);
  protected readonly opened = this.visit.parameters;

  constructor() {
    inject(Leaving).askOnceTouched();
  }
}
