/*
 * Finds service professionals around the pin and hands those the customer picks to the next page.
 * It fills in the steps that the shared trade map leaves open: the texts, the server calls, the
 * markers and the navigation. A search sends the circle, the chosen type, `dly` from the filter
 * and the current time, while a lookup by phone number sends neither circle nor `dly`. Both name
 * the customer by the number in the stored record.
 */
import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Professional } from '../../api/services';
import { listed } from '../rules/listed';
import { storedUser } from '../services/sign-in';
import { MapCard } from './map-card';
import { Strip, type Tile } from './strip';
import { MapView } from './strip-search';
import { TradeMap, type TradeWords } from './trade-map';

/**
 * A function, because the words about the filter are known only when the message is shown. ' and
 * Filter' brings its own leading space, so an empty text leaves no gap.
 */
const none = (andFilter: string) =>
  `Services yet to Register for the Selected below Service Type${andFilter} within this Radius. ` +
  'You can Try either by Increasing the Radius or Changing the below Service Type';

/** Service professionals around the pin, for their customers. */
@Component({
  selector: 'app-service-map',
  templateUrl: './trade-map.html',
  styleUrl: './view.css',
  imports: [IonButton, MapCard, Strip],
  providers: [{ provide: MapView, useExisting: ServiceMap }],
})
export class ServiceMap extends TradeMap<Professional> {
  protected readonly words: TradeWords = {
    hint:
      'Choose any one below listed service Type. Result will be shown as ' +
      'a marker in the Map Screen. Click on the Marker to send request',
    choose: 'Select Any One Service Type',
    none,
    noneTapped: none,
  };

  /** Read anew each time: the user may have changed the number since. */
  private get srvcDetails() {
    return storedUser('serviceCustomer')!;
  }

  protected get phone(): string {
    return this.srvcDetails.srvccusphn;
  }

  protected async askTypes(): Promise<Tile[]> {
    const { shopyData } = await this.authSevice.srvcpostData('Service', 'srvclist');
    // The strip compares keys with `===`, so the id becomes text. `srvcicon_dir` only tells
    // whether there is a picture; the file is named after the id, and 7 gives '7.png'.
    return listed(shopyData).map(({ srvctypeid, srvctypenm, srvcicon_dir }) => ({
      key: String(srvctypeid),
      label: srvctypenm,
      image: srvcicon_dir ? `${this.scrpt.srvctype_icons}${srvctypeid}.png` : undefined,
    }));
  }

  /**
   * Gives undefined when the reply has no list, which the search reports as a failure and not as
   * an empty result. `toISOString` converts to UTC: 09:30 at five and a half hours ahead is sent
   * as 04:00.
   */
  protected async ask(): Promise<Professional[] | undefined> {
    const search = {
      ...this.map.circle,
      srvctypeid: this.chosen,
      cusphone: this.phone,
      dly: this.fltr.dly,
      currentDate: this.scrpt.newdate().toISOString(),
    };
    return (await this.authSevice.srvcpostData(search, 'srvcview')).locations;
  }

  protected mark({ srvcid, lat, lng, shopname, rating, active }: Professional, index: number): void {
    this.maps.srvcview(index, srvcid, lat, lng, shopname, rating, active);
  }

  /**
   * Undefined means that the reply held no professional, while a failed request rejects. Before
   * the first choice the type goes out as an empty text.
   */
  protected async askPhone(srvcphone: string): Promise<Professional | undefined> {
    const search = {
      srvcphone,
      cusphone: this.phone,
      srvctypeid: this.chosen ?? '',
      currentDate: this.scrpt.newdate().toISOString(),
    };
    return (await this.authSevice.srvcpostData(search, 'srchsrvc')).srvcphn;
  }

  protected askMail() {
    return this.authSevice.srvcpostData(this.srvcDetails, 'emailvalidatecus');
  }

  /**
   * Hands over only the two ids, whereas `openRequest` passes the complete rows.
   */
  protected openDetails({ srvcid, srvctypeid }: Professional): void {
    this.scrpt.senddata = { professional: { id: srvcid, srvctypeid } };
    void this.nav.navigateForward('/requ');
  }

  protected openRequest(professionals: Professional[]): void {
    this.scrpt.senddata = { professionals };
    void this.nav.navigateForward('/reqall');
  }
}
