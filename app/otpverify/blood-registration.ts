/*
 * Prepares the donor registration for its template, with the fields built from a function instead
 * of being laid out one by one. Creating the component also starts the lookup that the choice list
 * depends on, without waiting for it.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { FormFields } from '../shared/fields/form-fields';
import { AddressFields } from '../shared/places/address-fields';
import { CodeAgain } from './code-again';
import { bloodUserFields } from './customer-fields';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';
import { Pins } from './pins';
import { Registration } from './registration';

/** Registers a blood donor, whose address must be pinned. */
@Component({
  selector: 'app-blood-registration',
  templateUrl: './blood-registration.html',
  styles: `
    ion-button {
      --border-radius: 10px;
      height: 48px;
    }

    img {
      width: 24px;
      height: 24px;
      margin-right: 8px;
    }
  `,
  imports: [AddressFields, CodeAgain, FormFields, IonButton],
})
export class BloodRegistration {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly registration = inject(Registration);
  protected readonly lookup = inject(Lookup);
  protected readonly pins = inject(Pins);

  protected readonly record = this.records.bldrgstrData;
  /**
   * Field initialisers run before the body of the constructor, so this gets the list as it is
   * before the lookup below has started. The fields are built once and not again when the lookup
   * ends.
   */
  protected readonly fields = bloodUserFields(this.records.bldctglstDatas);

  constructor() {
    // A list that opens before its entries are there stays empty.
    void this.lookup.bldctglst();
  }
}
