import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { KeptForm } from '../shared/sending/kept-form';
import { openedDegree } from './degree';
import { DegreeEditor } from './degree-editor';

/** One degree of a student, changed or added. */
@Component({
  selector: 'app-prfdt',
  template: `
    @if (opened) {
      <app-degree-editor />
    }
  `,
  providers: [KeptForm, Leaving, Visit],
  imports: [DegreeEditor],
})
export class PrfdtPage {
  private readonly visit = inject(Visit);

  protected readonly opened = openedDegree(this.visit.parameters);

  constructor() {
    inject(Leaving).askOnceTouched();
    // Without a degree to start from the page has nothing to show.
    if (!this.opened) void inject(NavController).navigateRoot('/profile', { replaceUrl: true });
  }
}
