import { Injectable, inject } from '@angular/core';
import { ConnectivityProvider } from '../services/connectivity.provider';
import type { PingReply } from '../rules/address';
import { type AddressKind, pinned } from '../rules/address';
import { PinnedPlace } from '../shared/places/pinned-place';
import { NewOfficer } from './new-officer';
import { NewStudent } from './new-student';
import { OtpverifyRecords } from './otpverify.records';

/** Sends the user to the map for an address of the form, and brings it back. */
@Injectable()
export class Pins {
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly pinnedPlace = inject(PinnedPlace);
  private readonly records = inject(OtpverifyRecords);
  private readonly student = inject(NewStudent);
  private readonly officer = inject(NewOfficer);

  locate(kind: AddressKind): void {
    if (this.networkonline.requireOnline()) this.pinnedPlace.open(kind);
  }

  take(): void {
    this.pinnedPlace.take({
      Home: (place) => this.fill('Home', place),
      Work: (place) => this.fill('Work', place),
      Other: (place) => this.fill('Other', place),
      locateclg: (place) => this.locateclgdataback(place),
    });
  }

  private locateclgdataback(place: PingReply): void {
    (this.records.user === 'mgsstdntsData' ? this.student : this.officer).locateclgdataback(place);
  }

  /** A pin replaces the whole address, what the user typed included. */
  private fill(kind: AddressKind, place: PingReply): void {
    const { user, otpverifyData, srvcrgstrData, bldrgstrData } = this.records;
    const customer = user === 'serviceData' ? srvcrgstrData : otpverifyData;
    Object.assign(user === 'blduserData' ? bldrgstrData : customer, pinned(place, kind));
    this.records.pinned[kind] = place.local;
  }
}
