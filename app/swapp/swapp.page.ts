import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-swapp',
  template: '<app-header title="Switch To" />',
  imports: [Header],
})
export class SwappPage {}
