import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { Donors } from './donors';
import { Participants } from './participants';
import { StudentProfile } from './student-profile';

/** Who takes part in an event, who donates, and who a student is. */
@Component({
  selector: 'app-evnthstry',
  template: `
    @switch (visit.kind()) {
      @case ('eventUser') {
        @if (opened.vntid) {
          <app-evnthstry-participants />
        } @else {
          <app-elsewhere />
        }
      }
      @case ('bloodUser') {
        @if (opened.bldid) {
          <app-evnthstry-donors />
        } @else {
          <app-elsewhere />
        }
      }
      @case ('officer') {
        @if (opened.mgsphn) {
          <app-evnthstry-student-profile />
        } @else {
          <app-elsewhere />
        }
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Leaving, Visit],
  imports: [Donors, Elsewhere, Participants, StudentProfile],
})
export class EvnthstryPage {
  protected readonly visit = inject(Visit);
  protected readonly opened = this.visit.parameters;
}
