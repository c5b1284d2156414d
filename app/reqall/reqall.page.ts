import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-reqall',
  template: '<app-header title="Request All" />',
  imports: [Header],
})
export class ReqallPage {}
