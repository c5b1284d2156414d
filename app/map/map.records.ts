import { DestroyRef, Injectable, NgZone, inject, signal } from '@angular/core';
import type { Circle, Digit } from '../../api/common';
import type { FilterReply } from '../filter/filter.records';
import type { Place } from '../phone/position';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { GoogleMapsProvider } from '../services/google-maps.provider';
import { Loader, tooLate } from '../services/loader';
import { pauseTaps } from '../services/overlays';
import { ScriptProvider } from '../services/script.provider';
import { Toasts } from '../services/toasts';
import { MapStart } from '../shared/places/map-start';

/** The zoom of the map for each radius in kilometres. */
const zooms: Record<string, number> = { 10: 12, 20: 11, 30: 10, 40: 9, 50: 8 };

/** How long markers are rendered without a break, in milliseconds. The map can move only in the breaks. */
const slice = 8;

/**
 * What all kinds of users share on the map tab: the place and radius of a search, its markers, and the e-mail check.
 */
@Injectable()
export class MapRecords {
  private readonly maps = inject(GoogleMapsProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly toasts = inject(Toasts);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly zone = inject(NgZone);
  private readonly loader = inject(Loader);
  private readonly mapStart = inject(MapStart);

  /** The place under the pin, once the phone is located or the user has searched for a place. */
  centre?: Place;
  zoom = 12;
  srchkm: Digit = '10';
  /** 0 while the strip shows one row, 1 while it shows everything. */
  readonly iconswap = signal<0 | 1>(0);

  /** Opens the map again after it has failed. */
  startAgain?: () => void;

  /**
   * Increases with each search, and whenever the markers are removed. A reply to an earlier search is out of date then.
   */
  turn = 0;
  /** The text of the latest toast that says that nothing was found. */
  private none = '';
  private overtake = (): void => undefined;

  constructor() {
    // Collapses the strip, which would hide the card of the marker.
    this.maps.tapped = () => this.iconswap.set(0);
    // A search that is pending then must not add markers, or show a toast on the next page.
    inject(DestroyRef).onDestroy(() => this.nextTurn());
  }

  get circle(): Circle {
    return { latt: this.centre!.lat, lngg: this.centre!.lng, srchkms: this.srchkm };
  }

  online(): boolean {
    return this.networkonline.requireOnline();
  }

  tellFailure(): void {
    if (this.online()) this.scrpt.presentToast('Something Went Wrong!!! Please Try Again!!!');
  }

  /** Shows a toast that says that nothing was found. It disappears when the next search begins. */
  tellNone(words: string): void {
    this.none = words;
    void this.toasts.show(words, 10_000);
  }

  /** Removes the markers and the card. The rows behind them are out of date then, because `turn` has changed. */
  clear(): void {
    this.nextTurn();
    this.maps.clearMarker();
    this.toasts.hide(this.none);
  }

  private nextTurn(): void {
    this.turn++;
    this.overtake();
  }

  /** Waits for a reply, but only until `turn` changes, because nobody needs it after that. */
  withinTurn<Reply>(call: Promise<Reply>): Promise<Reply | undefined> {
    const end = new Promise<undefined>((resolve) => (this.overtake = () => resolve(undefined)));
    return Promise.race([call, end]);
  }

  /**
   * Adds the markers once the map is there, in several steps, so that the map can move between them. Stops when `turn`
   * changes.
   */
  async draw(count: number, mark: (index: number) => void): Promise<void> {
    const turn = this.turn;
    if (!(await this.mapStart.opening)) return;
    await this.zone.runOutsideAngular(async () => {
      for (let index = 0; index < count && turn === this.turn;) {
        const end = performance.now() + slice;
        while (index < count && performance.now() < end) mark(index++);
        await new Promise(requestAnimationFrame);
      }
    });
  }

  /**
   * True if the map has moved so far from the place of the last search that a new one is needed: after a drag, by more
   * than a few pixels at any zoom. Fingers that zoom in on a marker move the map as well, but what it shows then has
   * been searched already.
   */
  hasLeft({ lat, lng }: Place, hasZoomed: boolean): boolean {
    const { centre } = this;
    const kilometres = centre ? 111 * Math.hypot(lat - centre.lat, lng - centre.lng) : 0;
    const enlarged = 2 ** (this.maps.goomap!.getZoom()! - this.zoom);
    return kilometres > Number(this.srchkm) / (hasZoomed ? 2 : 20 * enlarged);
  }

  moveTo(centre: Place): void {
    this.centre = centre;
    this.maps.moveanimated(centre.lat, centre.lng, this.zoom);
  }

  /** Takes the radius from the filter, and zooms the map to it. Without a radius, nothing changes. */
  takeRadius(kilometres: string): void {
    if (!zooms[kilometres]) return;
    this.srchkm = Number(kilometres);
    this.zoom = zooms[kilometres];
    if (this.centre) this.moveTo(this.centre);
  }

  /** Gives what the filter was closed with; nothing when the user left it by back. */
  async askFilter(inputs: object): Promise<FilterReply | undefined> {
    // The filter's code is loaded only when it is needed, so that the map opens sooner.
    const { FilterPage } = await import('../filter/filter.page');
    return this.scrpt.presentModal<FilterReply>(FilterPage, inputs);
  }

  /**
   * Gives the reply that a tap needs. Meanwhile nothing else can be tapped. Gives nothing if the request fails, which
   * the user is told, or if he cancels it by "back".
   */
  answer<Reply>(ask: () => Promise<Reply>): Promise<Reply | undefined> {
    // The loader covers the page only after a moment.
    pauseTaps();
    return this.scrpt.lookUp(() => {
      const signal = this.loader.signal!;
      return ask().catch(() => {
        if (!signal.aborted || signal.reason === tooLate) this.tellFailure();
        return undefined;
      });
    });
  }

  /** Lets only users with a confirmed e-mail address go on. Each tap asks anew. */
  async gate(check: () => Promise<{ Mail?: unknown }>, refusal: string, goOn: () => unknown): Promise<void> {
    const reply = await this.answer(check);
    if (reply?.Mail) goOn();
    else if (reply) this.scrpt.presentToast(refusal);
  }
}
