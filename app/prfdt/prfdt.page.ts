import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { KeptForm } from '../shared/sending/kept-form';
import { openedDegree } from './degree';
import { DegreeEditor } from './degree-editor';

/** The page on which a student changes or adds one degree. */
@Component({
  selector: 'app-prfdt',
  template: `
    @if (opened) {
      <app-degree-editor />
    }
  `,
  providers: [KeptForm, Leaving, PageLifecycle],
  imports: [DegreeEditor],
})
export class PrfdtPage {
  private readonly lifecycle = inject(PageLifecycle);

  protected readonly opened = openedDegree(this.lifecycle.parameters);

  constructor() {
    inject(Leaving).askOnceDirty();
    // Without a degree to start from the page has nothing to show.
    if (!this.opened) void inject(NavController).navigateRoot('/profile', { replaceUrl: true });
  }
}
