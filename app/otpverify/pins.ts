import { Injectable, inject } from '@angular/core';
import { type AddressKind, pinned } from '../rules/address';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { PinnedPlace } from '../shared/places/pinned-place';
import { OtpverifyRecords } from './otpverify.records';

/** Sends the user to the map for an address of the form. */
@Injectable()
export class Pins {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly pinnedPlace = inject(PinnedPlace);
  private readonly records = inject(OtpverifyRecords);

  /** A pin replaces the whole address in the `record` of the form, what the user typed included. */
  async locate(kind: AddressKind, record: object): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const place = await this.pinnedPlace.ask();
    Object.assign(record, pinned(place, kind));
    this.records.pinned[kind] = place.local;
  }
}
