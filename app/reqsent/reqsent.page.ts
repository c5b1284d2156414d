import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-reqsent',
  template: '<app-header title="From Company" />',
  imports: [Header],
})
export class ReqsentPage {}
