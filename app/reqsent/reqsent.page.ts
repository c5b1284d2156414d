import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqsent',
  template: '<app-header title="From Company" />',
  imports: [Header],
})
export class ReqsentPage {}
