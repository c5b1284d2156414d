import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status-two-shared-events',
  template: '<app-header title="From Other College PO" />',
  host: { class: 'view' },
  imports: [Header],
})
export class SharedEvents {}
