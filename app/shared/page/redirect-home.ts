import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { storedCategory } from '../../services/sign-in';

/** Replaces a view that this user doesn't have: opens the first tab, or the start page if nobody is signed in. */
@Component({ selector: 'app-redirect-home', template: '' })
export class RedirectHome {
  constructor() {
    void inject(NavController).navigateRoot(storedCategory() ? '/tabs/tab1' : '/frnt', { replaceUrl: true });
  }
}
