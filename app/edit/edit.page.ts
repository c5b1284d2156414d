import { Component } from '@angular/core';
import { Header } from '../shared/page/header';

@Component({
  selector: 'app-edit',
  template: '<app-header title="Edit" />',
  imports: [Header],
})
export class EditPage {}
