import { Injectable, NgZone, inject } from '@angular/core';
import type { AddressParts, Digit } from '../../api/common';
import type { Place } from '../phone/position';
import { hasPosition } from '../rules/address';
import { same } from '../rules/codes';
import { isCareer, kindName } from '../rules/post-kinds';
import { joined } from '../rules/texts';
import { settings } from '../settings';
import { Clock } from './clock';
import { ScriptProvider } from './script.provider';

/** What the card over the map shows of the tapped marker; each kind of result fills fields of its own. */
export interface Card {
  /** True if the marker is in the lower half of the map. The card then shows above it. */
  low?: boolean;
  shopsts?: string;
  /** The colour of `shopsts`. */
  colour?: string;
  imgshp?: string;
  /** Absent while nobody has rated. */
  rating?: Digit;
  shopname?: string;
  srvcname?: string;
  crpname?: string;
  namefeild?: string;
  ctg?: string;
  intrvwdt?: string;
  stdclgm?: string;
  stdcount?: Digit;
  vntname?: string;
  vntdt?: string;
  bldgrup?: string;
  elbldgrup?: string;
  blddt?: string;
}

interface Result {
  marker: google.maps.Marker;
  /** The index of the caller's row. */
  index: number;
  card: Card;
}

interface Moment {
  date: string;
  start: string;
  end: string;
}

/** A place that the search suggests for a typed text, with the two lines that show it. */
export interface Prediction {
  place_id: string;
  structured_formatting: Pick<google.maps.places.StructuredFormatting, 'main_text' | 'secondary_text'>;
}

const blueDot = 'assets/icon/blue-dot.png';
const markerSize = 32;
const redDot = 'assets/icon/red-dot.png';
const ownDot =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20">' +
      '<circle cx="10" cy="10" r="8" fill="#2193A2" stroke="#fff" stroke-width="3"/></svg>',
  );

/** The maps of the map tab and of the pin page, the markers with their card, the geocoder and the place search. */
@Injectable({ providedIn: 'root' })
export class GoogleMapsProvider {
  private readonly zone = inject(NgZone);
  private readonly clock = inject(Clock);
  private readonly scrpt = inject(ScriptProvider);

  goomap?: google.maps.Map;
  ping_goomap?: google.maps.Map;

  /** The index of the caller's row for the marker that was tapped last. */
  mapindex?: number;
  /** The card of the tapped marker, while it shows. */
  showpop?: Card;
  /** What the page does when a marker is tapped. */
  tapped: () => void = () => undefined;

  private results: Result[] = [];
  private selected?: Result;
  /** Where the phone was last found. */
  private phone?: Place;
  private readonly dots = new WeakMap<google.maps.Map, google.maps.Marker>();
  private library?: Promise<void>;
  /**
   * True if the map library has failed, and can't be loaded again, because it requests each of its files only once.
   * Only a restart of the app helps.
   */
  broken = false;
  /**
   * Settles if a file of the library can't be loaded. Its searches are sent as scripts, too, but don't count, nor do the
   * files of the push library.
   */
  private readonly fileLost = new Promise<void>((resolve) =>
    document.addEventListener(
      'error',
      ({ target }) => {
        if (target instanceof HTMLScriptElement && /^\/maps.+\.js$/.test(new URL(target.src).pathname))
          resolve();
      },
      true,
    ),
  );
  private autocompleteService?: google.maps.places.AutocompleteService;

  /** Loads the library, for instance while the phone is still being located. Settles also if that fails. */
  prepare(): Promise<void> {
    return this.load().catch(() => undefined);
  }

  async mapload(element: HTMLElement, centre: Place, zoom: number): Promise<boolean> {
    const map = await this.open(element, centre, zoom);
    if (map) this.goomap = map;
    return !!map;
  }

  async ping_mapload(element: HTMLElement, centre: Place): Promise<boolean> {
    const map = await this.open(element, centre, 17);
    if (map) this.ping_goomap = map;
    return !!map;
  }

  moveanimated(lat: number, lng: number, zoom: number): void {
    move(this.goomap, lat, lng, zoom);
  }

  ping_moveanimated(lat: number, lng: number, zoom: number): void {
    move(this.ping_goomap, lat, lng, zoom);
  }

  /** Puts the dot for the phone where it has been found. */
  showPhone(place: Place): void {
    this.phone = place;
    for (const map of [this.goomap, this.ping_goomap]) if (map) this.dots.get(map)?.setPosition(place);
  }

  /**
   * Runs the handler whenever the map has come to rest after the user has moved or zoomed it, with the place at its
   * centre. `hasZoomed` is true if the map has been zoomed since the last drag began. The library reports a zoom with
   * two fingers as a drag.
   */
  onRest(map: google.maps.Map, handler: (centre: Place, hasZoomed: boolean) => void): void {
    this.zone.runOutsideAngular(() => {
      let zoom = map.getZoom();
      // Increases when the map is moved again, which ends the wait.
      let turn = 0;
      const wait = async () => {
        const mine = ++turn;
        const centre = await this.rest(map);
        if (mine === turn) this.zone.run(() => handler(centre, map.getZoom() !== zoom));
      };
      map.addListener('dragstart', () => {
        turn++;
        zoom = map.getZoom();
      });
      map.addListener('dragend', wait);
      map.addListener('zoom_changed', wait);
    });
  }

  /** The place at the map's centre, once the map has come to rest. */
  async rest(map: google.maps.Map): Promise<Place> {
    let before: Place;
    let centre = centreOf(map);
    do {
      before = centre;
      await new Promise((resolve) => setTimeout(resolve, 150));
      centre = centreOf(map);
    } while (centre.lat !== before.lat || centre.lng !== before.lng);
    return centre;
  }

  addMarker(
    index: number,
    mapid: Digit,
    lat: number,
    lng: number,
    shopname: string,
    rating: Digit | null | undefined,
    active: Digit | null | undefined,
  ): void {
    const imgshp = `${this.scrpt.mer_pro_pic}${mapid}/menucard.png`;
    this.add(index, lat, lng, shopname, { ...standing(rating, active), imgshp, shopname });
  }

  srvcview(
    index: number,
    srvcid: Digit,
    lat: number,
    lng: number,
    srvcname: string,
    rating: Digit | null | undefined,
    active: Digit | null | undefined,
  ): void {
    const imgshp = `${this.scrpt.srvc_pro_pic}${srvcid}/menucard.png`;
    this.add(index, lat, lng, srvcname, { ...standing(rating, active), imgshp, srvcname });
  }

  itvwdate(index: number, lat: number, lng: number, crpname: string, category: string, moment: Moment): void {
    const ctg = kindName(category) ?? category;
    const namefeild = isCareer(category) ? 'Corporate Name:' : 'College Name:';
    this.add(index, lat, lng, crpname, { crpname, namefeild, ctg, intrvwdt: this.line(moment) });
  }

  plcaddMarker(index: number, lat: number, lng: number, crpname: string): void {
    this.add(index, lat, lng, crpname, { crpname });
  }

  evntstd(index: number, lat: number, lng: number, stdclgm: string, stdcount: Digit): void {
    this.add(index, lat, lng, stdclgm, { stdclgm, stdcount });
  }

  vntview(index: number, lat: number, lng: number, vntname: string, ctg: string, moment: Moment): void {
    this.add(index, lat, lng, vntname, { vntname, ctg, vntdt: this.line(moment) });
  }

  bldview(index: number, lat: number, lng: number, elbldgrup: string, bldgrup: string, moment: Moment): void {
    this.add(index, lat, lng, bldgrup, { bldgrup, elbldgrup, blddt: this.line(moment) });
  }

  clearMarker(): void {
    for (const { marker } of this.results) marker.setMap(null);
    this.results = [];
    this.selected = undefined;
    this.showpop = undefined;
  }

  /** Taps the marker at this point of the screen, if another element above the map has got the tap. */
  tapUnder({ clientX, clientY }: MouseEvent): void {
    const map = this.goomap;
    const bounds = map?.getBounds()?.toJSON();
    if (!map || !bounds) return;
    const { north, south, east, west } = bounds;
    const { left, top, width, height } = map.getDiv().getBoundingClientRect();
    const under = this.results.filter(({ marker }) => {
      const { lat, lng } = positionOf(marker);
      const x = left + (width * (lng - west)) / (east - west);
      const y = top + (height * (north - lat)) / (north - south);
      return Math.abs(clientX - x) <= markerSize / 2 && clientY <= y && clientY >= y - markerSize;
    });
    const tapped = under.find((result) => result === this.selected) ?? under[0];
    if (tapped) google.maps.event.trigger(tapped.marker, 'click');
  }

  /** The places that fit a typed text, those near a place first. Fails if the search doesn't answer. */
  async searchPlace(input: string, near?: Place): Promise<Prediction[]> {
    await this.load();
    const bounds = near && new google.maps.LatLngBounds(near);
    const request = { input, bounds, types: ['geocode'] };
    this.autocompleteService ??= new google.maps.places.AutocompleteService();
    const service = this.autocompleteService;
    return new Promise((resolve, reject) =>
      service.getQueryPredictions(request, (places, status) => {
        // The library's type lacks the two lines of text.
        const found = places as google.maps.places.AutocompletePrediction[] | null;
        if (found) resolve(found.filter((place) => place.place_id));
        else if (status === 'ZERO_RESULTS') resolve([]);
        // Keys made since October 2026 can't use this search, but its successor.
        else if (status === 'REQUEST_DENIED') resolve(suggestions({ input, locationBias: near }));
        else reject(new Error(status));
      }),
    );
  }

  /**
   * The address of a place, as a line and in parts; undefined if the geocoder knows none. Without a `language`, the
   * address is in the user's own.
   */
  async addressOf(
    location: Place,
    language?: string,
  ): Promise<{ line: string; parts: AddressParts } | undefined> {
    const result = await this.geocode({ location, language });
    return result && { line: result.formatted_address, parts: addressParts(result.address_components) };
  }

  async placeOf({ place_id: placeId }: Prediction): Promise<Place | undefined> {
    const result = await this.geocode({ placeId });
    return result?.geometry.location.toJSON();
  }

  private async geocode(
    request: google.maps.GeocoderRequest,
  ): Promise<google.maps.GeocoderResult | undefined> {
    try {
      await this.load();
      const { results } = await new google.maps.Geocoder().geocode(request);
      // The first result may be a plus code, which has no street and no pin code.
      return results.find(({ types }) => !types.includes('plus_code')) ?? results[0];
    } catch {
      return undefined;
    }
  }

  private async open(
    element: HTMLElement,
    center: Place,
    zoom: number,
  ): Promise<google.maps.Map | undefined> {
    try {
      await this.load();
      return await this.inTime(this.draw(element, center, zoom));
    } catch {
      this.broken = !!this.library;
      return undefined;
    }
  }

  private draw(element: HTMLElement, center: Place, zoom: number): Promise<google.maps.Map> {
    // Outside Angular's zone, so that a moving map doesn't redraw the pages at every step.
    return this.zone.runOutsideAngular(() => {
      const map = new google.maps.Map(element, {
        center,
        zoom,
        disableDefaultUI: true,
        clickableIcons: false,
        gestureHandling: 'greedy',
      });
      const icon = { url: ownDot, anchor: new google.maps.Point(10, 10) };
      const dot = new google.maps.Marker({
        map,
        position: this.phone,
        icon,
        title: 'Your position',
        clickable: false,
        zIndex: -1,
      });
      this.dots.set(map, dot);
      return new Promise((resolve) =>
        google.maps.event.addListenerOnce(map, 'idle', () => this.zone.run(() => resolve(map))),
      );
    });
  }

  private add(index: number, lat: number, lng: number, title: string, card: Card): void {
    if (!hasPosition(lat, lng)) return;
    this.zone.runOutsideAngular(() => {
      const marker = new google.maps.Marker({
        map: this.goomap,
        // The library accepts only numbers, but the server may send texts.
        position: { lat: Number(lat), lng: Number(lng) },
        title,
        icon: dot(blueDot),
        // Otherwise the library draws all markers as one picture, where keyboards and screen readers find nothing.
        optimized: false,
      });
      const result = { marker, index, card };
      marker.addListener('click', () =>
        this.zone.run(() => this.select(result === this.selected ? this.next(result) : result)),
      );
      this.results.push(result);
    });
  }

  /**
   * Gives the next marker at the same position, because several may be there, such as blood requests for one hospital.
   * If there is only one, gives the same.
   */
  private next(result: Result): Result {
    const { lat, lng } = positionOf(result.marker);
    const spot = this.results.filter(({ marker }) => {
      const place = positionOf(marker);
      return place.lat === lat && place.lng === lng;
    });
    return spot[(spot.indexOf(result) + 1) % spot.length];
  }

  private select(result: Result): void {
    const { marker, index, card } = result;
    this.mapindex = index;
    this.showpop = { ...card, low: positionOf(marker).lat < centreOf(this.goomap!).lat };
    this.selected?.marker.setIcon(dot(blueDot));
    this.selected?.marker.setZIndex(null);
    marker.setIcon(dot(redDot));
    marker.setZIndex(google.maps.Marker.MAX_ZINDEX + 1);
    this.selected = result;
    this.tapped();
  }

  private line({ date, start, end }: Moment): string {
    return joined([this.scrpt.formatDate(date), joined([start, end], ' - ')], ' @ ');
  }

  /** Loads the library once, and again only if that has failed. */
  private load(): Promise<void> {
    return (this.library ??= this.clock.updated().then(() =>
      this.inTime(
        new Promise<void>((resolve, reject) => {
          const script = document.createElement('script');
          script.id = 'googleMap';
          const query = new URLSearchParams({
            key: this.clock.map_api_key,
            callback: 'mapInit',
            libraries: 'places',
          });
          script.src = `${settings.mapLibrary}?${query}`;
          script.onerror = () => {
            script.remove();
            this.library = undefined;
            reject(new Error('The map library could not be loaded'));
          };
          Object.assign(globalThis, { mapInit: () => this.zone.run(resolve) });
          document.head.append(script);
        }),
      ),
    ));
  }

  /**
   * Waits for the library, but at most 90 seconds, or ten more if one of its files has failed, which may be needed. The
   * last ten seconds begin only when the page is in sight, because browsers draw no map on a hidden one.
   */
  private inTime<Result>(awaited: Promise<Result>): Promise<Result> {
    const late = Promise.race([this.fileLost, wait(80_000)])
      .then(untilVisible)
      .then(() => wait(10_000))
      .then(() => {
        throw new Error('The map library has not come');
      });
    return Promise.race([awaited, late]);
  }
}

export function centreOf(map: google.maps.Map): Place {
  return map.getCenter()!.toJSON();
}

async function suggestions(request: google.maps.places.AutocompleteRequest): Promise<Prediction[]> {
  const found = await google.maps.places.AutocompleteSuggestion.fetchAutocompleteSuggestions(request);
  return found.suggestions.flatMap(({ placePrediction: place }) =>
    place
      ? {
          place_id: place.placeId,
          structured_formatting: {
            main_text: place.mainText?.text ?? place.text.text,
            secondary_text: place.secondaryText?.text ?? '',
          },
        }
      : [],
  );
}

function positionOf(marker: google.maps.Marker): Place {
  return marker.getPosition()!.toJSON();
}

function wait(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}

async function untilVisible(): Promise<void> {
  while (document.visibilityState === 'hidden') {
    await new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true }));
  }
}

function move(map: google.maps.Map | undefined, lat: number, lng: number, zoom: number): void {
  map?.setZoom(zoom);
  map?.panTo({ lat, lng });
}

function dot(url: string): google.maps.Icon {
  return { url, scaledSize: new google.maps.Size(markerSize, markerSize) };
}

function standing(rating: Digit | null | undefined, active: Digit | null | undefined): Card {
  const [shopsts, colour] = same(active, 1) ? ['Open', '#309E2C'] : ['Closed', '#FF0000'];
  return { shopsts, colour, rating: rating || undefined };
}

function addressParts(components: google.maps.GeocoderAddressComponent[]): AddressParts {
  const part = (...types: string[]) =>
    types
      .map((type) => components.find((component) => component.types.includes(type))?.long_name)
      .find(Boolean);
  return {
    sbthrghfr: part('subpremise', 'premise', 'street_number'),
    thrghfr: part('route'),
    sbLclty: part('sublocality_level_1', 'sublocality', 'neighborhood'),
    lclty: part('locality'),
    sbAdmnstrtvr: part('administrative_area_level_3', 'administrative_area_level_2'),
    admnstrtvr: part('administrative_area_level_1'),
    pstlCd: part('postal_code'),
    ctryNm: part('country'),
  };
}
