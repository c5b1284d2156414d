import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Opening } from '../shared/page/opening';
import { Visit } from '../shared/page/visit';
import { renewPictures } from '../shared/pictures/fresh-picture';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodForm } from './blood-form';
import { BroadcastForm } from './broadcast-form';
import { EventForm } from './event-form';
import { TradeRequest } from './trade-request';

/** One request to many: to shops, professionals, students, visitors or donors. */
@Component({
  selector: 'app-reqall',
  template: `
    @switch (visit.kind()) {
      @case ('shopper') {
        <app-reqall-trade-request />
      }
      @case ('serviceCustomer') {
        <app-reqall-trade-request />
      }
      @case ('officer') {
        <app-reqall-broadcast-form />
      }
      @case ('eventUser') {
        <app-reqall-event-form />
      }
      @case ('bloodUser') {
        <app-reqall-blood-form />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [KeptForm, Leaving, Opening, Visit],
  imports: [BloodForm, BroadcastForm, Elsewhere, EventForm, TradeRequest],
})
export class ReqallPage {
  protected readonly visit = inject(Visit);

  constructor() {
    renewPictures();
    inject(Leaving).askOnceTouched();
  }
}
