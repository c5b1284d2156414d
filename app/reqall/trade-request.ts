import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqall-trade-request',
  template: '<app-header title="Request All" />',
  host: { class: 'view' },
  imports: [Header],
})
export class TradeRequest {}
