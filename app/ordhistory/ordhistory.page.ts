/*
 * Shows one detail view in an outlet, chosen by the kind of user and, for students and officers,
 * by the id with which the page was opened. `KeptForm`, `Leaving` and `PageLifecycle` are provided
 * here, so each opened page has its own, and the view in the outlet injects the same ones.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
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

/** The page with the details and the state of one order, visit, ticket, donation or application. */
@Component({
  selector: 'app-ordhistory',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [KeptForm, Leaving, PageLifecycle],
  imports: [NgComponentOutlet],
})
export class OrdhistoryPage {
  /**
   * Has to stand above `view`, whose initialiser reads it.
   */
  private readonly opened = inject(PageLifecycle).parameters;
  /**
   * The first id that is set wins: an officer's page with both `plcrecid` and `pstrid` shows
   * `ReceivedPoster`, not `Applicants`. Without any of the ids the entry is falsy, and no
   * component is named.
   */
  protected readonly view = viewOf({
    shopper: OrderHistory,
    serviceCustomer: VisitHistory,
    eventUser: TicketHistory,
    bloodUser: DonationHistory,
    student: (this.opened.pstrid && CareerHistory) || (this.opened.cltrlid && CollegeEventHistory),
    officer:
      (this.opened.plcrecid && ReceivedPoster) ||
      (this.opened.pstrid && Applicants) ||
      (this.opened.vntid && SharedEvent),
  });
}
