import { LatLng, LatLngBounds, plain } from './basics';
import type { Place } from './cities';
import { addressAt, type Found, placeNamed, placeWithId, predictions } from './places';

/** What a test may set as `globalThis.keluMaps`. It is read at every request. */
export interface Steering {
  /** Answers instead of the geocoder: results, or the status of a failure. Undefined leaves the request to it. */
  geocode?: (
    request: google.maps.GeocoderRequest,
  ) => google.maps.GeocoderResult[] | google.maps.GeocoderStatusString | undefined;
  /** Answers instead of the place search. An empty list means that it finds nothing. */
  predictions?: (
    request: google.maps.places.QueryAutocompletionRequest,
  ) => google.maps.places.AutocompletePrediction[] | undefined;
  /** Milliseconds until an answer comes, 100 if not set. */
  delay?: number | ((request: object) => number);
}

const steering = globalThis as { keluMaps?: Steering };

async function travel(request: object): Promise<void> {
  const { delay = 100 } = steering.keluMaps ?? {};
  await new Promise((resolve) => setTimeout(resolve, typeof delay === 'function' ? delay(request) : delay));
}

export class Geocoder implements google.maps.Geocoder {
  geocode(
    request: google.maps.GeocoderRequest,
    callback?: Parameters<google.maps.Geocoder['geocode']>[1],
  ): Promise<google.maps.GeocoderResponse> {
    const answer = this.answer(request);
    if (callback) {
      answer.then(
        ({ results }) => callback(results, 'OK'),
        ({ code }) => callback(code === 'ZERO_RESULTS' ? [] : null, code),
      );
    }
    return answer;
  }

  private async answer(request: google.maps.GeocoderRequest): Promise<google.maps.GeocoderResponse> {
    const steered = steering.keluMaps?.geocode?.(request);
    await travel(request);
    const results = steered ?? look(request);
    if (typeof results !== 'string' && results.length) return { results };
    const code = typeof results === 'string' ? results : 'ZERO_RESULTS';
    throw Object.assign(new Error(`GEOCODER_GEOCODE: ${code}`), { name: 'MapsRequestError', code });
  }
}

function look({
  location,
  address,
  placeId,
  bounds,
}: google.maps.GeocoderRequest): google.maps.GeocoderResult[] | 'INVALID_REQUEST' {
  if (!location && !address && !placeId) return 'INVALID_REQUEST';
  const found = location
    ? addressAt(plain(location))
    : placeId
      ? placeWithId(placeId)
      : placeNamed(address!, bounds ? middle(bounds) : undefined);
  return found ? [result(found)] : [];
}

function result({ place, ...found }: Found): google.maps.GeocoderResult {
  const exact = found.types.includes('street_address');
  const reach = exact ? 0.0013 : found.types.includes('locality') ? 0.1 : 0.01;
  return {
    ...found,
    geometry: {
      location: new LatLng(place),
      location_type: exact ? 'ROOFTOP' : 'APPROXIMATE',
      viewport: new LatLngBounds(
        { lat: place.lat - reach, lng: place.lng - reach },
        { lat: place.lat + reach, lng: place.lng + reach },
      ) as unknown as google.maps.LatLngBounds,
    },
  };
}

function middle(bounds: google.maps.LatLngBounds | google.maps.LatLngBoundsLiteral): Place {
  return new LatLngBounds(bounds).getCenter().toJSON();
}

type Predictions = google.maps.places.AutocompletePrediction[];

export class AutocompleteService implements google.maps.places.AutocompleteService {
  getQueryPredictions(
    request: google.maps.places.QueryAutocompletionRequest,
    callback: (predictions: Predictions | null, status: google.maps.places.PlacesServiceStatusString) => void,
  ): void {
    this.getPlacePredictions(request, callback);
  }

  async getPlacePredictions(
    request: google.maps.places.AutocompletionRequest,
    callback?: (
      predictions: Predictions | null,
      status: google.maps.places.PlacesServiceStatusString,
    ) => void,
  ): Promise<google.maps.places.AutocompleteResponse> {
    const steered = steering.keluMaps?.predictions?.(request);
    await travel(request);
    const { input, bounds, location } = request;
    const near = bounds ? middle(bounds) : location?.toJSON();
    const found = steered ?? predictions(input, near);
    callback?.(found.length ? found : null, found.length ? 'OK' : input ? 'ZERO_RESULTS' : 'INVALID_REQUEST');
    return { predictions: found };
  }
}
