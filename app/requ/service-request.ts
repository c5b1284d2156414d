/*
 * Lets a customer put together a request to one professional and sends it. The constructor
 * restores what was kept and then starts the load; a reply with a professional reaches `take`,
 * which fills `professional` and `services`, and from these the getters work out the fee, the
 * total and which forms show. `srvcregister` goes through `isReady` and `stands` before it posts
 * the record from `srvcregData`. That method also builds `question` in a field initializer, so the
 * fields that it reads must stay above that one.
 */
import { Component, type ElementRef, Injector, afterNextRender, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Rating } from '../../api/common';
import type { ProfessionalProfile, RateRow, ServiceRequestRecord } from '../../api/services';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { requestDates } from '../rules/dates';
import { fullTotal } from '../rules/money';
import type { Counted } from '../rules/prices';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { LoadFailed } from '../shared/lists/load-failed';
import { Portions } from '../shared/lists/portions';
import { Leaving } from '../shared/page/leaving';
import { NavigationState } from '../shared/page/navigation-state';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { type ChosenAddress, noAddress } from '../shared/places/address-choice';
import { FormSender } from '../shared/sending/form-sender';
import { OwnDetails } from '../shared/sending/own-details';
import { RequestForm } from '../shared/sending/request-form';
import { type AtHome, DoorChoice, visitWords } from '../shared/trade/door-choice';
import { SellerCard } from '../shared/trade/seller-card';
import { ExtraRequest, extraMembers } from './extra-request';
import { OfferHeader } from './offer-header';
import { OfferList } from './offer-list';
import { OfferLoad } from './offer-load';
import { OrderBar } from './order-bar';
import { RateCard } from './rate-card';
import { ScrollOnSearch } from './scroll-on-search';

const closed = 'This service is closed.';
const changed = 'The professional has changed the offer. Please look at your request again.';

/** One professional: the customer asks for services of the rate card, or sends a free-text request if there is none. */
@Component({
  selector: 'app-service-request',
  templateUrl: './service-request.html',
  styleUrl: './requ.css',
  imports: [
    DoorChoice,
    ExtraRequest,
    IonButton,
    IonContent,
    LoadFailed,
    OfferHeader,
    OrderBar,
    Portions,
    RateCard,
    RequestForm,
    ScrollOnSearch,
    SellerCard,
  ],
})
export class ServiceRequest {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new FormSender();
  private readonly injector = inject(Injector);
  private readonly content = viewChild(IonContent);
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  private readonly asked = inject(NavigationState).senddata.professional;

  protected readonly doorWords = visitWords;
  protected readonly customer = storedUser('serviceCustomer');

  /**
   * `OfferLoad` calls `inject` in its own fields, so it has to be created here or in the
   * constructor, not later in a method.
   */
  protected readonly found = new OfferLoad(
    () => this.srvcimage(),
    (professional: ProfessionalProfile, rows: RateRow[]) => this.take(professional, rows),
    'Sorry, This Service or Category May be Deleted',
  );
  protected professional?: ProfessionalProfile;
  /** A service is wanted once or not at all: its count is 1 or 0. */
  protected readonly services = new OfferList<RateRow>();
  protected readonly cusdetails = new OwnDetails(() => this.srvccusdetails());
  protected fdrtng?: readonly Rating[];

  /**
   * Empty until the customer chooses, '1' for a visit at the customer's address, and '0' if there
   * is none. `take` sets '0' for a professional who makes no visits.
   */
  protected hmvst: AtHome = '';
  protected address: ChosenAddress = noAddress;
  protected images: readonly string[] = [];
  protected reqcontent = '';

  /** The record for loading the professional: built before anything is filled in, so that it has no pictures. */
  private readonly question = this.srvcregData();

  constructor() {
    const lifecycle = inject(PageLifecycle);
    // Back leads from the checkout to the list. Without rows, `take` has opened the checkout
    // directly and there is no list to return to, so this doesn't apply.
    lifecycle.onBack(
      () => !!this.professional && this.services.chckt && !!this.services.rows.length,
      () => this.srvcviewlist(),
    );
    // The visiting type and the address alone don't count as something filled in.
    inject(Leaving).askIf(
      () => !!(this.hasChosen || this.services.extra.open || this.images.length || this.reqcontent),
    );
    const { services, ...own } = this.sender.keep(() => {
      const { hmvst, address, images, reqcontent } = this;
      return { hmvst, address, images, reqcontent, services: this.services.choice };
    });
    Object.assign(this, own);
    // Puts back the chosen rows, the extra request and the checkout state. This has to happen
    // before the load, because `take` carries the counts over from the rows that are here.
    Object.assign(this.services, services);
    void this.srvcRating();
    void this.found.load();
    // `srvccusdetails` reads `customer!`, so it must not run when nobody is signed in.
    if (this.customer) lifecycle.onEntry(() => this.cusdetails.load());
  }

  protected get isOpen(): boolean {
    return same(this.professional?.active, 1);
  }

  protected get visits(): boolean {
    return same(this.professional?.hmvst, 1);
  }

  protected get freeVisit(): boolean {
    return same(this.professional?.frvst, 1);
  }

  private get feeDue(): boolean {
    return this.hmvst === '1' && !this.freeVisit;
  }

  /**
   * `vstmnt` is handed over even when no fee is due; `feeDue` goes with it and is false for a free
   * visit or as long as `hmvst` isn't '1'.
   */
  protected get fllttl(): number {
    return fullTotal(this.services.totals.itmttl, this.professional?.vstmnt, this.feeDue);
  }

  /** True if a service is chosen. The total doesn't tell, because a service may cost nothing. */
  protected get hasChosen(): boolean {
    return !!this.services.wanted.length;
  }

  /** True if the form for pictures and a text shows. If it disappears again, what was filled in isn't sent. */
  protected get takesText(): boolean {
    return this.hasChosen || !this.services.rows.length;
  }

  /** Why the customer can't ask for anything. */
  protected get why(): string {
    if (!this.isOpen) return closed;
    return this.customer ? '' : 'Login to Services to Send the Request';
  }

  protected selectrtcrd(row: Counted<RateRow>): void {
    // Measured from the top of the screen, and 0 while there is no list, so that nothing scrolls
    // then.
    const place = () => this.list()?.nativeElement.getBoundingClientRect().top ?? 0;
    const before = place();
    // Turns 0 into 1 and 1 into 0. Other numbers would break it: 2 would become -1, which still
    // counts as chosen.
    row.count = 1 - row.count;
    // With the first chosen service, the form for pictures and a text appears above the list. Scrolls by its height, so
    // that the list stays in place under the finger.
    const stay = () => void this.content()?.scrollByPoint(0, place() - before, 0);
    // The new place can be measured only after rendering. If the list moves from 300 to 500, the
    // content scrolls by 200; when the last tick goes, it scrolls back by -200. A tap runs outside
    // the injection context, so the injector is passed along.
    afterNextRender(stay, { injector: this.injector });
  }

  protected checkout(): void {
    this.services.checkout();
    void this.content()?.scrollToTop();
    if (this.customer) void this.cusdetails.needed();
  }

  /**
   * Going back to the list drops the visiting type and the address, so the total there has no
   * visiting fee and the customer chooses again at the next checkout. Without visits, the type has
   * to stay '0', as `take` has set it.
   */
  protected srvcviewlist(): void {
    this.services.viewlist();
    this.hmvst = this.visits ? '' : '0';
    this.address = noAddress;
  }

  /** True if every open form has a picture or a text. If no service is chosen, the one for a new item is enough. */
  private get told(): boolean {
    const { images, reqcontent } = this;
    const { extra } = this.services;
    const onlyExtra = extra.open && !this.hasChosen;
    // With a service chosen and the extra request open, both forms need a picture or a text. With
    // only the extra request open, that one is enough. With neither, and a list to choose from,
    // the result is false even if a text is left over from before.
    return (
      ((this.takesText && (!!images.length || !!reqcontent)) || onlyExtra) &&
      (!extra.open || !!extra.images.length || !!extra.text.trim())
    );
  }

  protected srvcregister(): void {
    // Has to come before the checks: `told` only asks whether the text is empty, and blanks alone
    // would pass.
    this.reqcontent = this.reqcontent.trim();
    void this.sender.send(
      async () =>
        this.isReady() &&
        (await this.stands()) && {
          post: async () => {
            // The record takes the customer's name and mail from these details, so they have to be
            // there before `srvcregData` runs.
            await this.cusdetails.needed();
            return this.authService.srvcpostData(this.srvcregData(), 'request');
          },
          loader: 'Requesting...',
          long: true,
          failure: { header: 'Request Failed', message: 'Oh no! Your Request is failed Try again!!' },
          list: { name: 'Status', page: '/status' },
        },
    );
  }

  /** Whether the professional still offers what the customer asks for, as he has read it. */
  private stands(): Promise<boolean> {
    // A function, so that each call reads the present state. The message is the key of the values
    // that it stands for.
    const terms = () => {
      const { hmvst, fllttl, feeDue, professional, services } = this;
      // The hours and the name count as well as the id: a service that keeps its id but goes from
      // 2 hours to 1 is a different offer.
      const wanted = services.wanted.map(({ rtcrdid, items, hrs }) => [rtcrdid, items, hrs]);
      // False if no fee is due, so a new `vstmnt` matters only to a customer who pays it. It is
      // listed beside the total because a lower price and a higher fee can cancel each other out
      // there.
      const fee = feeDue && professional?.vstmnt;
      return { [changed]: [wanted, hmvst, fllttl, fee, !services.rows.length] };
    };
    return this.found.stands(terms, () => [[this.isOpen, closed]]);
  }

  /**
   * Only `hmvst` '1' brings in the two address checks: one address must be chosen, and it must
   * have a text. The type itself is required only if the professional makes visits.
   */
  private isReady(): boolean {
    return passes(this.scrpt, () => [
      [!!this.hmvst || !this.visits, 'Please select the Visiting Type', 'door'],
      [this.hmvst !== '1' || !!this.address.add, 'Please select your Visiting Address', 'address'],
      [
        this.hmvst !== '1' || !!this.address.cusaddress,
        'Please Update your Visiting address in profile',
        'address',
      ],
      [this.told, 'Please Upload atleast one Image or Enter the Request Details', 'request'],
      this.networkonline.onlineCheck,
    ]);
  }

  /**
   * Nobody waits for this call, so it catches its own errors. After a failure `fdrtng` stays
   * undefined, the header shows no ratings, and the request works without them.
   */
  private async srvcRating(): Promise<void> {
    const { id = '', srvctypeid = '' } = this.asked ?? {};
    try {
      this.fdrtng = (
        await this.authService.srvcpostData({ srvcid: id, srvctypeid }, 'srvcrating')
      ).srvcrating;
    } catch {
      console.warn('The ratings could not be loaded');
    }
  }

  private async srvcimage() {
    const { imageData } = await this.authService.srvcpostData(this.question, 'srvcimage');
    // A reply without `imageData` becomes a failed load. It differs from a digit in place of the
    // profile, which tells `OfferLoad` that the professional is gone.
    if (!imageData) throw new Error('The server tells nothing of this professional');
    return imageData;
  }

  /**
   * Runs again with later replies, so it has to respect what is already filled in. `professional`
   * is set first, because `visits` reads it.
   */
  private take(professional: ProfessionalProfile, rows: RateRow[]): void {
    this.professional = professional;
    // Rows are matched by `rtcrdid`; a chosen service stays chosen only if it is still listed with
    // the `flag` 1.
    this.services.take(rows, 'rtcrdid');
    // With nothing to choose from, the page goes straight to the checkout and its free-text form.
    if (!rows.length) this.services.checkout();
    // Also replaces a '1' chosen earlier if the professional no longer makes visits. `stands` has
    // `hmvst` among its terms.
    if (!this.visits) this.hmvst = '0';
  }

  private async srvccusdetails() {
    const { srvccusid: userid, srvccusphn: cusphone } = this.customer!;
    return (await this.authService.srvcpostData({ userid, cusphone }, 'cusdetails')).cusData1;
  }

  /** The record for every request to a professional. */
  private srvcregData(): ServiceRequestRecord {
    // Works before the load too: the id then comes from `asked`, and what isn't known yet is sent
    // as empty text.
    const { customer, professional } = this;
    const { details } = this.cusdetails;
    const { add, cusaddsid, cusaddress } = this.address;
    const { totals, wanted, extra } = this.services;
    // Pictures added while the form showed are left out once it is hidden, and so is the text
    // below.
    const images = this.takesText ? this.images : [];
    // Services go as one text, such as '7,9' for two ids, and amounts as plain numbers: '50.00'
    // becomes '50'. The dates start empty and are overwritten by the spread after them, which adds
    // nothing while `professional` is undefined; its place after the empty dates matters.
    return {
      srvccusid: customer?.srvccusid ?? '',
      avatar: images[0] ?? '',
      avatar1: images[1] ?? '',
      avatar2: images[2] ?? '',
      srvcid: professional?.srvcid ?? this.asked?.id ?? '',
      srvcname: professional?.srvcnm ?? '',
      srvctypeid: this.asked?.srvctypeid ?? '',
      srvcphone: professional?.srvcphone ?? '',
      srvcemail: professional?.srvcemail ?? '',
      srvcaddress: professional?.srvcaddress ?? '',
      srvcaddsid: professional?.srvcaddsid ?? '',
      cusname: details?.cusname ?? '',
      srvccusphn: customer?.srvccusphn ?? '',
      cusemail: details?.cusmail ?? '',
      shopname: professional?.shopname ?? '',
      cusaddsid,
      cusaddress,
      sbLclty: professional?.sbLclty ?? '',
      lclty: professional?.lclty ?? '',
      sbAdmnstrtvr: professional?.sbAdmnstrtvr ?? '',
      admnstrtvr: professional?.admnstrtvr ?? '',
      ctryNm: professional?.ctryNm ?? '',
      delivery: '',
      cusreqenddate: '',
      cusreqsentdate: '',
      ...(professional && requestDates(this.scrpt.newdate())),
      add,
      reqcontent: this.takesText ? this.reqcontent : '',
      chkdl: professional?.hmvst ?? '',
      pstlCd: professional?.pstlCd ?? '',
      rtcrdid: wanted.map(({ rtcrdid }) => rtcrdid).join(),
      count: '',
      fllttl: String(this.fllttl),
      scrnsht: '',
      paysts: '',
      pymntmd: professional?.pymntmd ?? '',
      pymntvlblty: professional?.pymntvlblty ?? '',
      dlvrymnt: '',
      hmvst: this.hmvst,
      itmttl: String(totals.itmttl),
      vstmnt: professional?.vstmnt ?? '',
      frvst: professional?.frvst ?? '',
      ...extraMembers(extra),
      itmdscttl1: String(Number(totals.itmdscttl1)),
      itmorggst1: String(Number(totals.itmorggst1)),
      itmorgttl1: String(Number(totals.itmorgttl1)),
      shopactive: professional?.active,
    };
  }
}
