import { Injectable, NgZone, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import type { Circle, Digit } from '../../api/common';
import type { FilterReply } from '../filter/filter.records';
import type { Place } from '../phone/position';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { GoogleMapsProvider } from '../services/google-maps.provider';
import { shownMenu, openWindows } from '../services/overlays';
import { ScriptProvider } from '../services/script.provider';
import { Toasts } from '../services/toasts';

/** The camera's distance for each radius in kilometres. */
const zooms: Record<string, number> = { 10: 12, 20: 11, 30: 10, 40: 9, 50: 8 };

/** How long markers may be drawn before the map gets a chance to move, in milliseconds. */
const slice = 8;

/** What all kinds of users share on the map tab: the place and the radius of a search, its markers, the e-mail gate. */
@Injectable()
export class MapRecords {
  private readonly maps = inject(GoogleMapsProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly toasts = inject(Toasts);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly zone = inject(NgZone);
  private readonly router = inject(Router);

  /** The place under the pin, once the phone is located. */
  centre?: Place;
  /** Whether the map stands. What is found before waits for it. */
  stands = false;
  private raise!: () => void;
  private readonly raised = new Promise<void>((resolve) => (this.raise = resolve));
  zoom = 12;
  srchkm: Digit = '10';
  /** 0 while the strip shows one row, 1 while it shows everything. */
  readonly iconswap = signal<0 | 1>(0);

  /** Starts a map that has failed to come. */
  startAgain?: () => void;

  /** Goes up with every search and everything else that empties the map: what was begun before is out of date. */
  turn = 0;
  private taps = 0;
  /** The words that were told last when nothing was found. */
  private none = '';
  private overtake = (): void => undefined;

  constructor() {
    // The open strip hides the card of the tapped marker.
    this.maps.tapped = () => this.iconswap.set(0);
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

  /** Says that nothing was found. It holds until the next search begins. */
  tellNone(words: string): void {
    this.none = words;
    void this.toasts.show(words, 10_000);
  }

  /** Takes away the markers and the card. The list behind them goes with them, since its turn is over. */
  clear(): void {
    this.nextTurn();
    this.maps.clearMarker();
    this.toasts.hide(this.none);
  }

  stand(): void {
    this.stands = true;
    this.raise();
  }

  /** The same as long as a finger moves the map. */
  hide(): void {
    this.nextTurn();
    this.maps.hideMarkers();
  }

  private nextTurn(): void {
    this.turn++;
    this.overtake();
  }

  /** Waits for a call, but no longer than for the turn to end: then nobody needs the answer. */
  withinTurn<Reply>(call: Promise<Reply>): Promise<Reply | undefined> {
    const end = new Promise<undefined>((resolve) => (this.overtake = () => resolve(undefined)));
    return Promise.race([call, end]);
  }

  /** Replies that come after the page has gone neither mark anything nor lead anywhere. */
  leave(): void {
    this.nextTurn();
    this.taps++;
  }

  /** Adds markers bit by bit, so that the map can be moved meanwhile; a later turn ends it. */
  async draw(count: number, mark: (index: number) => void): Promise<void> {
    const turn = this.turn;
    await this.raised;
    await this.zone.runOutsideAngular(async () => {
      for (let index = 0; index < count && turn === this.turn;) {
        const end = performance.now() + slice;
        while (index < count && performance.now() < end) mark(index++);
        await new Promise(requestAnimationFrame);
      }
    });
  }

  /** Whether a place lies too far from the last search for its results to do. */
  hasLeft({ lat, lng }: Place): boolean {
    const { centre } = this;
    const kilometres = centre ? 111 * Math.hypot(lat - centre.lat, lng - centre.lng) : 0;
    return kilometres > Number(this.srchkm) / 20;
  }

  moveTo(centre: Place): void {
    this.centre = centre;
    this.maps.moveanimated(centre.lat, centre.lng, this.zoom);
  }

  /** Takes the radius that the filter was left with. Without one the radius stays as it is. */
  takeRadius(kilometres: string): void {
    if (!zooms[kilometres]) return;
    this.srchkm = Number(kilometres);
    this.zoom = zooms[kilometres];
    if (this.centre) this.moveTo(this.centre);
  }

  /** Gives what the filter was closed with; nothing when the user left it by back. */
  async askFilter(inputs: object): Promise<FilterReply | undefined> {
    // The first look at the map needn't wait for all that the filter is made of.
    const { FilterPage } = await import('../filter/filter.page');
    return this.scrpt.presentModal<FilterReply>(FilterPage, inputs);
  }

  /**
   * Gives the reply that a tap waits for; nothing when it fails, which the user is told, or when the user has gone on to
   * something else: another search, another card or none, the filter, the menu, another page.
   */
  async answer<Reply>(call: Promise<Reply>): Promise<Reply | undefined> {
    this.taps++;
    const before = this.scene();
    const reply = await call.catch(() => undefined);
    const now = this.scene();
    if (!before.every((part, index) => part === now[index])) return undefined;
    if (!reply) this.tellFailure();
    return reply;
  }

  private scene(): unknown[] {
    return [this.taps, this.turn, this.maps.showpop, openWindows().length, !!shownMenu(), this.router.url];
  }

  /** Lets only users with a confirmed e-mail address go on. Each tap asks anew. */
  async gate(check: Promise<{ Mail?: unknown }>, refusal: string, goOn: () => void): Promise<void> {
    const reply = await this.answer(check);
    if (reply?.Mail) goOn();
    else if (reply) this.scrpt.presentToast(refusal);
  }
}
