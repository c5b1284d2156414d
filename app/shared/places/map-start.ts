import { Component, DestroyRef, Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { type Place, Position } from '../../phone/position';
import { Screen } from '../../phone/screen';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { GoogleMapsProvider } from '../../services/google-maps.provider';
import { ScriptProvider } from '../../services/script.provider';

/**
 * Opens the map of a page, and finds the phone's position for its location button. Each page with a map provides its
 * own instance. After a failure, the location button opens the map again.
 */
@Injectable()
export class MapStart {
  private readonly scrpt = inject(ScriptProvider);
  private readonly maps = inject(GoogleMapsProvider);
  private readonly position = inject(Position);
  private readonly screen = inject(Screen);
  private readonly alerts = inject(AlertController);
  private readonly connectivity = inject(ConnectivityProvider);

  /** How long the page stays usable before the loader covers it, in milliseconds. */
  delay?: number;
  /** The map could not be opened: the page shows `app-no-map` in its place. */
  failed = false;

  private starting?: Promise<boolean>;
  private left = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.left = true));
  }

  /**
   * Opens the map at the phone's position, or at `place` if the user has searched for one. `load` creates the map;
   * `found` gets the position before that. Gives true once the map is there.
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
    // The map appears when the phone is online again. Until then no loader covers the page, and `app-no-map` says why
    // the map is missing.
    this.failed = true;
    return load(centre);
  }

  /**
   * Finds the phone's position, and asks the user to allow it and to switch it on. Gives undefined if the user doesn't.
   */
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
    // Shows the page behind the browser's question, in place of the splash picture.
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
