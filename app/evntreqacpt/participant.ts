import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntreqacpt-participant',
  template: '<app-header title="Participant" />',
  host: { class: 'view' },
  imports: [Header],
})
export class Participant {}
