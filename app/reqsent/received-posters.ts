import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqsent-received-posters',
  template: '<app-header title="From Company" />',
  host: { class: 'view' },
  imports: [Header],
})
export class ReceivedPosters {}
