import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-order-event-edit',
  template: '<app-header title="Event Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class EventEdit {}
