import { Component, type OnInit, computed, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { addIcons } from 'ionicons';
import { informationCircleOutline } from 'ionicons/icons';
import type { Digit, PayeeAccounts } from '../../api/common';
import { passes } from '../rules/checks';
import { isGiven } from '../rules/codes';
import { priceText } from '../rules/money';
import {
  type Payee,
  type PaymentProof,
  appAccounts,
  modeNames,
  offeredModes,
  preselectedMode,
} from '../rules/payment';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { Actions } from '../shared/page/actions';
import { Unbroken } from '../shared/page/unbroken';
import { ImageSource } from '../shared/pictures/image-source';
import { Confirm } from '../shared/sending/confirm';

/** What happens with the proof. */
const next: Record<Payee, string> = {
  shop:
    'Above Screenshot will be send to Shop Owner to Confirm the Payment.Your Order will be dispatched or packed ' +
    'once Shop Owner Approves your Payment.',
  organizer:
    'Above Screenshot will be send to Organizer to Confirm the Payment.Your seat will be Confirmed once ' +
    'Oraganizer Approves your Payment.',
};

/** Shows where to pay, and takes the proof that the user has paid. */
@Component({
  selector: 'app-payment',
  templateUrl: './payment.html',
  styleUrl: './payment.css',
  host: { class: 'view' },
  imports: [Actions, IonButton, IonCheckbox, IonContent, IonIcon, IonRadio, IonRadioGroup, Unbroken],
})
export class PaymentForm implements OnInit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly confirm = inject(Confirm);
  private readonly imageSource = inject(ImageSource);
  private readonly networkonline = inject(ConnectivityProvider);

  readonly amt = input<Digit | null>();
  /** What the payee asks for now. It differs from `amt` if the price has changed since the user began to pay. */
  readonly price = input<Digit | null>();
  readonly pymntmdlst = input.required<Partial<PayeeAccounts>>();
  readonly payee = input.required<Payee>();
  /** The proof. The user's input is written into this object, which the page that opens the window keeps. */
  readonly given = input.required<PaymentProof>();
  readonly closed = output<PaymentProof>();

  protected readonly priceText = priceText;
  protected readonly modeNames = modeNames;
  protected readonly hasNewPrice = computed(
    () => isGiven(this.price()) && priceText(this.price()) !== priceText(this.amt()),
  );
  protected readonly modes = computed(() => offeredModes(this.pymntmdlst()));
  protected readonly accounts = computed(() => accountBlocks(this.pymntmdlst()));
  protected readonly next = computed(() => next[this.payee()]);
  private agreed = false;

  constructor() {
    addIcons({ informationCircleOutline });
  }

  ngOnInit(): void {
    const given = this.given();
    // The payee may have changed the accounts since the mode was chosen.
    if (!this.modes().some((mode) => mode === given.ctg)) given.ctg = preselectedMode(this.pymntmdlst());
  }

  protected presentActionSheet(): void {
    const given = this.given();
    void this.imageSource.choose((image) => (given.image = image));
  }

  protected chkvalchng(agreed: boolean): void {
    this.agreed = agreed;
  }

  protected async clksub(): Promise<void> {
    if (await this.confirm.ask({ header: ' Are you Sure to Proceed...' })) this.pytodismiss();
  }

  private pytodismiss(): void {
    const given = this.given();
    const complete = passes(this.scrpt, () => [
      [!!given.ctg || !this.modes().length, 'Please Select Payment Mode', 'mode'],
      [!!given.image, 'Please Upload Your payment screen shot', 'proof'],
      [this.agreed, 'Please check the Agreement ', 'agreement'],
      this.networkonline.onlineCheck,
    ]);
    if (complete) this.closed.emit({ ...given });
  }
}

function accountBlocks(accounts: Partial<PayeeAccounts>) {
  const bank = [accounts.vntaccno, accounts.vntifsc].filter((line) => !!line) as string[];
  const apps = appAccounts(accounts).map(({ app, name, lines }) => ({ name, icon: app, lines }));
  return [...(bank.length ? [{ name: 'Account Number', icon: 'bank', lines: bank }] : []), ...apps];
}
