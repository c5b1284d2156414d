import { Component, type ElementRef, Injector, afterNextRender, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { Rating, SavedAddresses } from '../../api/common';
import type { ProfessionalProfile, RateRow, ServiceRequestRecord } from '../../api/services';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { fullTotal } from '../rules/money';
import { type Counted, byName, totals } from '../rules/prices';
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
import { RequestForm } from '../shared/sending/request-form';
import { SendRequest, requestDates } from '../shared/sending/send-request';
import { type AtHome, DoorChoice, visitWords } from '../shared/trade/door-choice';
import { ProfileCard } from '../shared/trade/profile';
import { Bill } from './bill';
import { ExtraRequest, noExtra, requestContent } from './extra-request';
import { isNamed } from './item-search';
import { LatestLoad } from './latest-load';
import { OfferHeader } from './offer-header';
import { Opening } from './opening';
import { RateCard } from './rate-card';

/** One service professional: the services of a rate card to ask for, or a free request without one. */
@Component({
  selector: 'app-service-request',
  templateUrl: './service-request.html',
  styleUrl: './requ.css',
  providers: [SendRequest],
  imports: [
    Actions,
    Bill,
    DoorChoice,
    ExtraRequest,
    IonButton,
    IonContent,
    LoadFailed,
    OfferHeader,
    Portions,
    ProfileCard,
    RateCard,
    RequestForm,
  ],
})
export class ServiceRequest {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);
  private readonly sender = inject(SendRequest);
  protected readonly loads = inject(LatestLoad);
  private readonly injector = inject(Injector);
  private readonly content = viewChild(IonContent);
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  private readonly asked = inject(Opening).senddata.professional;

  protected readonly doorWords = visitWords;
  protected readonly customer = storedUser('serviceCustomer');

  protected professional?: ProfessionalProfile;
  /** A service is wanted once or not at all: its count is 1 or 0. */
  protected rtcrdData: Counted<RateRow>[] = [];
  protected details?: SavedAddresses & { cusname: string; cusmail: string };
  protected fdrtng?: readonly Rating[];

  protected chckt = false;
  protected srchnmtms = '';
  /** How many of the shown ones are drawn. */
  protected reach = portion;
  protected hmvst: AtHome = '';
  protected address: ChosenAddress = noAddress;
  protected images: readonly string[] = [];
  protected reqcontent = '';
  protected extra = noExtra;

  constructor() {
    const visit = inject(Visit);
    visit.onBack(
      () => this.chckt && !!this.rtcrdData.length,
      () => this.srvcviewlist(),
    );
    inject(Leaving).askIf(() => !!(this.fllttl || this.extra.open || this.images.length || this.reqcontent));
    void this.srvcRating();
    void this.srvcimage();
    if (this.customer) visit.onEntry(() => this.srvccusdetails());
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

  protected get totals() {
    return totals(this.rtcrdData);
  }

  protected get fllttl(): number {
    return fullTotal(this.totals.itmttl, this.professional?.vstmnt, this.hmvst === '1' && !this.freeVisit);
  }

  /** Whether there is a place for pictures and words. What was filled in before it went isn't sent. */
  protected get takesText(): boolean {
    return !!this.fllttl || !this.rtcrdData.length;
  }

  protected get shownRows(): Counted<RateRow>[] {
    return this.rtcrdData.filter((row) => (row.count || !this.chckt) && isNamed(row, this.srchnmtms));
  }

  /** Why the customer can't ask for anything. */
  protected get why(): string {
    if (!this.isOpen) return 'This service is closed.';
    return this.customer ? '' : 'Login to Services to Send the Request';
  }

  protected selectrtcrd(row: Counted<RateRow>): void {
    const place = () => this.list()?.nativeElement.getBoundingClientRect().top ?? 0;
    const before = place();
    row.count = 1 - row.count;
    // The first service brings the request form above the list, which must not slip away from under the finger.
    const stay = () => void this.content()?.scrollByPoint(0, place() - before, 0);
    afterNextRender(stay, { injector: this.injector });
  }

  protected checkout(): void {
    this.chckt = true;
    this.srchnmtms = '';
    void this.content()?.scrollToTop();
    // The addresses are needed now: if they could not be loaded at first, perhaps now.
    if (this.customer && !this.details) void this.srvccusdetails();
  }

  protected search(words: string): void {
    this.srchnmtms = words;
    this.reach = portion;
  }

  protected srvcviewlist(): void {
    this.chckt = false;
    this.reach = portion;
    this.hmvst = '0';
    this.address = noAddress;
  }

  /** Whether there is a request, and one for what the rate card lacks where that is wanted. */
  private get told(): boolean {
    const { images, reqcontent, extra } = this;
    const onlyExtra = extra.open && !this.rtcrdData.some(({ count }) => count);
    return (
      ((this.takesText && (!!images.length || !!reqcontent)) || onlyExtra) &&
      (!extra.open || !!extra.images.length || !!extra.text.trim())
    );
  }

  protected srvcregister(): void {
    this.reqcontent = this.reqcontent.trim();
    const ready = passes(this.scrpt, () => [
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
    if (!ready) return;
    void this.sender.send(
      'Requesting...',
      this.srvcregData(),
      async (request) => this.authService.srvcpostData({ ...request, ...(await this.name()) }, 'request'),
      () => ({ header: 'Request Failed', message: 'Oh no! Your Request is failed Try again!!' }),
    );
  }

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

  protected async srvcimage(): Promise<void> {
    const found = await this.loads.load(
      async () => (await this.authService.srvcpostData(this.srvcregData(), 'srvcimage')).imageData,
    );
    if (found) this.take(...found);
  }

  private take(professional: ProfessionalProfile | 0, rows: RateRow[] = []): void {
    if (!professional) {
      this.nav.back();
      this.scrpt.presentToast('Sorry, This Service or Category May be Deleted');
      return;
    }
    this.professional = professional;
    this.rtcrdData = rows.map((row) => ({ ...row, count: 0 })).sort(byName);
    if (!rows.length) this.chckt = true;
    if (!this.visits) this.hmvst = '0';
  }

  protected readonly srvccusdetails = async () => {
    const { srvccusid: userid, srvccusphn: cusphone } = this.customer!;
    const reply = await this.authService
      .srvcpostData({ userid, cusphone }, 'cusdetails')
      .catch(() => undefined);
    this.details = reply?.cusData1 ?? this.details;
    return this.details;
  };

  /** Professionals read who asks. A name that could not be loaded is asked for once more. */
  private async name(): Promise<Pick<ServiceRequestRecord, 'cusname' | 'cusemail'>> {
    const details = this.details ?? (await this.srvccusdetails());
    return { cusname: details?.cusname ?? '', cusemail: details?.cusmail ?? '' };
  }

  /** The record that every request to a professional travels as. */
  private srvcregData(): ServiceRequestRecord {
    const { professional, details } = this;
    const { add, cusaddsid, cusaddress } = this.address;
    const { itmttl, itmorgttl1, itmdscttl1, itmorggst1 } = this.totals;
    return {
      srvccusid: this.customer?.srvccusid ?? '',
      ...requestContent(this.takesText ? this.images : [], this.takesText ? this.reqcontent : '', this.extra),
      srvcid: professional?.srvcid ?? this.asked?.id ?? '',
      srvcname: professional?.srvcnm ?? '',
      srvctypeid: this.asked?.srvctypeid ?? '',
      srvcphone: professional?.srvcphone ?? '',
      srvcemail: professional?.srvcemail ?? '',
      srvcaddress: professional?.srvcaddress ?? '',
      srvcaddsid: professional?.srvcaddsid ?? '',
      cusname: details?.cusname ?? '',
      srvccusphn: this.customer?.srvccusphn ?? '',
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
      ...(professional ? requestDates(this.scrpt.newdate()) : { cusreqsentdate: '', cusreqenddate: '' }),
      add,
      chkdl: professional?.hmvst ?? '',
      pstlCd: professional?.pstlCd ?? '',
      rtcrdid: this.rtcrdData
        .filter(({ count }) => count)
        .map(({ rtcrdid }) => rtcrdid)
        .join(),
      count: '',
      fllttl: String(this.fllttl),
      scrnsht: '',
      paysts: '',
      pymntmd: professional?.pymntmd ?? '',
      pymntvlblty: professional?.pymntvlblty ?? '',
      dlvrymnt: '',
      hmvst: this.hmvst,
      itmttl: String(itmttl),
      vstmnt: professional?.vstmnt ?? '',
      frvst: professional?.frvst ?? '',
      itmdscttl1: String(Number(itmdscttl1)),
      itmorggst1: String(Number(itmorggst1)),
      itmorgttl1: String(Number(itmorgttl1)),
      shopactive: professional?.active,
    };
  }
}
