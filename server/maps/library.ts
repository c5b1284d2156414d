import leaflet from 'leaflet/dist/leaflet.css';
import { event, LatLngBounds, Point, Size } from './basics';
import { Map } from './map';
import styles from './map.css';
import { Marker } from './marker';
import { AutocompleteService, AutocompleteSuggestion, Geocoder } from './services';

/**
 * Stands in for the Google Maps JavaScript API: the same names and behaviour, as far as the app uses them, with
 * a made-up city on the map and made-up addresses that fit it.
 *
 * A test delays or replaces single answers through one global, `keluMaps` (see Steering):
 *
 *     globalThis.keluMaps = {
 *       delay: (request) => (request.location ? 2000 : 0),
 *       geocode: (request) => (request.placeId ? 'ZERO_RESULTS' : undefined),
 *     };
 */
const places = { AutocompleteService, AutocompleteSuggestion };
const maps = { Map, Marker, LatLngBounds, Point, Size, event, Geocoder, places };

const sheet = document.createElement('style');
sheet.textContent = leaflet + styles;
document.head.append(sheet);

Object.assign(globalThis, { google: { maps } });
const { searchParams } = new URL((document.currentScript as HTMLScriptElement).src);
(globalThis as unknown as Record<string, () => void>)[searchParams.get('callback')!]();
