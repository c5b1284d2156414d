import { Component, DestroyRef, Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { type Place, Position } from '../../phone/position';
import { Screen } from '../../phone/screen';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { GoogleMapsProvider } from '../../services/google-maps.provider';
import { ScriptProvider } from '../../services/script.provider';

/**
 * Brings a page its map, and the phone's position to its location button. Each page that has a map provides one
 * of its own. After a failure the location button can start again.
 */
@Injectable()
export class MapStart {
  private readonly scrpt = inject(ScriptProvider);
  private readonly maps = inject(GoogleMapsProvider);
  private readonly position = inject(Position);
  private readonly screen = inject(Screen);
  private readonly alerts = inject(AlertController);
  private readonly connectivity = inject(ConnectivityProvider);

  /** How long the page stays free while its map is on its way, in milliseconds. */
  delay?: number;
  /** The map could not be opened: the page shows `app-no-map` in its place. */
  failed = false;

  private starting?: Promise<boolean>;
  private left = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.left = true));
  }

  /**
   * Runs `load`, which makes the map, where the phone is, or at `place` for somebody who has searched for one. `found` is
   * told the place while the map is on its way. Gives true when the map stands.
   */
  async start(
    load: (place: Place) => Promise<boolean>,
    found?: (place: Place) => void,
    place?: Place,
  ): Promise<boolean> {
    const { starting } = this;
    if (starting) {
      await this.scrpt.loading('Map Loading..', () => starting);
      return false;
    }
    this.failed = false;
    this.starting = this.open(load, found, place);
    const stands = await this.starting;
    this.starting = undefined;
    this.failed = !stands;
    return stands && !this.left;
  }

  private async open(...[load, found, place]: Parameters<MapStart['start']>): Promise<boolean> {
    this.maps.prepare();
    const centre = place ?? (await this.locate('Map Loading..', this.delay));
    if (!centre) return false;
    found?.(centre);
    if (this.connectivity.isOnline())
      return this.scrpt.loading('Map Loading..', () => load(centre), this.delay);
    // The map comes with the connection. Until then the page is free, and says what is missing.
    this.failed = true;
    return load(centre);
  }

  /** Where the phone is, once the user has allowed and switched on what that takes; nothing when the user doesn't. */
  async locate(message: string, delay?: number): Promise<Place | undefined> {
    if (!(await this.position.allowed()) && !(await this.askForPermission())) return undefined;
    if (this.left) return undefined;
    const place = await this.scrpt
      .loading(message, () => this.position.current(), delay)
      .catch(() => undefined);
    if (place) this.maps.showPhone(place);
    if (place || this.left) return this.left ? undefined : place;
    return (await this.askForLocation()) ? this.locate(message, delay) : undefined;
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
