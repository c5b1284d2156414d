import { Component, DestroyRef, Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { type Place, Position } from '../../phone/position';
import { Screen } from '../../phone/screen';
import { GoogleMapsProvider } from '../../services/google-maps.provider';
import { ScriptProvider } from '../../services/script.provider';

/**
 * Brings a page its map, and the phone's position to its location button. Each page that has a map provides one
 * of its own. Every failure ends with the loader closed, and the location button can start again.
 */
@Injectable()
export class MapStart {
  private readonly scrpt = inject(ScriptProvider);
  private readonly maps = inject(GoogleMapsProvider);
  private readonly position = inject(Position);
  private readonly screen = inject(Screen);
  private readonly alerts = inject(AlertController);

  /** The map could not be opened: the page shows `app-no-map` in its place. */
  failed = false;

  private starting = false;
  private locating = false;
  private left = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      this.left = true;
      if (this.starting || this.locating) this.scrpt.loadingdismiss();
    });
  }

  /**
   * Runs `load`, which makes the map, once the phone can be located. Gives true when the map stands; the loader is
   * then still up, for the page to close after its first look at the new centre.
   */
  async start(load: () => Promise<boolean>): Promise<boolean> {
    if (this.starting) {
      void this.scrpt.showLoader('Map Loading..');
      return false;
    }
    this.starting = true;
    this.failed = false;
    const stands = !!(await this.locate('Map Loading..')) && (await load());
    this.starting = false;
    if (this.left) return false;
    this.failed = !stands;
    if (!stands) this.scrpt.loadingdismiss();
    return stands;
  }

  /**
   * Where the phone is, once the user has allowed and switched on what that takes; nothing when the user doesn't.
   * A found position leaves the loader up, for the page to close when it is done.
   */
  async locate(message: string): Promise<Place | undefined> {
    this.locating = true;
    try {
      if (!(await this.position.allowed()) && !(await this.askForPermission())) return undefined;
      if (this.left) return undefined;
      void this.scrpt.showLoader(message);
      const place = await this.position.current();
      this.maps.showPhone(place);
      return this.left ? undefined : place;
    } catch {
      if (this.left) return undefined;
      this.scrpt.loadingdismiss();
    } finally {
      this.locating = false;
    }
    return (await this.askForLocation()) ? this.locate(message) : undefined;
  }

  private async askForPermission(): Promise<boolean> {
    // What the browser asks must not stand before an empty page.
    this.screen.hideSplash();
    const granted = await this.position.requestPermission();
    if (!granted && !this.left) this.scrpt.presentToast('Please allow KeluApp to use your location');
    return granted;
  }

  private async askForLocation(): Promise<boolean> {
    this.screen.hideSplash();
    const alert = await this.alerts.create({
      header: 'GPS turned off',
      message: 'Allow KeluApp to turn on your GPS for accurate location service.',
      buttons: [{ text: 'TURN ON GPS', role: 'again' }],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'again';
  }
}

@Component({
  selector: 'app-no-map',
  template: `
    <div class="card note" role="status">
      The map could not be opened. Check that your location and your internet connection are on, then tap the
      location button.
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 30% 24px auto;
      text-align: center;
    }
  `,
})
export class NoMap {}
