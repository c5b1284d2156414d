import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory-career-history',
  template: '<app-header title="Request Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class CareerHistory {}
