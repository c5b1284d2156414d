import { inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';

/**
 * Gives what leads back to where the user came from, as the header's arrow does: to the tabs, when nothing came before
 * this page. The page then leaves no way back to it, so that nobody sends the same again.
 */
export function wayBack(): () => void {
  const pages = inject(IonRouterOutlet);
  const nav = inject(NavController);
  return () => {
    if (pages.canGoBack()) nav.back();
    else void nav.navigateRoot('/tabs', { replaceUrl: true, animationDirection: 'back' });
  };
}
