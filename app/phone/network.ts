import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class Network {
  /** How the phone is connected ("wifi", "none" …), where the browser tells. */
  get type(): string | undefined {
    return (navigator as Navigator & { connection?: { type?: string } }).connection?.type;
  }

  get online(): boolean {
    return navigator.onLine;
  }
}
