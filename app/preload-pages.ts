import { Injectable, inject } from '@angular/core';
import { type PreloadingStrategy, type Route, Router } from '@angular/router';
import { EMPTY, type Observable } from 'rxjs';

/** Loads the pages ahead of their use, but next to the slides of the first start only the one that follows them. */
@Injectable({ providedIn: 'root' })
export class PreloadPages implements PreloadingStrategy {
  private readonly router = inject(Router);

  preload(route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return this.router.url === '/intro' && route.path !== 'frnt' ? EMPTY : load();
  }
}
