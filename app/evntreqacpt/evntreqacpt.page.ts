import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { KeptForm } from '../shared/sending/kept-form';
import { OfficerInvitations } from './officer-invitations';
import { Person } from './person';
import { StudentInvitations } from './student-invitations';

/** Invitations to college events; and who one participant or donor is. */
@Component({
  selector: 'app-evntreqacpt',
  template: `
    @switch (visit.kind()) {
      @case ('student') {
        <app-evntreqacpt-student-invitations />
      }
      @case ('officer') {
        <app-evntreqacpt-officer-invitations />
      }
      @case ('eventUser') {
        @if (opened.vntphn) {
          <app-evntreqacpt-person />
        } @else {
          <app-elsewhere />
        }
      }
      @case ('bloodUser') {
        @if (opened.bldphn) {
          <app-evntreqacpt-person />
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
  imports: [Elsewhere, OfficerInvitations, Person, StudentInvitations],
})
export class EvntreqacptPage {
  protected readonly visit = inject(Visit);
  protected readonly opened = this.visit.parameters;
}
