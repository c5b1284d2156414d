import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqall-blood-form',
  template: '<app-header title="Need Blood" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BloodForm {}
