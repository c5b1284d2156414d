import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Visit } from '../shared/page/visit';
import { BloodRequests } from './blood-requests';
import { OfficerEvents } from './officer-events';
import { OrganiserEvents } from './organiser-events';
import { StudentEvents } from './student-events';

/** What the user has posted, or as a student applied to, and how it stands. */
@Component({
  selector: 'app-evntstts',
  template: `
    @switch (visit.kind()) {
      @case ('student') {
        <app-evntstts-student-events />
      }
      @case ('officer') {
        <app-evntstts-officer-events />
      }
      @case ('eventUser') {
        <app-evntstts-organiser-events />
      }
      @case ('bloodUser') {
        <app-evntstts-blood-requests />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Visit],
  imports: [BloodRequests, Elsewhere, OfficerEvents, OrganiserEvents, StudentEvents],
})
export class EvntsttsPage {
  protected readonly visit = inject(Visit);
}
