import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-profile-customer-profile',
  template: '<app-header title="Profile" />',
  host: { class: 'view' },
  imports: [Header],
})
export class CustomerProfile {}
