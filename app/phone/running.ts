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

  /** Closes the app. Browsers close only windows opened by a script: in others, `closed.html` replaces the app. */
  exit(): void {
    close();
    this.back.end('/assets/closed.html');
  }
}
