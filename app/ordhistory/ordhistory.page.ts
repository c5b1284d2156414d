import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-ordhistory',
  template: '<app-header title="History" />',
  imports: [Header],
})
export class OrdhistoryPage {}
