import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evnthstry-participants',
  template: '<app-header title="Status" />',
  host: { class: 'view' },
  imports: [Header],
})
export class Participants {}
