import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory-received-poster',
  template: '<app-header title="Request Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class ReceivedPoster {}
