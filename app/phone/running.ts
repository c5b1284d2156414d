import { Injectable, inject } from '@angular/core';
import { Back } from './back';

/** The app as a process of the phone. */
@Injectable({ providedIn: 'root' })
export class Running {
  private readonly back = inject(Back);

  onResume(handler: () => void): void {
    document.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'visible') handler();
    });
  }

  restart(): void {
    location.reload();
  }

  /** A browser closes only the windows that a page opened itself; elsewhere a page that waits takes the app's place. */
  exit(): void {
    close();
    this.back.end('/assets/closed.html');
  }
}
