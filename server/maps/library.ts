import leaflet from 'leaflet/dist/leaflet.css';
import { LatLng, LatLngBounds, Point, Size } from './basics';
import { Circle } from './circle';
import { event } from './event';
import { Map } from './map';
import styles from './map.css';
import { Marker } from './marker';
import { AutocompleteService, Geocoder } from './services';

/**
 * Stands in for the Google Maps JavaScript API: the same names and behaviour, as far as the app uses them, with
 * a made-up city on the map and made-up addresses that fit it.
 *
 * A test delays or replaces single answers through one global, `keluMaps` (see Steering):
 *
 *     globalThis.keluMaps = {
 *       delay: (request) => (request.location ? 2000 : 0),
 *       geocode: (request) => (request.address ? 'ZERO_RESULTS' : undefined),
 *     };
 */
const members = {
  Map,
  Marker,
  Circle,
  LatLng,
  LatLngBounds,
  Point,
  Size,
  event,
  Geocoder,
  GeocoderStatus: named(
    'OK',
    'ZERO_RESULTS',
    'INVALID_REQUEST',
    'REQUEST_DENIED',
    'OVER_QUERY_LIMIT',
    'ERROR',
  ),
  MapTypeId: { ROADMAP: 'roadmap', SATELLITE: 'satellite', HYBRID: 'hybrid', TERRAIN: 'terrain' },
  ControlPosition: {
    TOP_LEFT: 1,
    TOP_CENTER: 2,
    TOP_RIGHT: 3,
    LEFT_CENTER: 4,
    LEFT_TOP: 5,
    LEFT_BOTTOM: 6,
    RIGHT_TOP: 7,
    RIGHT_CENTER: 8,
    RIGHT_BOTTOM: 9,
    BOTTOM_LEFT: 10,
    BOTTOM_CENTER: 11,
    BOTTOM_RIGHT: 12,
  },
};
const places = {
  AutocompleteService,
  PlacesServiceStatus: named('OK', 'ZERO_RESULTS', 'INVALID_REQUEST', 'REQUEST_DENIED', 'OVER_QUERY_LIMIT'),
};

function named<Name extends string>(...names: Name[]): { [Key in Name]: Key } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };
}

const sheet = document.createElement('style');
sheet.textContent = leaflet + styles;
document.head.append(sheet);

const importLibrary = async (name: string) => (name === 'places' ? places : members);
Object.assign(globalThis, { google: { maps: { ...members, places, importLibrary } } });

const page = globalThis as unknown as Record<string, (() => void) | undefined>;
const query = new URL((document.currentScript as HTMLScriptElement).src).searchParams;
if (query.get('key')) {
  page[query.get('callback') ?? '']?.();
} else {
  console.error('Google Maps JavaScript API error: MissingKeyMapError');
  page['gm_authFailure']?.();
}
