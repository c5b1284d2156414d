import type { Place } from './cities';

/** A place in either of the forms that the library takes. */
export type Where = google.maps.LatLng | google.maps.LatLngLiteral;
type Box = google.maps.LatLngBounds | google.maps.LatLngBoundsLiteral;

export function plain(spot: Where): Place {
  const place = typeof spot.lat === 'function' ? (spot as google.maps.LatLng).toJSON() : (spot as Place);
  if (!Number.isFinite(place.lat) || !Number.isFinite(place.lng)) throw new TypeError('not a number');
  return place;
}

export class LatLng implements google.maps.LatLng {
  private readonly place: Place;

  constructor(spot: Where | number, lng?: number | boolean | null) {
    this.place = typeof spot === 'number' ? { lat: spot, lng: Number(lng) } : plain(spot);
  }

  lat(): number {
    return this.place.lat;
  }

  lng(): number {
    return this.place.lng;
  }

  equals(other: Where | null | undefined): boolean {
    return !!other && this.toUrlValue(9) === new LatLng(other).toUrlValue(9);
  }

  toJSON(): Place {
    return { ...this.place };
  }

  toString(): string {
    return `(${this.place.lat}, ${this.place.lng})`;
  }

  toUrlValue(precision = 6): string {
    return [this.place.lat, this.place.lng].map((value) => Number(value.toFixed(precision))).join(',');
  }
}

export class LatLngBounds implements Omit<
  google.maps.LatLngBounds,
  'equals' | 'extend' | 'intersects' | 'toSpan' | 'toUrlValue' | 'union'
> {
  private box = { south: Infinity, west: Infinity, north: -Infinity, east: -Infinity };

  constructor(from?: Where | Box | null, to?: Where | null) {
    if (from) {
      if ('lat' in from) this.extend(from);
      else this.union(from);
    }
    if (to) this.extend(to);
  }

  extend(spot: Where): this {
    const { lat, lng } = plain(spot);
    return this.union({ south: lat, west: lng, north: lat, east: lng });
  }

  union(other: Box): this {
    const { south, west, north, east } = 'toJSON' in other ? other.toJSON() : other;
    this.box = {
      south: Math.min(this.box.south, south),
      west: Math.min(this.box.west, west),
      north: Math.max(this.box.north, north),
      east: Math.max(this.box.east, east),
    };
    return this;
  }

  contains(spot: Where): boolean {
    const { lat, lng } = plain(spot);
    const { south, west, north, east } = this.box;
    return lat >= south && lat <= north && lng >= west && lng <= east;
  }

  isEmpty(): boolean {
    return this.box.south > this.box.north;
  }

  getCenter(): LatLng {
    const { south, west, north, east } = this.box;
    return new LatLng((south + north) / 2, (west + east) / 2);
  }

  getNorthEast(): LatLng {
    return new LatLng(this.box.north, this.box.east);
  }

  getSouthWest(): LatLng {
    return new LatLng(this.box.south, this.box.west);
  }

  toJSON(): google.maps.LatLngBoundsLiteral {
    return { ...this.box };
  }

  toString(): string {
    return `(${this.getSouthWest()}, ${this.getNorthEast()})`;
  }
}

export class Point implements google.maps.Point {
  constructor(
    public x: number,
    public y: number,
  ) {}

  equals(other: google.maps.Point | null): boolean {
    return this.x === other?.x && this.y === other.y;
  }

  toString(): string {
    return `(${this.x}, ${this.y})`;
  }
}

export class Size implements google.maps.Size {
  constructor(
    public width: number,
    public height: number,
  ) {}

  equals(other: google.maps.Size | null): boolean {
    return this.width === other?.width && this.height === other.height;
  }

  toString(): string {
    return `(${this.width}, ${this.height})`;
  }
}
