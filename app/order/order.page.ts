import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-order',
  template: '<app-header title="Orders" />',
  imports: [Header],
})
export class OrderPage {}
