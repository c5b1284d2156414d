/*
 * Holds what the template of the donor form works with: the record to fill in, the checks and
 * texts of its fields, and the lists to choose from. The class itself sends nothing; it hands the
 * injected services to the template.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { AddressFields } from '../shared/places/address-fields';
import { ChoiceField } from '../shared/fields/choice-field';
import { DateField } from '../shared/fields/date-field';
import { genders, occupations, worksSomewhere } from '../shared/fields/person-choices';
import { mailAddress, personName, socialLink, webLink } from '../rules/typed';
import { TextField } from '../shared/fields/text-field';
import { CodeAgain } from './code-again';
import { linkTexts, mailTexts, nameTexts } from './field-texts';
import { Lookup } from './lookup';
import { OtpverifyRecords } from './otpverify.records';
import { Pins } from './pins';

/** Registers a blood donor, whose address must be pinned. */
@Component({
  selector: 'app-blood-form',
  templateUrl: './blood-form.html',
  styleUrl: './rows.css',
  imports: [AddressFields, ChoiceField, CodeAgain, DateField, IonButton, TextField],
})
export class BloodForm {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly lookup = inject(Lookup);
  protected readonly pins = inject(Pins);

  /**
   * This is the object that OtpverifyRecords holds, not a copy, so input is there at once for
   * others that use the service. It is taken once: if the service got a new object later, this
   * form would go on with the old one.
   */
  protected readonly record = this.records.bldrgstrData;
  protected readonly rules = { personName, mailAddress, socialLink, webLink };
  protected readonly texts = { nameTexts, mailTexts, linkTexts };
  protected readonly genders = genders;
  protected readonly occupations = occupations;
  protected readonly worksSomewhere = worksSomewhere;

  /** The choice of the blood group was opened and left. */
  protected groupLeft = false;
}
