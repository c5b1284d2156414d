import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-order-shop-replies',
  template: '<app-header title="Order Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class ShopReplies {}
