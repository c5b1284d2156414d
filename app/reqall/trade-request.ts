/*
 * Sends one request to the ticked candidates among those handed over in the navigation state. One
 * component serves shoppers and service customers: `ofServices` is set at creation and picks the
 * words, the picture folder, the candidates, the profile call and the posting call. `register`
 * checks the fields first, and `form` then describes the sending. The record itself is layered: a
 * blank one, then the members common to both kinds, then those of the one kind, then the
 * customer's name and e-mail address.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Shop } from '../../api/products';
import type { Professional } from '../../api/services';
import { passes } from '../rules/checks';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { signedInKind, storedUser } from '../services/sign-in';
import { TickLine } from '../shared/fields/tick-line';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { NavigationState } from '../shared/page/navigation-state';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { RedirectHome } from '../shared/page/redirect-home';
import { type ChosenAddress, noAddress } from '../shared/places/address-choice';
import { type Form, FormSender } from '../shared/sending/form-sender';
import { OwnDetails } from '../shared/sending/own-details';
import { RequestForm } from '../shared/sending/request-form';
import { type AtHome, DoorChoice, deliveryWords, visitWords } from '../shared/trade/door-choice';
import { SellerCard } from '../shared/trade/seller-card';
import { type Candidate, type Customer, candidates, chosen, requestTimes } from './candidates';
import { newServiceRequest, newShopRequest } from './new-trade-request';

const shopWords = {
  heading: 'Merchant Details',
  door: deliveryWords,
  noDoor: 'Please select the delivery type',
  nobody: 'No Shops is selected',
  noAddress: 'Please select your Delivery address',
  emptyAddress: 'Please update your Delivery address in profile',
  noRequest: 'Please Upload atleast one image or Enter the request Details',
};

/**
 * Typed by `shopWords`, so a text that is missing here fails to compile, and `words` can be read
 * without asking for the kind.
 */
const serviceWords: typeof shopWords = {
  heading: 'Services Details',
  door: visitWords,
  noDoor: 'Please select the Visiting Type',
  nobody: 'No Services is selected',
  noAddress: 'Please select your Visiting Address',
  emptyAddress: 'Please Update your Visiting address in profile',
  noRequest: 'Please Upload atleast one Image or Enter the Request Details',
};

/** One request to all shops, or to all professionals, that the map has found. */
@Component({
  selector: 'app-reqall-trade-request',
  templateUrl: './trade-request.html',
  styleUrl: './trade-request.css',
  host: { class: 'view' },
  imports: [
    Actions,
    DoorChoice,
    RedirectHome,
    Header,
    IonButton,
    IonContent,
    SellerCard,
    RequestForm,
    TickLine,
  ],
})
export class TradeRequest {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new FormSender();

  /**
   * Must stay above `words` and `folder`: field initialisers run in order, and both read it.
   */
  private readonly ofServices = signedInKind() === 'serviceCustomer';
  protected readonly words = this.ofServices ? serviceWords : shopWords;
  protected readonly folder = this.ofServices ? this.scrpt.srvc_pro_pic : this.scrpt.mer_pro_pic;

  /** The shops or professionals that the map has found. Empty if the page wasn't opened from the map. */
  protected readonly found: readonly Candidate[];

  /**
   * Both calls give the same `Customer` shape, so the code that uses the details needn't know the
   * kind.
   */
  protected readonly cusdetails = new OwnDetails(() =>
    this.ofServices ? this.serviceCustomer() : this.shopCustomer(),
  );
  protected door: AtHome = '';
  protected address: ChosenAddress = noAddress;
  protected images: readonly string[] = [];
  protected reqcontent = '';

  constructor() {
    // The defaults turn a list that wasn't handed over into an empty one, so `candidates` gets an
    // array either way.
    const { shops = [], professionals = [] } = inject(NavigationState).senddata;
    this.found = this.ofServices ? candidates(professionals) : candidates(shops);
    // The function reads the fields when it is called, so it gives their values at that time and
    // not the blank ones from the start.
    const kept = this.sender.keep(() => {
      const { found, door, address, images, reqcontent } = this;
      return { found, door, address, images, reqcontent };
    });
    // Kept values replace those set above, including `found`, so the ticks come back with the rest
    // of the form. If there is nothing kept, `Object.assign` ignores an undefined source and the
    // fields stay as they are.
    Object.assign(this, kept);
    // Tested after the kept values are back, so that candidates restored from them count too.
    // Without candidates, entering the page loads no profile.
    if (this.found.length) inject(PageLifecycle).onEntry(() => this.cusdetails.load());
  }

  /**
   * '1' is the choice that needs an address, as the checks in `isReady` show, so the customer's
   * details are asked for at once. Nothing waits for them here.
   */
  protected choose(door: AtHome): void {
    this.door = door;
    if (door === '1') void this.cusdetails.needed();
  }

  /**
   * If a check fails, the `&&` gives false, and no form is built.
   */
  protected register(): void {
    void this.sender.send(() => this.isReady() && this.form());
  }

  /**
   * Each row holds a condition, the message for when it fails and, for some, the name of a part of
   * the form. The address rows matter only for door '1'; any other choice meets them without an
   * address. With door '1' and an address that has `add` but an empty `cusaddress`, the row with
   * `emptyAddress` fails. Text made only of spaces counts as no text, so it needs a picture beside
   * it.
   */
  private isReady(): boolean {
    const { words } = this;
    return passes(this.scrpt, () => [
      [!!this.door, words.noDoor, 'door'],
      [this.found.some(({ selected }) => selected), words.nobody],
      [this.door !== '1' || !!this.address.add, words.noAddress, 'address'],
      [this.door !== '1' || !!this.address.cusaddress, words.emptyAddress, 'address'],
      [!!this.images.length || !!this.reqcontent.trim(), words.noRequest, 'request'],
      this.networkonline.onlineCheck,
    ]);
  }

  /**
   * `post` is a function, so the record and its times are put together when the sender calls it,
   * not while the form is being described. `long` is true as soon as there is one picture.
   */
  private form(): Form {
    return {
      post: this.ofServices ? () => this.askProfessionals() : () => this.askShops(),
      loader: 'Requesting...',
      long: !!this.images.length,
      thanks: { header: 'Requested Successfully', message: 'Your request has been sent' },
      failure: { header: 'Registration Failed', message: 'Oh no! Your registration is failed' },
      list: { name: 'Status', page: '/status' },
    };
  }

  /**
   * The name and e-mail address come after `regData` in the spread, because they must replace the
   * blank ones in it.
   */
  private async askShops() {
    const { cusname, cusemail } = await this.customer();
    return this.authService.postData({ ...this.regData(), cusname, cusemail }, 'fullst');
  }

  /**
   * Works like `askShops`, but this record calls the e-mail address `cusmail`, hence the renaming.
   */
  private async askProfessionals() {
    const { cusname, cusemail: cusmail } = await this.customer();
    return this.authService.srvcpostData({ ...this.srvcregData(), cusname, cusmail }, 'fullst');
  }

  /** The customer's name and e-mail address, which the shop or the professional reads. */
  private async customer(): Promise<Pick<Customer, 'cusname' | 'cusemail'>> {
    // Without details the name and e-mail address are blank, and the request is still posted.
    return (await this.cusdetails.needed()) ?? { cusname: '', cusemail: '' };
  }

  /**
   * The order of the spreads matters, since later members replace the blanks of `newShopRequest`.
   * An address without coordinates is sent with 0 for both. The cast relies on `found` holding
   * shops, as the constructor arranges when `ofServices` is false.
   */
  private regData() {
    return {
      ...newShopRequest(),
      ...this.request(),
      lat: this.address.lat || 0,
      lng: this.address.lng || 0,
      delivery: this.door,
      rows: chosen(this.found as readonly Candidate<Shop>[]),
    };
  }

  /**
   * The counterpart of `regData`: the door choice goes into `hmvst`, and the address goes without
   * coordinates.
   */
  private srvcregData() {
    return {
      ...newServiceRequest(),
      ...this.request(),
      hmvst: this.door,
      rows: chosen(this.found as readonly Candidate<Professional>[]),
    };
  }

  private request() {
    // Takes the first three pictures by position and fills gaps with ''. With two pictures
    // `avatar2` is ''; a fourth would be left out.
    const [avatar = '', avatar1 = '', avatar2 = ''] = this.images;
    const { add, cusaddsid, cusaddress } = this.address;
    return {
      add,
      cusaddsid,
      cusaddress,
      avatar,
      avatar1,
      avatar2,
      reqcontent: this.reqcontent.trim(),
      ...requestTimes(this.scrpt.newdate()),
    };
  }

  /**
   * Looks the customer up by the stored phone and id. The result is undefined if the answer has no
   * `cusData1`.
   */
  private async shopCustomer(): Promise<Customer | undefined> {
    const { userid, cusphone } = storedUser('shopper')!;
    return (await this.authService.postData({ cusphone, userid }, 'cusdetails')).cusData1;
  }

  private async serviceCustomer(): Promise<Customer | undefined> {
    const { userData } = await this.authService.srvcpostData(newServiceRequest(), 'srvcuser');
    // Brings the e-mail address under the name `cusemail`, which `customer` reads. `??` passes
    // over only null and undefined, so an empty `cusmail` is used as it is, and `cusemail` isn't
    // tried. Without `userData` there is nothing to convert.
    return userData && { ...userData, cusemail: userData.cusmail ?? userData.cusemail ?? '' };
  }
}
