import { Injectable } from '@angular/core';

/** The app as a process of the phone. */
@Injectable({ providedIn: 'root' })
export class Running {
  onResume(handler: () => void): void {
    document.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'visible') handler();
    });
  }

  /** A browser closes only the windows that a page opened itself; elsewhere an empty page takes the app's place. */
  exit(): void {
    close();
    location.replace('about:blank');
  }
}
