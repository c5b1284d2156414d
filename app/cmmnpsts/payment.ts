import { Component, type OnInit, computed, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { addIcons } from 'ionicons';
import { informationCircleOutline } from 'ionicons/icons';
import type { Digit, PayeeAccounts } from '../../api/common';
import { ScriptProvider } from '../services/script.provider';
import { prdct, storedCategory } from '../services/sign-in';
import { isGiven, same } from '../rules/codes';
import { rupees } from '../rules/money';
import { Confirm } from '../shared/sending/confirm';
import { ImageSource } from '../shared/pictures/image-source';
import {
  type PaymentMode,
  type PaymentProof,
  modeNames,
  offeredModes,
  preselectedMode,
} from '../rules/payment';

/** Shows where to pay, and takes the proof that the user has paid. */
@Component({
  selector: 'app-payment',
  templateUrl: './payment.html',
  styleUrl: './payment.css',
  imports: [IonButton, IonCheckbox, IonIcon, IonRadio, IonRadioGroup],
})
export class Payment implements OnInit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly confirm = inject(Confirm);
  private readonly imageSource = inject(ImageSource);

  readonly amt = input<Digit | null>();
  readonly pymntmdlst = input.required<Partial<PayeeAccounts>>();
  readonly closed = output<PaymentProof>();

  protected readonly isGiven = isGiven;
  protected readonly rupees = rupees;
  protected readonly modeNames = modeNames;
  protected readonly modes = computed(() => offeredModes(this.pymntmdlst()));
  protected readonly accounts = computed(() => accountBlocks(this.pymntmdlst()));
  protected readonly toShop = same(storedCategory()?.ctgrys, prdct);
  protected readonly pymtmd: { ctg: PaymentMode | ''; agree: '0' | '1' } = { ctg: '', agree: '0' };
  protected image = '';

  constructor() {
    addIcons({ informationCircleOutline });
  }

  ngOnInit(): void {
    this.pymtmd.ctg = preselectedMode(this.pymntmdlst());
  }

  protected presentActionSheet(): void {
    void this.imageSource.choose((image) => (this.image = image));
  }

  protected chkvalchng(agreed: boolean): void {
    this.pymtmd.agree = agreed ? '1' : '0';
  }

  protected async clksub(): Promise<void> {
    if (await this.confirm.ask({ header: ' Are you Sure to Proceed...' })) this.pytodismiss();
  }

  private pytodismiss(): void {
    const { ctg, agree } = this.pymtmd;
    if (!ctg) this.scrpt.presentToast('Please Select Payment Mode');
    else if (!this.image) this.scrpt.presentToast('Please Upload Your payment screen shot');
    else if (agree !== '1') this.scrpt.presentToast('Please check the Agreement ');
    else this.closed.emit({ ctg, image: this.image });
  }
}

function accountBlocks(accounts: Partial<PayeeAccounts>) {
  return [
    { name: 'Account Number', icon: 'bank', lines: [accounts.vntaccno, accounts.vntifsc] },
    { name: 'Google Pay', icon: 'gglpy', lines: [accounts.vntgglpyupi, accounts.vntgglpynmbr] },
    { name: 'Paytm', icon: 'pytm', lines: [accounts.vntpytmupi, accounts.vntpytmnmbr] },
    { name: 'PhonePe', icon: 'phnpe', lines: [accounts.vntphnpeupi, accounts.vntphnpenmbr] },
  ]
    .map((block) => ({ ...block, lines: block.lines.filter((line) => line) }))
    .filter(({ lines }) => lines.length);
}
