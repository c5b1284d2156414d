import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkOutline, closeOutline } from 'ionicons/icons';
import { momentText } from '../rules/dates';
import type { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { Fact } from '../shared/page/fact';
import { Pictures } from '../shared/pictures/pictures';
import { OrderRequest } from '../shared/trade/order-request';
import { OrderSums } from '../shared/trade/order-sums';
import type { Reply } from './reply';

/** The buttons for a customer's answers to a reply. */
const answers = {
  deny: { label: 'DENY', icon: 'close-outline' },
  proceed: { label: 'PROCEED', icon: 'checkmark-outline' },
  otp: { label: 'OTP', icon: undefined },
  scan: { label: 'scan', icon: undefined },
};

export type Answer = keyof typeof answers;

/** A reply with what the customer can do about it. */
export interface OpenReply extends Reply {
  actions: { answer: Answer; run: () => Promise<boolean> }[];
  /** Why the order can't go on. */
  why?: string;
}

/** The list of replies from shops or professionals, with the buttons to answer them. */
@Component({
  selector: 'app-reply-list',
  templateUrl: './reply-list.html',
  styleUrl: './reply-list.css',
  host: { class: 'view' },
  imports: [Fact, IonButton, IonIcon, ListPage, ListRow, OrderRequest, OrderSums, Pictures],
})
export class ReplyList {
  readonly title = input.required<string>();
  readonly list = input.required<ListLoad<OpenReply>>();
  /** Says what the page is for; shown while the list is empty. */
  readonly purpose = input.required<string>();

  protected readonly answers = answers;
  protected readonly momentText = momentText;

  constructor() {
    addIcons({ checkmarkOutline, closeOutline });
  }
}
