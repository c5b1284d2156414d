import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { type AddressKind, addresses } from '../shared/address';
import { AddressFields, partTexts } from '../shared/address-fields';
import { mailAddress, personName } from '../shared/rules';
import { TextField } from '../shared/text-field';
import { CodeAgain } from './code-again';
import { mailTexts, nameTexts } from './field-texts';
import { OtpverifyRecords } from './otpverify.records';
import { PinOpener } from './pin-opener';
import { Submit } from './submit';

/** Registers a customer of shops or of service professionals, with up to three addresses. */
@Component({
  selector: 'app-customer-form',
  templateUrl: './customer-form.html',
  styleUrl: './customer-form.css',
  imports: [AddressFields, CodeAgain, IonButton, IonRadio, IonRadioGroup, TextField],
})
export class CustomerForm {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly submit = inject(Submit);
  protected readonly opener = inject(PinOpener);
}
