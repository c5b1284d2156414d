import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-profile-blood-profile',
  template: '<app-header title="Profile" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BloodProfile {}
