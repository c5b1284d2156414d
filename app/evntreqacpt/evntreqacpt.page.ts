import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-evntreqacpt',
  template: '<app-header title="Event Request" />',
  imports: [Header],
})
export class EvntreqacptPage {}
