import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-blood-post',
  template: '<app-header title="Blood Request Details" />',
  styles: ':host { display: contents; }',
  imports: [Header],
})
export class BloodPost {}
