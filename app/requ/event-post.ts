import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-event-post',
  template: '<app-header title="Event Details" />',
  styles: ':host { display: contents; }',
  imports: [Header],
})
export class EventPost {}
