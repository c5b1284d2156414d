import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-prfdt',
  template: '<app-header title="Qualification" />',
  imports: [Header],
})
export class PrfdtPage {}
