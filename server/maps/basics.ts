/*
 * Builds on Leaflet the places, bounds, sizes and events that the app expects from google.maps.
 */
import L from 'leaflet';
import type { Place } from './cities';

/** A place as the library gives it. */
export class LatLng {
  /**
   * Infinity and NaN are refused as well, so toJSON gives finite numbers.
   */
  constructor(private readonly place: Place) {
    // Numbers in texts are refused.
    if (!Number.isFinite(place.lat) || !Number.isFinite(place.lng)) throw new TypeError('not a number');
  }

  toJSON(): Place {
    // A fresh object with these two numbers alone, whatever else the given place carries.
    return { lat: this.place.lat, lng: this.place.lng };
  }
}

export class LatLngBounds {
  /**
   * Without a second corner the bounds shrink to a single point.
   */
  constructor(
    private readonly southWest: Place,
    private readonly northEast = southWest,
  ) {}

  toJSON(): google.maps.LatLngBoundsLiteral {
    const { southWest, northEast } = this;
    return { south: southWest.lat, west: southWest.lng, north: northEast.lat, east: northEast.lng };
  }
}

export class Point {
  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}

export class Size {
  constructor(
    readonly width: number,
    readonly height: number,
  ) {}
}

/** An object with events for the app. */
export class Listened extends L.Evented {
  addListener(name: string, handler: () => void): void {
    this.on(name, handler);
  }
}

export const event = {
  // Leaflet drops a once handler after its first call.
  addListenerOnce: (target: Listened, name: string, handler: () => void) => target.once(name, handler),
  trigger: (target: Listened, name: string) => target.fire(name),
};
