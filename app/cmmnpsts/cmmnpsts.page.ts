import { Component, computed, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import { arrowBackSharp, closeOutline } from 'ionicons/icons';
import type { Digit, PayeeAccounts, Rating } from '../../api/common';
import { same } from '../rules/codes';
import { type Payee, type PaymentProof, noProof } from '../rules/payment';
import { Addition } from './addition';
import { additions } from './additions';
import { Composer } from './composer';
import { NumberCheck } from './number-check';
import { type OtpDatas, numberChecks } from './number-check.records';
import { PaymentForm } from './payment';
import { Ratings } from './ratings';
import { type Sms, noSms } from './sms';

/** The overlay for small tasks of all pages. Its opener picks the task by `flag` and gets its result, if any. */
@Component({
  selector: 'app-cmmnpsts',
  templateUrl: './cmmnpsts.page.html',
  imports: [
    Addition,
    Composer,
    IonButton,
    IonButtons,
    IonHeader,
    IonIcon,
    IonTitle,
    IonToolbar,
    NumberCheck,
    PaymentForm,
    Ratings,
  ],
})
export class CmmnpstsPage {
  readonly flag = input.required<Digit>();
  /** The rows of the pick-list, if the task is to add a name. Only this task opens in a popover. */
  readonly chkdata = input<readonly object[] | null>();
  readonly otpDatas = input<OtpDatas>({});
  readonly amt = input<Digit | null>();
  readonly price = input<Digit | null>();
  readonly pymntmdlst = input<Partial<PayeeAccounts>>({});
  readonly payee = input<Payee>('organizer');
  readonly given = input<PaymentProof>(noProof());
  readonly sms = input<Sms>(noSms());
  readonly fdrtng = input<readonly Rating[] | null>();

  protected readonly task = computed(() => taskOf(this.flag()));
  protected readonly titles: Partial<Record<Task, string>> = {
    number: 'OTP Verify',
    sms: 'Send SMS',
    payment: 'Online Payment',
    ratings: 'Ratings & Reviews',
  };

  // Ionic tells which overlay this page stands in.
  modal?: HTMLIonModalElement;
  popover?: HTMLIonPopoverElement;

  constructor() {
    addIcons({ arrowBackSharp, closeOutline });
  }

  protected closeModal(result?: unknown): void {
    void (this.modal ?? this.popover)?.dismiss(result);
  }
}

type Task = 'addition' | 'number' | 'sms' | 'payment' | 'ratings';

function taskOf(flag: Digit): Task | undefined {
  if (flag in additions) return 'addition';
  if (flag in numberChecks) return 'number';
  if (same(flag, 8)) return 'sms';
  if (same(flag, 11)) return 'payment';
  return same(flag, 16) ? 'ratings' : undefined;
}
