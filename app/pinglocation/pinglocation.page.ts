import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-pinglocation',
  template: '<app-header title="Your Location" />',
  imports: [Header],
})
export class PinglocationPage {}
