import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqall-event-form',
  template: '<app-header title="Create Event" />',
  host: { class: 'view' },
  imports: [Header],
})
export class EventForm {}
