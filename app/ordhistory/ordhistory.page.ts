import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { KeptForm } from '../shared/sending/kept-form';
import { Applicants } from './applicants';
import { CareerHistory } from './career-history';
import { CollegeEventHistory } from './college-event-history';
import { DonationHistory } from './donation-history';
import { OrderHistory } from './order-history';
import { ReceivedPoster } from './received-poster';
import { SharedEvent } from './shared-event';
import { TicketHistory } from './ticket-history';
import { VisitHistory } from './visit-history';

/** What became of one order, visit, ticket, donation or application. */
@Component({
  selector: 'app-ordhistory',
  template: `
    @switch (visit.kind()) {
      @case ('shopper') {
        <app-ordhistory-order-history />
      }
      @case ('serviceCustomer') {
        <app-ordhistory-visit-history />
      }
      @case ('eventUser') {
        <app-ordhistory-ticket-history />
      }
      @case ('bloodUser') {
        <app-ordhistory-donation-history />
      }
      @case ('student') {
        @if (opened.pstrid) {
          <app-ordhistory-career-history />
        } @else if (opened.cltrlid) {
          <app-ordhistory-college-event-history />
        } @else {
          <app-elsewhere />
        }
      }
      @case ('officer') {
        @if (opened.plcrecid) {
          <app-ordhistory-received-poster />
        } @else if (opened.pstrid) {
          <app-ordhistory-applicants />
        } @else if (opened.vntid) {
          <app-ordhistory-shared-event />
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
  imports: [
    Applicants,
    CareerHistory,
    CollegeEventHistory,
    DonationHistory,
    Elsewhere,
    OrderHistory,
    ReceivedPoster,
    SharedEvent,
    TicketHistory,
    VisitHistory,
  ],
})
export class OrdhistoryPage {
  protected readonly visit = inject(Visit);
  protected readonly opened = this.visit.parameters;
}
