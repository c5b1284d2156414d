import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntstts-student-events',
  template: '<app-header title="Event Status" />',
  host: { class: 'view' },
  imports: [Header],
})
export class StudentEvents {}
