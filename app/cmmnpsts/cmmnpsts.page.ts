import { Component, computed, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import { arrowBackSharp } from 'ionicons/icons';
import type { Digit } from '../../api/common';
import { Addition } from './addition';
import { additions } from './additions';
import { NumberCheck } from './number-check';
import { type OtpDatas, numberChecks } from './number-check.records';

/**
 * The overlay for small tasks of all pages. Its opener picks the task by `flag` and gets the result, if any: an
 * `Add` from a popover; from a modal an `OtpData` or, for a placement officer, an `OtpData1`.
 */
@Component({
  selector: 'app-cmmnpsts',
  templateUrl: './cmmnpsts.page.html',
  imports: [
    Addition,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonTitle,
    IonToolbar,
    NumberCheck,
  ],
})
export class CmmnpstsPage {
  readonly flag = input.required<Digit>();
  readonly chkdata = input<readonly object[] | null>();
  readonly otpDatas = input<OtpDatas>({});

  protected readonly isAddition = computed(() => this.flag() in additions);
  protected readonly isNumberCheck = computed(() => this.flag() in numberChecks);
  protected readonly title = computed(() => (this.isNumberCheck() ? 'OTP Verify' : ''));

  // Ionic tells which overlay this page stands in.
  modal?: HTMLIonModalElement;
  popover?: HTMLIonPopoverElement;

  constructor() {
    addIcons({ arrowBackSharp });
  }

  protected closeModal(result?: unknown): void {
    void (this.modal ?? this.popover)?.dismiss(result);
  }
}
