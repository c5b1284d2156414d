import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status-two',
  template: '<app-header title="Account" />',
  imports: [Header],
})
export class StatusTwoPage {}
