import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory-visit-history',
  template: '<app-header title="Order Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class VisitHistory {}
