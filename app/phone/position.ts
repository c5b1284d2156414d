import { Injectable } from '@angular/core';
import { withTimeout } from '../rules/with-timeout';
import { settings } from '../settings';

export interface Place {
  lat: number;
  lng: number;
}

/** Where the phone is. A sample place from the settings stands in where the browser gives none. */
@Injectable({ providedIn: 'root' })
export class Position {
  /** True if the phone may be more than 500 metres from the position that it gave last. */
  isRough = false;

  /** Fails when the app may not ask, when location is switched off, and when no position comes in time. */
  async current(): Promise<Place> {
    try {
      // Indoors there is often no GPS signal, but the networks around still give a position.
      const locating = locate({ enableHighAccuracy: true, timeout: 6_000, maximumAge: 5_000 }).catch(() =>
        locate({ timeout: 4_000, maximumAge: 60_000 }),
      );
      // The browser's own timeout doesn't count the time while the user is asked for permission.
      const found = await withTimeout(locating, 11_000);
      if (!found) throw new Error('No position came');
      this.isRough = found.accuracy > 500;
      return { lat: found.latitude, lng: found.longitude };
    } catch (error) {
      if (settings.samplePosition) return settings.samplePosition;
      throw error;
    }
  }

  async allowed(): Promise<boolean> {
    if (settings.samplePosition) return true;
    // Browsers inside other apps, and older ones, tell nothing about permissions.
    return (await navigator.permissions?.query({ name: 'geolocation' }))?.state === 'granted';
  }

  /** Has the browser ask the user, unless the user has already answered. */
  async requestPermission(): Promise<boolean> {
    try {
      await locate({ timeout: 1000, maximumAge: Infinity });
      return true;
    } catch (error) {
      return (error as GeolocationPositionError).code !== GeolocationPositionError.PERMISSION_DENIED;
    }
  }
}

function locate(options: PositionOptions): Promise<GeolocationCoordinates> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      // `setTimeout`, because in Chromium a request that is made within this callback waits until the phone moves.
      ({ coords }) => setTimeout(() => resolve(coords)),
      (error) => setTimeout(() => reject(error)),
      options,
    ),
  );
}
