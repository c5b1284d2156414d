import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-status',
  template: '<app-header title="Status" />',
  imports: [Header],
})
export class StatusPage {}
