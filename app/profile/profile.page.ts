import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-profile',
  template: '<app-header title="Profile" />',
  imports: [Header],
})
export class ProfilePage {}
