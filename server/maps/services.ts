import { LatLng, type LatLngBounds } from './basics';
import type { Place } from './cities';
import { addressAt, type Found, placeWithId, predictions } from './places';

/** What a test may set as `globalThis.keluMaps`. It is read at every request. */
export interface Steering {
  /** Answers instead of the geocoder: results, or the status of a failure. Undefined leaves the request to it. */
  geocode?: (
    request: google.maps.GeocoderRequest,
  ) => google.maps.GeocoderResult[] | google.maps.GeocoderStatusString | undefined;
  /**
   * The address of a file that the library loads for each map, without a retry. The map opens only once the file is
   * there.
   */
  file?: string;
  /** Milliseconds until an answer comes, 100 if not set. */
  delay?: number | ((request: object) => number);
}

export const steering = globalThis as { keluMaps?: Steering };

async function travel(request: object): Promise<void> {
  const { delay = 100 } = steering.keluMaps ?? {};
  await new Promise((resolve) => setTimeout(resolve, typeof delay === 'function' ? delay(request) : delay));
}

export class Geocoder {
  async geocode(request: google.maps.GeocoderRequest): Promise<{ results: object[] }> {
    const steered = steering.keluMaps?.geocode?.(request);
    await travel(request);
    const results = steered ?? look(request);
    if (typeof results !== 'string' && results.length) return { results };
    throw new Error(`GEOCODER_GEOCODE: ${typeof results === 'string' ? results : 'ZERO_RESULTS'}`);
  }
}

function look({ location, placeId }: google.maps.GeocoderRequest): object[] {
  const found = location
    ? addressAt(new LatLng(location as google.maps.LatLngLiteral).toJSON())
    : placeWithId(placeId!);
  return found ? [result(found)] : [];
}

function result({ place, ...found }: Found): object {
  return { ...found, geometry: { location: new LatLng(place) } };
}

export class AutocompleteService {
  async getQueryPredictions(
    request: { input: string; bounds?: LatLngBounds },
    callback: (found: ReturnType<typeof predictions> | null, status: string) => void,
  ): Promise<void> {
    await travel(request);
    const { south: lat, west: lng } = request.bounds?.toJSON() ?? {};
    const near = lat === undefined || lng === undefined ? undefined : { lat, lng };
    const found = predictions(request.input, near);
    callback(found.length ? found : null, found.length ? 'OK' : 'ZERO_RESULTS');
  }
}

/** The successor of `AutocompleteService`, for newer keys. */
export const AutocompleteSuggestion = {
  async fetchAutocompleteSuggestions(request: google.maps.places.AutocompleteRequest): Promise<object> {
    await travel(request);
    const found = predictions(request.input, request.locationBias as Place | undefined);
    const suggestions = found.map(({ place_id: placeId, description, structured_formatting: lines }) => ({
      placePrediction: {
        placeId,
        text: { text: description },
        mainText: { text: lines.main_text },
        secondaryText: { text: lines.secondary_text },
      },
    }));
    return { suggestions };
  },
};
