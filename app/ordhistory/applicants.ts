import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory-applicants',
  template: '<app-header title="List Of Students" />',
  host: { class: 'view' },
  imports: [Header],
})
export class Applicants {}
