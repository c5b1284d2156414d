import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-order-service-replies',
  template: '<app-header title="Service Order Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class ServiceReplies {}
