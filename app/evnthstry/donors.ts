import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evnthstry-donors',
  template: '<app-header title="Status" />',
  host: { class: 'view' },
  imports: [Header],
})
export class Donors {}
