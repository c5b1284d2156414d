import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-edtphn',
  template: '<app-header title="Update Mobile Number" />',
  imports: [Header],
})
export class EdtphnPage {}
