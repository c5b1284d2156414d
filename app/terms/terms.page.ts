import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-terms',
  template: '<app-header title="Terms & Conditions" />',
  imports: [Header],
})
export class TermsPage {}
