import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-welcome',
  template: '<app-header title="Login" />',
  imports: [Header],
})
export class WelcomePage {}
