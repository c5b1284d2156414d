import { Injectable, inject } from '@angular/core';
import { type PreloadingStrategy, type Route, Router } from '@angular/router';
import { EMPTY, type Observable, catchError, from, switchMap } from 'rxjs';
import { Screen } from './phone/screen';

/**
 * Loads the pages ahead of their use once the first one shows, which needs the connection for itself. Next to the
 * slides of the first start it loads only the page that follows them.
 */
@Injectable({ providedIn: 'root' })
export class PreloadPages implements PreloadingStrategy {
  private readonly router = inject(Router);
  private readonly screen = inject(Screen);

  preload(route: Route, load: () => Observable<unknown>): Observable<unknown> {
    if (this.router.url === '/intro' && route.path !== 'frnt') return EMPTY;
    return from(this.screen.uncovered).pipe(
      switchMap(load),
      // The connection may have gone. With the next change of page the router tries again.
      catchError(() => EMPTY),
    );
  }
}
