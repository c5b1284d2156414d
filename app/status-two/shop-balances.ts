import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status-two-shop-balances',
  template: '<app-header title="Account" />',
  host: { class: 'view' },
  imports: [Header],
})
export class ShopBalances {}
