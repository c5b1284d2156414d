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

  /** A pin replaces the whole address, what the user typed included. */
  async locate(kind: AddressKind): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const place = await this.pinnedPlace.ask();
    const { user, otpverifyData, srvcrgstrData, bldrgstrData } = this.records;
    const customer = user === 'serviceCustomer' ? srvcrgstrData : otpverifyData;
    Object.assign(user === 'bloodUser' ? bldrgstrData : customer, pinned(place, kind));
    this.records.pinned[kind] = place.local;
  }
}
