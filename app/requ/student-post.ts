import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-student-post',
  template: '<app-header title="" />',
  styles: ':host { display: contents; }',
  imports: [Header],
})
export class StudentPost {}
