import { Component, DestroyRef, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Place, Position } from '../../phone/position';
import { Screen } from '../../phone/screen';
import { Alerts } from '../../services/alerts';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { GoogleMapsProvider, type Prediction } from '../../services/google-maps.provider';
import { Loader, tryLater } from '../../services/loader';
import { isCovered, shownMenu } from '../../services/overlays';
import { ScriptProvider } from '../../services/script.provider';

/**
 * Finds the place that the user wants to see on the map of a page, and opens the map at the first one. Each page with a
 * map provides its own instance.
 */
@Injectable()
export class MapStart {
  private readonly scrpt = inject(ScriptProvider);
  private readonly loader = inject(Loader);
  private readonly maps = inject(GoogleMapsProvider);
  private readonly position = inject(Position);
  private readonly screen = inject(Screen);
  private readonly alerts = inject(Alerts);
  private readonly connectivity = inject(ConnectivityProvider);
  private readonly router = inject(Router);
  /** The address of the page. */
  private readonly url = this.router.url;

  /** How long the map and its first search may take before the loader covers the page, in milliseconds. */
  delay = 400;
  /** The map could not be opened: the page shows `app-no-map` in its place. */
  failed = false;

  /** Gives true once the map is there. Undefined before the map begins to open, and after a failure. */
  opening?: Promise<boolean>;
  /** True once the map is there. */
  isOpen = false;
  /**
   * Increases when the user wants to see another place, and when the page is left. The search for an earlier place ends
   * in silence then.
   */
  private turn = 0;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.turn++);
  }

  /**
   * Finds the phone's position, and asks the user to allow it and to switch it on. Gives undefined if the user doesn't,
   * or wants to see another place by now.
   */
  async locate(): Promise<Place | undefined> {
    const turn = ++this.turn;
    this.failed = false;
    void this.maps.prepare();
    const granted = (await this.position.allowed()) || (await this.requestPermission());
    if (turn !== this.turn) return undefined;
    if (!granted) return this.giveUp('Please allow KeluApp to use your location');
    const isFirst = !this.opening;
    const place = await this.loading(
      isFirst ? 'Map Loading..' : 'Loading..',
      () => this.position.current().catch(() => undefined),
      isFirst ? this.delay : undefined,
    );
    if (place) this.maps.showPhone(place);
    if (turn !== this.turn) return undefined;
    if (place) return place;
    return this.isInView && (await this.askForLocation()) ? this.locate() : this.giveUp();
  }

  /** Finds the place that the user has chosen in the place search. */
  async find(prediction: Prediction): Promise<Place | undefined> {
    const turn = ++this.turn;
    const place = await this.scrpt.loading('Loading..', () => this.maps.placeOf(prediction));
    if (turn !== this.turn) return undefined;
    return place ?? this.giveUp(tryLater);
  }

  /**
   * Gives true once the map is there, unless the user wants to see another place by then. `load` creates the map; it
   * runs again only after a failure.
   */
  async open(load: () => Promise<boolean>): Promise<boolean> {
    const { turn } = this;
    const opening = (this.opening ??= load());
    // Without a connection, the map appears when the phone is online again. Until then no loader covers the page, and
    // `app-no-map` says why the map is missing.
    this.failed = !this.connectivity.isOnline();
    this.isOpen = await (this.failed ? opening : this.loading('Map Loading..', () => opening, this.delay));
    this.failed = !this.isOpen;
    if (!this.isOpen) this.opening = undefined;
    return this.isOpen && turn === this.turn;
  }

  /** Covers the page with the loader if the call takes long, but only while the user sees the page itself. */
  loading<Result>(message: string, call: () => Promise<Result>, delay = 400): Promise<Result> {
    const mayCover = () => this.isInView && !shownMenu();
    return this.loader.during(message, call, { delay, mayCover });
  }

  /** False while another page or a window is in front, such as the place search. Nothing of the map must cover that. */
  private get isInView(): boolean {
    return this.router.url === this.url && !isCovered();
  }

  /** There is no place to show. If there is no map either, the page says so. */
  private giveUp(why?: string): undefined {
    if (why) this.scrpt.presentToast(why);
    this.failed = !this.opening;
  }

  private async requestPermission(): Promise<boolean> {
    // Shows the page behind the browser's question, in place of the splash picture.
    this.screen.hideSplash();
    // Some browsers inside other apps never answer. After a while, the page says what the user can do instead.
    const timer = setTimeout(() => this.giveUp(), 20_000);
    const granted = await this.position.requestPermission();
    clearTimeout(timer);
    return granted;
  }

  private async askForLocation(): Promise<boolean> {
    this.screen.hideSplash();
    const { role } = await this.alerts.show({
      header: 'GPS turned off',
      message: 'Allow KeluApp to turn on your GPS for accurate location service.',
      buttons: [{ text: 'TURN ON GPS', role: 'again' }],
    });
    return role === 'again';
  }
}

@Component({
  selector: 'app-no-map',
  template: `
    <div class="card note" role="status">
      The map could not be opened. Search for a place above, or check that your location and your internet
      connection are on, then tap the location button.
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
