import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-order-officer-requests',
  template: '<app-header title="Requests" />',
  host: { class: 'view' },
  imports: [Header],
})
export class OfficerRequests {}
