import { Injectable, inject } from '@angular/core';
import { ToastController } from '@ionic/angular/toast-controller';

@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly toasts = inject(ToastController);

  async show(message: string, duration = 3000): Promise<void> {
    const bars = [...document.querySelectorAll<HTMLElement>('ion-tab-bar, ion-footer')];
    const toast = await this.toasts.create({
      message,
      duration,
      // The buttons at the lower edge stay free. Bars of hidden pages have no place.
      positionAnchor: bars.reverse().find((bar) => bar.offsetParent),
      buttons: [{ text: 'OK', role: 'cancel' }],
    });
    await toast.present();
    // The same words again take the place of the earlier ones, which would outlast them after a tap on OK.
    for (const earlier of document.querySelectorAll('ion-toast')) {
      if (earlier === toast) break;
      if (earlier.message === message) void earlier.dismiss();
    }
  }
}
