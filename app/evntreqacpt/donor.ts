import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntreqacpt-donor',
  template: '<app-header title="Donor" />',
  host: { class: 'view' },
  imports: [Header],
})
export class Donor {}
