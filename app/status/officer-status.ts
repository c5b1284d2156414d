import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status-officer-status',
  template: '<app-header title="To Company" />',
  host: { class: 'view' },
  imports: [Header],
})
export class OfficerStatus {}
