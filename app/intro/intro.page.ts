import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-intro',
  template: '<app-header title="KeluApp" />',
  imports: [Header],
})
export class IntroPage {}
