import { Component, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { Rating } from '../../api/common';
import type { CustomerDetails, ShopItem, ShopProfile, ShopRequest } from '../../api/products';
import { AskPayment, type GivenProof } from '../cmmnpsts/ask-payment';
import { type Check, passes } from '../rules/checks';
import { same } from '../rules/codes';
import { fullTotal } from '../rules/money';
import {
  type PaymentProof,
  noShopAccount,
  payeeAccounts,
  paysBefore,
  policyCodes,
  takesMoney,
} from '../rules/payment';
import { type Counted, byName, priced, totals } from '../rules/prices';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { LoadFailed } from '../shared/lists/load-failed';
import { Portions, portion } from '../shared/lists/portions';
import { Actions } from '../shared/page/actions';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { type ChosenAddress, noAddress } from '../shared/places/address-choice';
import { Confirm } from '../shared/sending/confirm';
import { RequestForm } from '../shared/sending/request-form';
import { type Notice, SendRequest, requestDates } from '../shared/sending/send-request';
import { type AtHome, DoorChoice, deliveryWords } from '../shared/trade/door-choice';
import { ProfileCard } from '../shared/trade/profile';
import { Bill } from './bill';
import { ExtraRequest, noExtra, requestContent } from './extra-request';
import { ItemCard } from './item-card';
import { isNamed } from './item-search';
import { LatestLoad } from './latest-load';
import { OfferHeader } from './offer-header';

const registrationFailed: Notice = {
  header: 'Registration Failed',
  message: 'Oh no! Your registration is failed',
};
const requestFailed: Notice = {
  header: 'Request Failed',
  message: 'Oh no! Your Request is failed Try again!!',
};

/** One shop: its items to order, or a free request when it lists none. */
@Component({
  selector: 'app-shop-order',
  templateUrl: './shop-order.html',
  styleUrl: './requ.css',
  providers: [SendRequest],
  imports: [
    Actions,
    Bill,
    DoorChoice,
    ExtraRequest,
    IonButton,
    IonContent,
    ItemCard,
    LoadFailed,
    OfferHeader,
    Portions,
    ProfileCard,
    RequestForm,
  ],
})
export class ShopOrder {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly nav = inject(NavController);
  private readonly sender = inject(SendRequest);
  protected readonly loads = inject(LatestLoad);
  private readonly proof = inject(AskPayment);
  private readonly given: GivenProof = {};
  private readonly visit = inject(Visit);
  private readonly parameters = this.visit.parameters;
  private readonly content = viewChild(IonContent);

  protected readonly doorWords = deliveryWords;
  protected readonly customer = storedUser('shopper');

  protected shop?: ShopProfile;
  protected nvntryData: Counted<ShopItem>[] = [];
  protected details?: CustomerDetails;
  protected fdrtng?: readonly Rating[];

  /** Whether the customer is checking out rather than choosing. */
  protected chckt = false;
  protected srchnmtms = '';
  /** How many of the shown ones are drawn. */
  protected reach = portion;
  protected delivery: AtHome = '';
  protected address: ChosenAddress = noAddress;
  protected images: readonly string[] = [];
  protected reqcontent = '';
  protected extra = noExtra;

  constructor() {
    this.visit.onBack(
      () => this.chckt,
      () => this.viewlist(),
    );
    inject(Leaving).askIf(() => !!(this.fllttl || this.extra.open || this.images.length || this.reqcontent));
    void this.rating();
    void this.merimage();
    if (this.customer) this.visit.onEntry(() => this.cusdetails());
  }

  protected get title(): string {
    if (!this.shop) return '';
    if (!this.nvntryData.length) return 'Request';
    return this.chckt ? 'Order' : 'View List';
  }

  protected get isOpen(): boolean {
    return same(this.shop?.active, 1);
  }

  protected get canChoose(): boolean {
    return this.isOpen && !!this.customer;
  }

  protected get delivers(): boolean {
    return same(this.shop?.chkdl, 1);
  }

  protected get freeDelivery(): boolean {
    return same(this.shop?.frdlvry, 1);
  }

  protected get totals() {
    return totals(this.nvntryData);
  }

  protected get fllttl(): number {
    return fullTotal(this.totals.itmttl, this.shop?.dlvrymnt, this.delivery === '1' && !this.freeDelivery);
  }

  protected get shownItems(): Counted<ShopItem>[] {
    const { srchnmtms, chckt } = this;
    return this.nvntryData.filter((item) =>
      srchnmtms.trim() ? isNamed(item, srchnmtms) : !chckt || item.count,
    );
  }

  protected get payLater(): boolean {
    return !!this.fllttl && !same(this.shop?.pymntmd, policyCodes.before) && !!this.delivery;
  }

  protected get payNow(): boolean {
    const { shop, fllttl } = this;
    return !!shop && !!fllttl && paysBefore(shop) && same(shop.pymntvlblty, 1) && takesMoney(shop);
  }

  /** Why the customer can't order. */
  protected get why(): string {
    if (!this.isOpen) return 'This shop is closed.';
    if (!this.customer) return 'Login to Shop to Send the Request';
    const { shop, chckt, fllttl } = this;
    if (!chckt || !fllttl || !same(shop!.pymntmd, policyCodes.before) || this.payNow) return '';
    return same(shop!.pymntvlblty, 1) ? noShopAccount : 'This shop takes no payment by phone now.';
  }

  protected countin(item: Counted<ShopItem>): void {
    if (item.count < 99) item.count++;
  }

  protected countde(item: Counted<ShopItem>): void {
    if (item.count > 0) item.count--;
  }

  protected checkout(): void {
    this.chckt = true;
    this.srchnmtms = '';
    void this.content()?.scrollToTop();
    // The addresses are needed now: if they could not be loaded at first, perhaps now.
    if (this.customer && !this.details) void this.cusdetails();
  }

  protected search(words: string): void {
    this.srchnmtms = words;
    this.reach = portion;
  }

  protected viewlist(): void {
    this.chckt = false;
    this.reach = portion;
    this.delivery = this.delivers ? '' : '0';
    this.address = noAddress;
  }

  /** A free request to a shop without a list. */
  protected register(): void {
    this.reqcontent = this.reqcontent.trim();
    if (!this.passes(() => [toldCheck(this.images, this.reqcontent)])) return;
    void this.sender.send(
      'Requesting...',
      this.regData(),
      async (request) => this.authService.postData({ ...request, ...(await this.name()) }, 'request'),
      () => registrationFailed,
    );
  }

  /** A request for what the list lacks, without anything that it has. */
  protected newrequest(): void {
    if (!this.passes(() => [this.extraCheck()])) return;
    void this.sender.send(
      'Requesting...',
      this.regData(),
      async (request) => this.authService.postData({ ...request, ...(await this.name()) }, 'newrequest'),
      () => registrationFailed,
    );
  }

  /** Pays at the shop or on delivery. */
  protected async clksub2(): Promise<void> {
    if (await this.isSure()) this.order();
  }

  /** Pays now. */
  protected async clksub(): Promise<void> {
    if (await this.isSure()) await this.payinv();
  }

  private async payinv(): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const payment = await this.proof.ask(this.fllttl, payeeAccounts(this.shop!), 'shop', this.given);
    if (payment) this.order(payment);
  }

  private order(payment?: PaymentProof): void {
    if (!this.passes(() => [[this.totals.itmttl > 0, 'Add any items to send order']])) return;
    void this.sender.send(
      'Ordering...',
      { ...this.regData(), ...this.ordered(payment) },
      async (order) => this.authService.postData({ ...order, ...(await this.name()) }, 'nvntryrequest'),
      () => requestFailed,
    );
  }

  private async isSure(): Promise<boolean> {
    const ready = this.passes(() => [
      [this.totals.itmttl > 0 || this.extra.open, 'Add any items to send order'],
      this.extraCheck(),
    ]);
    return ready && this.confirm.ask({ message: 'Are you Sure to Proceed...' });
  }

  /** What every sending needs, and in its place what this one needs. */
  private passes(own: () => Check[]): boolean {
    return passes(this.scrpt, () => [
      [!!this.delivery, 'Please select the delivery type', 'door'],
      [this.delivery !== '1' || !!this.address.add, 'Please select your Delivery address', 'address'],
      [
        this.delivery !== '1' || !!this.address.cusaddress,
        'Please update your Delivery address in profile',
        'address',
      ],
      ...own(),
      this.networkonline.onlineCheck,
    ]);
  }

  private extraCheck(): Check {
    const { open, images, text } = this.extra;
    return open ? toldCheck(images, text) : [true, ''];
  }

  private async rating(): Promise<void> {
    const shop = { mapid: this.parameters.id ?? '', shopid: this.parameters.shopid ?? '' };
    try {
      this.fdrtng = (await this.authService.postData(shop, 'shoprating')).shoprating;
    } catch {
      console.warn('The ratings could not be loaded');
    }
  }

  protected async merimage(): Promise<void> {
    const found = await this.loads.load(
      async () => (await this.authService.postData(this.regData(), 'merimage')).imageData,
    );
    if (found) this.take(...found);
  }

  private take(shop: ShopProfile | 0, items: ShopItem[] = []): void {
    if (!shop) {
      this.nav.back();
      this.scrpt.presentToast('Sorry, This Shop or Category May be Deleted');
      return;
    }
    this.shop = shop;
    this.nvntryData = items.map((item) => ({ ...item, count: 0 })).sort(byName);
    if (!this.delivers) this.delivery = '0';
  }

  protected readonly cusdetails = async () => {
    const { userid, cusphone } = this.customer!;
    const reply = await this.authService.postData({ userid, cusphone }, 'cusdetails').catch(() => undefined);
    this.details = reply?.cusData1 ?? this.details;
    return this.details;
  };

  /** Shops read who asks. A name that could not be loaded is asked for once more. */
  private async name(): Promise<Pick<ShopRequest, 'cusname' | 'cusemail'>> {
    const details = this.details ?? (await this.cusdetails());
    return { cusname: details?.cusname ?? '', cusemail: details?.cusemail ?? '' };
  }

  /** The record that every request to a shop travels as. */
  private regData(): ShopRequest {
    const { shop, details, address } = this;
    return {
      userid: this.customer?.userid ?? '',
      ...requestContent(this.images, this.reqcontent, this.extra),
      mapid: shop?.mapid ?? this.parameters.id ?? '',
      shopname: shop?.shopname ?? '',
      shopid: this.parameters.shopid ?? '',
      shopphone: shop?.shopphone ?? '',
      shopemail: shop?.shopemail ?? '',
      meraddsid: shop?.meraddsid ?? '',
      shopaddress: shop?.shopaddress ?? '',
      cusname: details?.cusname ?? '',
      cusphone: this.customer?.cusphone ?? '',
      cusemail: details?.cusemail ?? '',
      ...address,
      delivery: this.delivery,
      ...(shop ? requestDates(this.scrpt.newdate()) : { cusreqsentdate: '', cusreqenddate: '' }),
      chkdl: shop?.chkdl ?? '',
      pstlCd: '',
      nvntryid: '',
      count: '',
      itmdscnt: '',
      fllttl: '',
      itmttl: '',
      orgprice: '',
      itmdscttl1: '',
      ovrllgst: '',
      scrnsht: '',
      paysts: '',
      pymntmd: shop?.pymntmd ?? '',
      pymntvlblty: shop?.pymntvlblty ?? '',
      dlvrymnt: shop?.dlvrymnt ?? '',
      frdlvry: shop?.frdlvry ?? '',
      shopactive: shop?.active ?? '',
    };
  }

  /** The items, the sums and the payment of an order. */
  private ordered(payment?: PaymentProof): Partial<ShopRequest> {
    const items = this.nvntryData
      .filter(({ count }) => count)
      .sort((one, other) => Number(one.nvntryid) - Number(other.nvntryid));
    const { itmttl, itmorgttl1, itmdscttl1, itmorggst1 } = this.totals;
    return {
      nvntryid: items.map(({ nvntryid }) => nvntryid).join(),
      count: items.map(({ count }) => count).join(),
      itmdscnt: items.map((item) => priced(item, item.count).itmdscnt).join(),
      fllttl: String(this.fllttl),
      itmttl: String(itmttl),
      orgprice: itmorgttl1,
      itmdscttl1,
      ovrllgst: itmorggst1,
      scrnsht: payment?.image ?? '',
      paysts: payment ? '2' : '',
      pymntmd: payment?.ctg ?? '',
    };
  }
}

/** A request shows something or tells something. */
function toldCheck(images: readonly string[], text: string): Check {
  const told = !!images.length || !!text.trim();
  return [told, 'Please Upload atleast one image or Enter the request Details', 'request'];
}
