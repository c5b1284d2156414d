import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-company-request',
  template: '<app-header title="" />',
  styles: ':host { display: contents; }',
  imports: [Header],
})
export class CompanyRequest {}
