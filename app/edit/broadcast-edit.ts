import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-edit-broadcast-edit',
  template: '<app-header title="Edit Event" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BroadcastEdit {}
