import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntreqacpt-officer-invitations',
  template: '<app-header title="Event Requests" />',
  host: { class: 'view' },
  imports: [Header],
})
export class OfficerInvitations {}
