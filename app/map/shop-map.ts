/*
 * Finds shops around the pin and passes the chosen ones on to the request pages. The shared trade
 * map decides when to ask, draw or navigate, and this class supplies the shop side of each step.
 * The chosen key travels from the tiles into the search and the phone lookup as `shopid`. Rows
 * become markers under their position in the list, together with their `mapid`, which later opens
 * the details.
 */
import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Shop } from '../../api/products';
import { listed } from '../rules/listed';
import { storedUser } from '../services/sign-in';
import { MapCard } from './map-card';
import { Strip, type Tile } from './strip';
import { MapView } from './strip-search';
import { TradeMap, type TradeWords } from './trade-map';

/** Shops around the pin, for their customers. */
@Component({
  selector: 'app-shop-map',
  templateUrl: './trade-map.html',
  styleUrl: './view.css',
  imports: [IonButton, MapCard, Strip],
  providers: [{ provide: MapView, useExisting: ShopMap }],
})
export class ShopMap extends TradeMap<Shop> {
  protected readonly words: TradeWords = {
    hint:
      'Choose any one below listed Shop Type. Result will be shown as ' +
      'a marker in the Map Screen. Click on the Marker to send request',
    choose: 'Select Any One Shop Type',
    // Takes the filter's words as an argument, because the filter can change between two searches.
    // With ' and Filter' the text reads "Merchant Type and Filter within this Radius".
    none: (andFilter) =>
      `Merchants yet to Register for the Selected below Merchant Type${andFilter} within this Radius. ` +
      'You can Try either by Increasing the Radius or Changing the below Merchant Type',
    noneTapped: (andFilter) =>
      `Merchants  yet to Register for the Selected below Merchant Type${andFilter} within this Radius. ` +
      'You can Try either by Increasing the Radius or Changing the below Merchant Type',
  };

  /** Read anew each time: the user may have changed the number since. */
  private get userDetails() {
    return storedUser('shopper')!;
  }

  protected get phone(): string {
    return this.userDetails.cusphone;
  }

  protected async askTypes(): Promise<Tile[]> {
    // The types are asked for without a place, so the fields for it go out empty.
    const nothing = { a: '', latt: '', lngg: '', mapid: '', shopicon: '' };
    const { shopyData } = await this.authSevice.postData(nothing, 'shoplist');
    // The ids become text, since the strip finds the chosen tile by comparing keys strictly.
    // Without `shopicon_dir` the image stays undefined, and the strip has a plain picture for such
    // tiles.
    return listed(shopyData).map(({ shopid, shoptype, shopicon_dir }) => ({
      key: String(shopid),
      label: shoptype,
      image: shopicon_dir ? `${this.scrpt.shoptype_icons}${shopid}.png` : undefined,
    }));
  }

  /**
   * Place and radius are read when the search starts, so a search after a drag uses the new
   * centre. A missing list is passed on as undefined, so that it isn't mistaken for a list without
   * shops.
   */
  protected async ask(): Promise<Shop[] | undefined> {
    const search = {
      ...this.map.circle,
      shopid: this.chosen,
      cusphone: this.phone,
      dly: this.fltr.dly,
      currentDate: this.scrpt.newdate().toISOString(),
    };
    return (await this.authSevice.postData(search, 'mapview')).locations;
  }

  /**
   * `index` has to match the position in `rows`, or a tap on the marker would pick another shop.
   */
  protected mark({ mapid, lat, lng, shopname, rating, active }: Shop, index: number): void {
    this.maps.addMarker(index, mapid, lat, lng, shopname, rating, active);
  }

  /**
   * Sends no circle, so the request itself sets no limit on the distance. The result is undefined
   * if the reply has no shop in it.
   */
  protected async askPhone(shopphone: string): Promise<Shop | undefined> {
    const search = {
      shopphone,
      cusphone: this.phone,
      shopid: this.chosen ?? '',
      currentDate: this.scrpt.newdate().toISOString(),
    };
    return (await this.authSevice.postData(search, 'srchmrchnt')).mrchphn;
  }

  /**
   * Sends the whole stored record, not just the phone number.
   */
  protected askMail() {
    return this.authSevice.postData(this.userDetails, 'emailvalidatecus');
  }

  /**
   * The ids go along with the call itself, so `senddata` isn't touched here, unlike in
   * `openRequest`.
   */
  protected openDetails({ mapid, shopid }: Shop): void {
    this.pages.open('/requ', { id: mapid, shopid });
  }

  /**
   * The rows must be in `senddata` before the navigation starts, because the route carries no data
   * of its own.
   */
  protected openRequest(shops: Shop[]): void {
    this.scrpt.senddata = { shops };
    void this.nav.navigateForward('/reqall');
  }
}
