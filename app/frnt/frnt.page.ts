import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-frnt',
  template: '<app-header title="KeluApp" />',
  imports: [Header],
})
export class FrntPage {}
