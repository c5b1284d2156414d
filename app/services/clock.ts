import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import type { Digit } from '../../api/common';
import { Outside } from '../phone/outside';
import { settings } from '../settings';
import { Alerts } from './alerts';
import { AuthServiceProvider } from './auth-service.provider';
import { isOutdated } from './missing-parts';

const version = '0.01.90';
const pause = 3000;

/** The server's time, which the phone counts forward, and the check of the app's version, which loads it first. */
@Injectable({ providedIn: 'root' })
export class Clock {
  private readonly authService = inject(AuthServiceProvider);
  private readonly alerts = inject(Alerts);
  private readonly outside = inject(Outside);

  /** Emits when the time was loaded again, because the user has come back to the app or has read a notification. */
  readonly refreshed = new Subject<void>();

  checkupdate = false;
  app_api_key = '';
  map_api_key = '';

  /** The latest time from the server, and `performance.now()` at that moment. Before, the phone's time is used. */
  private reading?: { time: number; at: number };
  private checking?: Promise<void>;
  private refreshes = 0;

  now(): Date {
    return this.reading ? new Date(this.reading.time + performance.now() - this.reading.at) : new Date();
  }

  /** Asks until the server answers, or until a later refresh takes over. */
  async refresh(): Promise<void> {
    const turn = ++this.refreshes;
    while (turn === this.refreshes) {
      try {
        const { clock_get: time } = await this.authService.keysgetData('clock_get');
        if (turn !== this.refreshes) return;
        this.set(time);
        return this.refreshed.next();
      } catch {
        console.warn('The clock could not be read');
        await wait(pause);
      }
    }
  }

  async updateapp(): Promise<boolean> {
    try {
      const { ver_key: current } = await this.authService.keysgetData('ver_key_get');
      if (!current?.ver_key) throw new Error('The server named no version');
      this.set(current.ver_Date);
      this.app_api_key = current.ver_key;
      this.map_api_key = current.map_api_key;
    } catch {
      console.warn('The version could not be checked');
      return false;
    }
    this.checkupdate = true;
    if (this.app_api_key !== version && this.authService.production) void this.askForUpdate();
    return true;
  }

  /** Settles once a version check of this run has succeeded. All callers share one chain of checks. */
  updated(failed?: () => void): Promise<void> {
    if (this.checkupdate) return Promise.resolve();
    this.checking ??= this.checkUntilUpdated();
    if (failed) this.onFailure.push(failed);
    return this.checking;
  }

  private onFailure: (() => void)[] = [];

  private async checkUntilUpdated(): Promise<void> {
    while (!(await this.updateapp())) {
      this.onFailure.splice(0).forEach((tell) => tell());
      await wait(pause);
    }
  }

  private set(seconds: Digit | undefined): void {
    const time = Number(seconds) * 1000;
    if (!time) throw new Error('The server gave no time');
    this.reading = { time, at: performance.now() };
  }

  private async askForUpdate(): Promise<void> {
    // The host has the update already. The service worker is loading it, and opens it now or at the next start.
    if (await isOutdated()) return;
    await this.alerts.show({
      header: 'Update',
      message: 'Please Update KeluApp in Play Store.',
      backdropDismiss: false,
      buttons: [
        {
          text: 'Update',
          handler: () => {
            this.outside.open(settings.storePage);
            return false;
          },
        },
      ],
    });
  }
}

function wait(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}
