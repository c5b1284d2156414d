import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntstts-blood-requests',
  template: '<app-header title="Created Blood Requests" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BloodRequests {}
