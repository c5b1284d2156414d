import { Injectable, inject } from '@angular/core';
import { type PreloadingStrategy, type Route, Router } from '@angular/router';
import { EMPTY, type Observable, catchError, from, switchMap } from 'rxjs';
import { Screen } from './phone/screen';

/**
 * Preloads the other pages once the first one is shown, because the first one needs the whole connection. During the
 * slides of the very first start it preloads only the page that follows them.
 */
@Injectable({ providedIn: 'root' })
export class PreloadPages implements PreloadingStrategy {
  private readonly router = inject(Router);
  private readonly screen = inject(Screen);

  preload(route: Route, load: () => Observable<unknown>): Observable<unknown> {
    if (this.router.url === '/intro' && route.path !== 'frnt') return EMPTY;
    return from(this.screen.uncovered).pipe(
      switchMap(load),
      // Offline: the router tries again after the next navigation.
      catchError(() => EMPTY),
    );
  }
}
