import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status-blood-status',
  template: '<app-header title="Applied Details" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BloodStatus {}
