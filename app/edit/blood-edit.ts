import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-edit-blood-edit',
  template: '<app-header title="Edit Request" />',
  host: { class: 'view' },
  imports: [Header],
})
export class BloodEdit {}
