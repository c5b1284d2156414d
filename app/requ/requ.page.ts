import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-requ',
  template: '<app-header title="Details" />',
  imports: [Header],
})
export class RequPage {}
