import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evnthstry-student-profile',
  template: '<app-header title="Student Profile" />',
  host: { class: 'view' },
  imports: [Header],
})
export class StudentProfile {}
