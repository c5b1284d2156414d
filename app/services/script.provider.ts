import { Injectable, type Type, inject } from '@angular/core';
import { Messages } from '../phone/messages';
import type { PingReply } from '../rules/address';
import { dayText, minuteText, momentOf } from '../rules/dates';
import { AuthServiceProvider } from './auth-service.provider';
import { Clock } from './clock';
import { Fields } from './fields';
import { Images } from './images';
import { Links } from './links';
import { Loader } from './loader';
import { Modals } from './modals';
import type { HandedOver } from './pages';
import { Restore } from './restore';
import { Toasts } from './toasts';

/** The one service that every page holds: its parts do the work, each in a file of its own. */
@Injectable({ providedIn: 'root' })
export class ScriptProvider {
  private readonly loader = inject(Loader);
  private readonly clock = inject(Clock);
  private readonly restore = inject(Restore);
  private readonly fields = inject(Fields);
  private readonly images = inject(Images);
  private readonly links = inject(Links);
  private readonly messages = inject(Messages);
  private readonly modals = inject(Modals);
  private readonly toasts = inject(Toasts);
  private readonly server = inject(AuthServiceProvider);

  // The server's picture folders; pages append ids and file names.
  readonly mer_pro_pic = `${this.server.apiUrl}shop_accets/mer_pro_pic/`;
  readonly shoptype_icons = `${this.server.apiUrl}shop_accets/shoptype_icons/`;
  readonly trnsctn_imgs_shops = `${this.server.apiUrl}shop_accets/trnsctn_imgs/`;
  readonly nvntry_itmsimg = `${this.server.apiUrl}shop_accets/nvntry_itmsimg/`;
  readonly srvc_pro_pic = `${this.server.srvcUrl}srvc_accets/srvc_pro_pic/`;
  readonly srvctype_icons = `${this.server.srvcUrl}srvc_accets/srvctype_icons/`;
  readonly trnsctn_imgs_srvc = `${this.server.srvcUrl}srvc_accets/trnsctn_imgs/`;
  readonly rtcrd_itmsimg = `${this.server.srvcUrl}srvc_accets/rtcrd_itmsimg/`;
  readonly std_pro_pic = `${this.server.mgsapiUrl}clg_accets/std_pro_pic/`;
  readonly stdvntpstr_imgs = `${this.server.mgsapiUrl}clg_accets/stdvntpstr_imgs/`;
  readonly stdvntdatapstr_imgs = `${this.server.mgsapiUrl}clg_accets/stdvntdatapstr_imgs/`;
  readonly pclrqst_imgs = `${this.server.mgsapiUrl}clg_accets/pclrqst_imgs/`;
  readonly crprtctg_icons = `${this.server.mgsapiUrl}clg_accets/crprtctg_icons/`;
  readonly stdpstr_clg = `${this.server.mgsapiUrl}clg_accets/stdpstr_imgs/`;
  readonly vntpstr_imgs = `${this.server.vntapiUrl}vnt_accets/vntpstr_imgs/`;

  /** The pinned place, on its way from the map to the page that asked for it. */
  ping_senddata?: PingReply;

  presentToast(message: string): void {
    void this.toasts.show(message);
  }

  presentToastlngtime(message: string): void {
    void this.toasts.show(message, 10_000);
  }

  /**
   * Focuses and marks the element with `field="name"`, in which a form has a mistake. When the mistake is corrected,
   * the mark disappears, and so does the toast with these words, which may cover the next field.
   */
  showField(name: string, isMended: () => boolean, words = ''): void {
    this.fields.show(name, isMended, () => this.toasts.hide(words));
  }

  /** Loads something under the loader, which doesn't show if the reply comes within the `delay`. */
  loading<Result>(message: string, call: () => Promise<Result>, delay = 400): Promise<Result> {
    return this.loader.during(message, call, { delay });
  }

  /** Loads what a tap has to know before it goes on. "Back" cancels the request, and what is filled in stays. */
  lookUp<Result>(call: () => Promise<Result>): Promise<Result> {
    // On a line so slow that the page took long to load, this request takes long, too.
    return this.loader.during('Loading...', call, { delay: 400, cancellable: true, long: true });
  }

  /** Opens a page as a modal and gives what it was closed with; undefined when it was closed without a result. */
  presentModal<Result>(page: Type<unknown>, inputs: object): Promise<Result | undefined> {
    return this.modals.open(page, inputs);
  }

  /** The same as a popover, which only the opened page itself closes. */
  presentPopover<Result>(page: Type<unknown>, inputs: object): Promise<Result | undefined> {
    return this.modals.openPopover(page, inputs);
  }

  getCamera(): Promise<string> {
    return this.images.getCamera();
  }

  getPhoto(): Promise<string> {
    return this.images.getPhoto();
  }

  /** As a square that the user cuts out. */
  getCameracrop(): Promise<string> {
    return this.images.getCameracrop();
  }

  getPhotocrop(): Promise<string> {
    return this.images.getPhotocrop();
  }

  getHashCode(): Promise<string> {
    return this.messages.appHash();
  }

  get checkupdate(): boolean {
    return this.clock.checkupdate;
  }

  get app_api_key(): string {
    return this.clock.app_api_key;
  }

  get map_api_key(): string {
    return this.clock.map_api_key;
  }

  updateapp(): Promise<boolean> {
    return this.clock.updateapp();
  }

  /** Settles once this run's version check has succeeded; `failed` hears of the next failure. */
  updated(failed?: () => void): Promise<void> {
    return this.clock.updated(failed);
  }

  clock_get(): void {
    void this.clock.refresh();
  }

  newdate(): Date {
    return this.clock.now();
  }

  formatDate(value: Date | string | number | null | undefined): string {
    return dayText(value);
  }

  GetforDate(): string {
    return minuteText(this.clock.now());
  }

  GetforTime(day: string, time: string): Date {
    return momentOf(day, time);
  }

  GetFormattedDate(): Date {
    const date = this.clock.now();
    date.setSeconds(0, 0);
    return date;
  }

  login(): void {
    this.restore.login();
  }

  get ctgryDetails() {
    return this.restore.ctgryDetails;
  }

  get myname(): string {
    return this.restore.myname;
  }

  get myphn(): string {
    return this.restore.myphn;
  }

  /** Follows links from now on. Returns whether one was waiting and has opened its post. */
  deeplink(): Promise<boolean> {
    return this.links.deeplink();
  }

  /** The record that the map or a link leaves for the details page or the request-all page, which takes it once. */
  get senddata(): HandedOver | undefined {
    return this.links.senddata;
  }

  set senddata(record: HandedOver | undefined) {
    this.links.senddata = record;
  }
}
