import type { Coordinate, Digit } from '../../api/common';
import type { ServiceOrder, ServiceReply, ShopOrderRecord, ShopReply } from '../../api/orders';
import { accountCodes, same } from './codes';

/** Who an order goes to, and where customer and goods or customer and professional meet. */
export interface Party {
  way: { label: string; text: string; img: string };
  /** The text in place of `type` and `contact` if the account is deleted; otherwise empty. */
  deleted: string;
  type?: { label: string; name: string; icon: string };
  contact?: { label: string; name: string; phone: string };
  place: { label: string; address: string; lat: Coordinate; lng: Coordinate };
  /** True if the goods or the professional come to the customer. */
  isAtHome: boolean;
}

/** What a customer asked for. */
export interface Asked {
  pictures?: string[];
  text?: string;
  party: Party;
}

/** `icons` is the server's folder of type icons, `pickup` the name of the shop's address. */
export function shopParty(order: ShopReply | ShopOrderRecord, icons: string, pickup: string): Party {
  const home = same(order.deliverytype, 1);
  const { shopid, shopicon_dir, shoptype, shopname, shopphone } = order;
  return {
    way: {
      label: 'Delivery Type',
      text: home ? 'Door Delivery' : 'PickUp',
      img: home ? 'door_delivery' : 'pickup',
    },
    deleted: same(order.mapactive, accountCodes.deleted) ? 'Shop Account seems to be Deleted.' : '',
    ...(same(order.mapactive, accountCodes.active) && {
      type: { label: 'Shop Type', name: shoptype, icon: icon(icons, shopid, shopicon_dir) },
      contact: { label: 'Shop Details', name: shopname, phone: shopphone },
    }),
    place: home
      ? customerPlace('Delivery Address -', order)
      : { label: pickup, address: order.shopaddress, lat: order.shoplat, lng: order.shoplng },
    isAtHome: home,
  };
}

/** The words in which pages differ. */
export interface VisitWords {
  toCustomer: string;
  customerPlace: string;
  professionalPlace: string;
}

export function serviceParty(order: ServiceReply | ServiceOrder, icons: string, words: VisitWords): Party {
  const home = same(order.hmvst, 1);
  const { srvctypeid, srvcicon_dir, srvctypenm, srvcphone } = order;
  const [name, address, lat, lng] =
    'srvcnm' in order
      ? [order.srvcnm, order.shopaddress, order.shoplat, order.shoplng]
      : [order.shopname, order.srvcaddress, order.srvclat, order.srvclng];
  return {
    way: {
      label: 'Visiting Type',
      text: home ? words.toCustomer : "Visit to Professional's Place",
      img: home ? 'homevist' : 'cusvisit',
    },
    deleted: same(order.usractive, accountCodes.deleted)
      ? 'Service Provider Account seems to be Deleted.'
      : '',
    ...(same(order.usractive, accountCodes.active) && {
      type: { label: 'Service Type', name: srvctypenm, icon: icon(icons, srvctypeid, srvcicon_dir) },
      contact: { label: 'Service Details', name, phone: srvcphone },
    }),
    place: home
      ? customerPlace(words.customerPlace, order)
      : { label: words.professionalPlace, address, lat, lng },
    isAtHome: home,
  };
}

/** The picture of a type of shops or services, or the app's own where the type has none. */
export function icon(folder: string, id: Digit, has: unknown): string {
  return has ? `${folder}${id}.png` : 'assets/imgs/shopi.png';
}

function customerPlace(
  label: string,
  order: { cusaddress: string | null; cuslat: Coordinate; cuslng: Coordinate },
): Party['place'] {
  return { label, address: order.cusaddress ?? '', lat: order.cuslat, lng: order.cuslng };
}
