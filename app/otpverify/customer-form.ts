/*
 * Shows one form for two kinds of customer and picks the record and the questions by the kind of
 * user in the shared records. The answers go straight into those records, so this class has no
 * copy to hand over. Of the addresses, one kind shows at a time.
 */
import { Component, inject } from '@angular/core';
import { type AddressKind, addresses } from '../rules/address';
import { FormFields } from '../shared/fields/form-fields';
import { PictureChoices } from '../shared/fields/picture-choices';
import { AddressFields } from '../shared/places/address-fields';
import { CodeAgain } from './code-again';
import { serviceCustomerFields, shopperFields } from './customer-fields';
import { OtpverifyRecords } from './otpverify.records';
import { Pins } from './pins';
import { Registration } from './registration';

/** Registers a customer of shops or of service professionals, with up to three addresses. */
@Component({
  selector: 'app-customer-form',
  templateUrl: './customer-form.html',
  styleUrl: './customer-form.css',
  imports: [AddressFields, CodeAgain, FormFields, PictureChoices],
})
export class CustomerForm {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly registration = inject(Registration);
  protected readonly pins = inject(Pins);

  /**
   * Read once, when the form is created, and needed by the two lines below, so it must stay above
   * them. A later change of user needs a new form.
   */
  protected readonly services = this.records.user === 'serviceCustomer';
  protected readonly record = this.services ? this.records.srvcrgstrData : this.records.otpverifyData;
  protected readonly fields = this.services ? serviceCustomerFields : shopperFields;
  protected readonly addresses = addresses;
  /**
   * `as const` keeps each value a literal, so it fits the `AddressKind` that `selectAddress`
   * takes.
   */
  protected readonly kinds = [
    { value: 'Home', label: 'Home', img: 'home' },
    { value: 'Work', label: 'Work', img: 'suitcase' },
    { value: 'Other', label: 'Other', img: 'home' },
  ] as const;

  /** The address that shows. */
  protected address: AddressKind = 'Home';

  protected selectAddress(kind: AddressKind): void {
    this.address = kind;
  }
}
