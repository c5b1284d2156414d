import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntstts-organiser-events',
  template: '<app-header title="Created Events" />',
  host: { class: 'view' },
  imports: [Header],
})
export class OrganiserEvents {}
