import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-map',
  template: '<app-header title="Map" />',
  imports: [Header],
})
export class MapPage {}
