import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqall-broadcast-form',
  template: '<app-header title="Broadcast" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BroadcastForm {}
