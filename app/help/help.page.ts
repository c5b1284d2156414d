import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-help',
  template: '<app-header title="Need Help" />',
  imports: [Header],
})
export class HelpPage {}
