import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evnthstry',
  template: '<app-header title="Participants" />',
  imports: [Header],
})
export class EvnthstryPage {}
