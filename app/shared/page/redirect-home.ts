import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { storedCategory } from '../../services/sign-in';

/** In place of a view that this user doesn't have: leads to where the user can go on. */
@Component({ selector: 'app-redirect-home', template: '' })
export class RedirectHome {
  constructor() {
    void inject(NavController).navigateRoot(storedCategory() ? '/tabs/tab1' : '/frnt', { replaceUrl: true });
  }
}
