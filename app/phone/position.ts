import { Injectable } from '@angular/core';
import { settings } from '../settings';

export interface Place {
  lat: number;
  lng: number;
}

/** Where the phone is. A sample place from the settings stands in where the browser gives none. */
@Injectable({ providedIn: 'root' })
export class Position {
  async current(): Promise<Place> {
    try {
      return await locate();
    } catch (error) {
      if (settings.samplePosition) return settings.samplePosition;
      throw error;
    }
  }

  /** Fails when the phone's location service is off. Whether the app may use it is another question. */
  async requestHighAccuracy(): Promise<void> {
    if (settings.samplePosition || (await permission()) !== 'granted') return;
    await locate();
  }

  async allowed(): Promise<boolean> {
    return !!settings.samplePosition || (await permission()) === 'granted';
  }

  /** Has the browser ask the user, unless the user has already answered. */
  async requestPermission(): Promise<boolean> {
    try {
      await locate();
      return true;
    } catch (error) {
      return (error as GeolocationPositionError).code !== GeolocationPositionError.PERMISSION_DENIED;
    }
  }
}

function locate(): Promise<Place> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lat: coords.latitude, lng: coords.longitude }),
      reject,
      { enableHighAccuracy: true, timeout: 10_000, maximumAge: 5_000 },
    ),
  );
}

async function permission(): Promise<PermissionState> {
  return (await navigator.permissions.query({ name: 'geolocation' })).state;
}
