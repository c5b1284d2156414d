import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntstts',
  template: '<app-header title="Created Posts" />',
  imports: [Header],
})
export class EvntsttsPage {}
