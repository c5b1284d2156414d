import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status-event-status',
  template: '<app-header title="Applied Events" />',
  host: { class: 'view' },
  imports: [Header],
})
export class EventStatus {}
