import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory-ticket-history',
  template: '<app-header title="Event Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class TicketHistory {}
