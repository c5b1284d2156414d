import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-prfdt',
  template: '<app-header title="Qualification" />',
  imports: [Header],
})
export class PrfdtPage {}
