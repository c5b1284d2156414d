import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory-donation-history',
  template: '<app-header title="Blood Request Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class DonationHistory {}
