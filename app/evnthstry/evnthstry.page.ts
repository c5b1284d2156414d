import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Visit } from '../shared/page/visit';
import { Donors } from './donors';
import { Participants } from './participants';
import { StudentProfile } from './student-profile';

/** Who takes part in an event, who donates, and who a student is. */
@Component({
  selector: 'app-evnthstry',
  template: `
    @switch (visit.kind()) {
      @case ('vntuserData') {
        <app-evnthstry-participants />
      }
      @case ('blduserData') {
        <app-evnthstry-donors />
      }
      @case ('plcmntoffcrsData') {
        <app-evnthstry-student-profile />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Visit],
  imports: [Donors, Elsewhere, Participants, StudentProfile],
})
export class EvnthstryPage {
  protected readonly visit = inject(Visit);

  ionViewWillEnter(): void {
    this.visit.enter();
  }

  ionViewWillLeave(): void {
    this.visit.leave();
  }
}
