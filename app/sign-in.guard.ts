import { Injectable, inject } from '@angular/core';
import type { CanMatch, UrlTree } from '@angular/router';
import { Router } from '@angular/router';
import { read, write } from './phone/storage';
import { storedCategory } from './services/sign-in';

/** Lets signed-in users into the tabs. Others see the slides on their very first start, later the front page. */
@Injectable({ providedIn: 'root' })
export class SignInGuard implements CanMatch {
  private readonly router = inject(Router);

  canMatch(): true | UrlTree {
    if (storedCategory()) return true;
    const introShown = read('introShown') === true;
    write('introShown', true);
    return this.router.parseUrl(introShown ? '/frnt' : '/intro');
  }
}
