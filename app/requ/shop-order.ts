import { Component, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Rating } from '../../api/common';
import type { CustomerDetails, ShopItem, ShopProfile, ShopRequest } from '../../api/products';
import { type Payment, Payments } from '../cmmnpsts/payments';
import { type Check, passes } from '../rules/checks';
import { same } from '../rules/codes';
import { requestDates } from '../rules/dates';
import { fullTotal } from '../rules/money';
import {
  noPaymentNow,
  noShopAccount,
  payeeAccounts,
  paysBefore,
  policyCodes,
  sendQuestion,
  takesMoney,
} from '../rules/payment';
import { type Counted, priced } from '../rules/prices';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { pauseTaps } from '../services/overlays';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { LoadFailed } from '../shared/lists/load-failed';
import { Portions } from '../shared/lists/portions';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { type ChosenAddress, noAddress } from '../shared/places/address-choice';
import { Confirm } from '../shared/sending/confirm';
import { type Form, FormSender } from '../shared/sending/form-sender';
import { OwnDetails } from '../shared/sending/own-details';
import { RequestForm } from '../shared/sending/request-form';
import { type AtHome, DoorChoice, deliveryWords } from '../shared/trade/door-choice';
import { SellerCard } from '../shared/trade/seller-card';
import { ExtraRequest, extraMembers } from './extra-request';
import { ItemCard } from './item-card';
import { OfferHeader } from './offer-header';
import { OfferList } from './offer-list';
import { OfferLoad } from './offer-load';
import { OrderBar } from './order-bar';
import { ScrollOnSearch } from './scroll-on-search';

const closed = 'This shop is closed.';
const changed = 'The shop has changed its offer. Please look at your order again.';
const registrationFailed = {
  header: 'Registration Failed',
  message: 'Oh no! Your registration is failed',
};
const requestFailed = {
  header: 'Request Failed',
  message: 'Oh no! Your Request is failed Try again!!',
};

/** One shop: the customer orders items, or sends a free-text request if the shop has no list. */
@Component({
  selector: 'app-shop-order',
  templateUrl: './shop-order.html',
  styleUrl: './requ.css',
  imports: [
    DoorChoice,
    ExtraRequest,
    IonButton,
    IonContent,
    ItemCard,
    LoadFailed,
    OfferHeader,
    OrderBar,
    Portions,
    RequestForm,
    ScrollOnSearch,
    SellerCard,
  ],
})
export class ShopOrder {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly sender = new FormSender();
  private readonly payments = new Payments();
  private readonly lifecycle = inject(PageLifecycle);
  private readonly parameters = this.lifecycle.parameters;
  private readonly content = viewChild(IonContent);

  protected readonly doorWords = deliveryWords;
  protected readonly customer = storedUser('shopper');

  protected readonly found = new OfferLoad(
    () => this.merimage(),
    (shop: ShopProfile, items: ShopItem[]) => this.take(shop, items),
    'Sorry, This Shop or Category May be Deleted',
  );
  protected shop?: ShopProfile;
  protected readonly items = new OfferList<ShopItem>();
  protected readonly cusdetails = new OwnDetails(() => this.loadCustomer());
  protected fdrtng?: readonly Rating[];

  protected delivery: AtHome = '';
  protected address: ChosenAddress = noAddress;
  protected images: readonly string[] = [];
  protected reqcontent = '';

  /** The record for loading the shop: built before anything is filled in, so that it has no pictures. */
  private readonly question = this.regData();

  constructor() {
    this.lifecycle.onBack(
      () => !!this.shop && this.items.chckt,
      () => this.viewlist(),
    );
    inject(Leaving).askIf(
      () => !!(this.fllttl || this.items.extra.open || this.images.length || this.reqcontent),
    );
    const { items, ...own } = this.sender.keep(() => {
      const { delivery, address, images, reqcontent } = this;
      return { delivery, address, images, reqcontent, items: this.items.choice };
    });
    Object.assign(this, own);
    Object.assign(this.items, items);
    void this.rating();
    this.found.onLoaded = () => this.payments.goOn(this.found, () => this.clksub());
    void this.found.load();
    if (this.customer) this.lifecycle.onEntry(() => this.cusdetails.load());
  }

  protected get title(): string {
    if (!this.shop) return 'Shop';
    if (!this.items.rows.length) return 'Request';
    return this.items.chckt ? 'Order' : 'View List';
  }

  protected get isOpen(): boolean {
    return same(this.shop?.active, 1);
  }

  protected get canChoose(): boolean {
    return (this.isOpen || this.isPaid) && !!this.customer;
  }

  /** True if the customer has paid for this order, or may have. He can then send it, even if the shop has closed. */
  private get isPaid(): boolean {
    return this.payments.isPaid(this.basket);
  }

  /** Goods that cost nothing can't be ordered. But whoever has paid can send his proof, even if they cost nothing now. */
  private get hasItems(): boolean {
    return this.isPaid || this.items.totals.itmttl > 0;
  }

  protected get delivers(): boolean {
    return same(this.shop?.chkdl, 1);
  }

  protected get freeDelivery(): boolean {
    return same(this.shop?.frdlvry, 1);
  }

  private get feeDue(): boolean {
    return this.delivery === '1' && !this.freeDelivery;
  }

  protected get fllttl(): number {
    return fullTotal(this.items.totals.itmttl, this.shop?.dlvrymnt, this.feeDue);
  }

  protected get payLater(): boolean {
    const takesLater = this.isOpen && !same(this.shop?.pymntmd, policyCodes.before);
    return takesLater && this.items.isAvailable && !!this.fllttl && !!this.delivery;
  }

  protected get payNow(): boolean {
    const { shop, fllttl } = this;
    if (this.isPaid) return true;
    return !!shop && !!fllttl && paysBefore(shop) && same(shop.pymntvlblty, 1) && takesMoney(shop);
  }

  /** Why the customer can't order. */
  protected get why(): string {
    if (this.isPaid) return '';
    if (!this.isOpen) return closed;
    if (!this.customer) return 'Login to Shop to Send the Request';
    const { shop, fllttl } = this;
    if (!this.items.chckt || !fllttl || !same(shop!.pymntmd, policyCodes.before) || this.payNow) return '';
    return same(shop!.pymntvlblty, 1) ? noShopAccount : noPaymentNow;
  }

  protected countin(item: Counted<ShopItem>): void {
    if (item.count < 99) item.count++;
  }

  protected countde(item: Counted<ShopItem>): void {
    if (item.count > 0) item.count--;
    // The next items move up, and a second tap would take a piece of one of them.
    if (this.items.chckt && !item.count) pauseTaps();
  }

  protected checkout(): void {
    this.items.checkout();
    void this.content()?.scrollToTop();
    void this.cusdetails.needed();
  }

  protected viewlist(): void {
    this.items.viewlist();
    // A paid order keeps its delivery type and address.
    if (this.isPaid) return;
    this.delivery = this.delivers ? '' : '0';
    this.address = noAddress;
  }

  /** Sends a free-text request to a shop without a list. */
  protected register(): void {
    this.reqcontent = this.reqcontent.trim();
    const told = () => [toldCheck(this.images, this.reqcontent)];
    void this.sender.send(
      async () => this.passes(told) && (await this.stands(() => this.terms)) && this.request('request'),
    );
  }

  /** Sends a request for something that isn't in the list, if no item of the list is chosen. */
  protected newrequest(): void {
    void this.sender.send(
      async () =>
        this.passes(() => [this.extraCheck()]) &&
        (await this.stands(() => this.terms)) &&
        this.request('newrequest'),
    );
  }

  /** Orders without paying now: the customer pays at the shop or on delivery. */
  protected clksub2(): void {
    void this.sender.send(
      async () =>
        (await this.isSure(this.payments.hasProof())) &&
        (await this.stands(() => this.terms)) &&
        this.order(),
    );
  }

  /** Orders after the customer has paid. */
  protected clksub(): Promise<boolean> {
    return this.sender.send(async () => {
      const hasUnsentProof = this.payments.hasOtherProof(this.basket);
      // A new price doesn't stop the customer here, because the payment window shows it.
      if (!(await this.isSure(hasUnsentProof)) || !(await this.stands(() => this.basket))) return undefined;
      if (!passes(this.scrpt, () => [[this.payNow, this.why || noPaymentNow]])) return undefined;
      const { basket } = this;
      const payment = await this.payments.ask(this.fllttl, payeeAccounts(this.shop!), 'shop', basket);
      if (payment) return this.order(payment);
      // While the payment window was open, the order counted as paid, and kept items that the shop doesn't have any
      // more. They go now.
      this.found.show();
      if (basket !== this.basket) this.scrpt.presentToast(changed);
      return undefined;
    });
  }

  /**
   * The chosen items, sorted by id so that `basket` stays the same: the list sorts by name, which the shop may change.
   */
  private get wanted(): Counted<ShopItem>[] {
    return this.items.wanted.sort((one, other) => Number(one.nvntryid) - Number(other.nvntryid));
  }

  /** The items, their numbers and the delivery type as a text, by which `Payments` recognises the order. */
  private get basket(): string {
    return JSON.stringify([this.wanted.map(({ nvntryid, count }) => [nvntryid, count]), this.delivery]);
  }

  /** What the customer agrees to if he doesn't pay now. */
  private get terms(): unknown {
    const { basket, fllttl, feeDue, shop, payLater, items } = this;
    return [basket, fllttl, feeDue && shop?.dlvrymnt, payLater, !items.rows.length];
  }

  /** Whether the shop still takes the order as the customer has read it. */
  private stands(terms: () => unknown): Promise<boolean> {
    const goods = () => this.wanted.map(({ items, qntty, wght, units }) => [items, qntty, wght, units]);
    return this.found.stands(
      () => ({ [changed]: [goods(), terms()] }),
      () => [[this.canChoose, closed]],
    );
  }

  private order(payment?: Payment): Form | false {
    const ready = this.passes(() => [[this.hasItems, 'Add any items to send order']]);
    const order = () => ({ ...this.regData(), ...this.ordered(payment) });
    return (
      ready && {
        ...this.form(order, 'nvntryrequest'),
        loader: 'Ordering...',
        failure: requestFailed,
        paidTo: payment && `the shop (${this.shop!.shopphone})`,
      }
    );
  }

  private request(endpoint: 'request' | 'newrequest'): Form {
    const form = this.form(() => this.regData(), endpoint);
    return { ...form, loader: 'Requesting...', failure: registrationFailed };
  }

  private form(request: () => ShopRequest, endpoint: 'request' | 'newrequest' | 'nvntryrequest'): Form {
    const post = async () => {
      await this.cusdetails.needed();
      return this.authService.postData(request(), endpoint);
    };
    return { post, long: true, list: { name: 'Status', page: '/status' } };
  }

  /** Checks the order, and asks for confirmation. `hasUnsentProof` is true if a payment screenshot won't be sent. */
  private async isSure(hasUnsentProof: boolean): Promise<boolean> {
    const ready = this.passes(() => [
      [this.hasItems || this.items.extra.open, 'Add any items to send order'],
      this.extraCheck(),
    ]);
    const message = sendQuestion('Are you Sure to Proceed...', hasUnsentProof);
    return ready && (this.payments.goesOn || this.confirm.ask({ message }));
  }

  /** Runs the checks for every request, with those of this one in their place between them. */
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
    const { open, images, text } = this.items.extra;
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

  private async merimage() {
    const { imageData } = await this.authService.postData(this.question, 'merimage');
    if (!imageData) throw new Error('The server tells nothing of this shop');
    return imageData;
  }

  private take(shop: ShopProfile, items: ShopItem[]): void {
    this.shop = shop;
    this.items.take(items, 'nvntryid', this.isPaid);
    // What is paid for stays as it was chosen.
    if (!this.delivers && !this.isPaid) this.delivery = '0';
  }

  private async loadCustomer(): Promise<CustomerDetails | undefined> {
    const { userid, cusphone } = this.customer!;
    return (await this.authService.postData({ userid, cusphone }, 'cusdetails')).cusData1;
  }

  /** The record for every request to a shop. */
  private regData(): ShopRequest {
    const { customer, shop } = this;
    const { details } = this.cusdetails;
    const { add, cusaddsid, cusaddress, lat, lng } = this.address;
    return {
      userid: customer?.userid ?? '',
      avatar: this.images[0] ?? '',
      avatar1: this.images[1] ?? '',
      avatar2: this.images[2] ?? '',
      mapid: shop?.mapid ?? this.parameters.id ?? '',
      shopname: shop?.shopname ?? '',
      shopid: this.parameters.shopid ?? '',
      shopphone: shop?.shopphone ?? '',
      shopemail: shop?.shopemail ?? '',
      meraddsid: shop?.meraddsid ?? '',
      shopaddress: shop?.shopaddress ?? '',
      cusname: details?.cusname ?? '',
      cusphone: customer?.cusphone ?? '',
      cusemail: details?.cusemail ?? '',
      cusaddsid,
      cusaddress,
      delivery: this.delivery,
      cusreqenddate: '',
      cusreqsentdate: '',
      ...(shop && requestDates(this.scrpt.newdate())),
      add,
      reqcontent: this.reqcontent,
      chkdl: shop?.chkdl ?? '',
      pstlCd: '',
      nvntryid: '',
      count: '',
      fllttl: '',
      scrnsht: '',
      paysts: '',
      pymntmd: shop?.pymntmd ?? '',
      pymntvlblty: shop?.pymntvlblty ?? '',
      dlvrymnt: shop?.dlvrymnt ?? '',
      frdlvry: shop?.frdlvry ?? '',
      itmttl: '',
      ...extraMembers(this.items.extra),
      shopactive: shop?.active ?? '',
      itmdscnt: '',
      itmdscttl1: '',
      orgprice: '',
      ovrllgst: '',
      lat,
      lng,
    };
  }

  /** The items, the sums and the payment of an order. */
  private ordered(payment?: Payment): Partial<ShopRequest> {
    const items = this.wanted;
    const { itmttl, itmorgttl1, itmdscttl1, itmorggst1 } = this.items.totals;
    return {
      nvntryid: items.map(({ nvntryid }) => nvntryid).join(),
      count: items.map(({ count }) => count).join(),
      itmdscnt: items.map((item) => priced(item, item.count).itmdscnt).join(),
      fllttl: String(payment?.amt ?? this.fllttl),
      itmttl: String(itmttl),
      orgprice: itmorgttl1,
      itmdscttl1,
      ovrllgst: itmorggst1,
      scrnsht: payment?.image ?? '',
      paysts: payment?.image ? '2' : '',
      pymntmd: payment?.ctg ?? '',
    };
  }
}

/** A request needs a picture or a text. */
function toldCheck(images: readonly string[], text: string): Check {
  const told = !!images.length || !!text.trim();
  return [told, 'Please Upload atleast one image or Enter the request Details', 'request'];
}
