/*
 * Turns the server's rows for shop orders and service orders into one shape, so that a single list
 * can show both. Each of the two functions adds its own icon, name, badge, state and stamp to the
 * id and price that `common` works out. The caller supplies the current time and the icon folder,
 * so nothing here reads a clock or a service.
 */
import type { Digit } from '../../api/common';
import type { ServiceOrderRow, ShopOrderRow } from '../../api/orders';
import { accountCodes, isOneOf, same } from '../rules/codes';
import { priceText } from '../rules/money';
import { icon } from '../rules/order-party';
import { orderCodes, serviceStates, shopStates, stateTexts } from '../rules/order-states';
import { paymentCodes } from '../rules/payment';
import type { Stamp } from '../shared/lists/stamped-card';

/** One order in the list of all that a customer has sent. */
export interface OrderRow {
  id: Digit;
  icon: string;
  name: string;
  badge: string;
  state: string;
  /** The price; empty until the shop or the professional has answered. */
  amount: string;
  stamp?: Stamp;
}

/**
 * A deleted shop loses its name, and the badge then shows the shop's number in place of the
 * order's. Of the state texts only the first is used, and none gives an empty state.
 */
export function shopRow(row: ShopOrderRow, now: number, icons: string): OrderRow {
  const deleted = same(row.usractive, accountCodes.deleted);
  return {
    ...common(row),
    icon: icon(icons, row.shopid, row.shopicon_dir),
    name: deleted ? 'Shop Account seems to be Deleted.' : row.shopname || 'N/A',
    badge: deleted ? `Shop ID: ${row.mapid}` : `ID: ${row.trnsid}`,
    state: stateTexts(shopStates, row, now)[0] ?? '',
    stamp: isPaid(row) ? 'paid' : isCancelled(row) ? 'cancelled' : undefined,
  };
}

/**
 * Follows the same steps as for shops, but the only stamp is 'cancelled'.
 */
export function serviceRow(row: ServiceOrderRow, now: number, icons: string): OrderRow {
  const deleted = same(row.usractive, accountCodes.deleted);
  return {
    ...common(row),
    icon: icon(icons, row.srvctypeid, row.srvcicon_dir),
    name: deleted ? 'Service Provider Account seems to be Deleted.' : row.shopname || 'N/A',
    badge: deleted ? `Service ID: ${row.srvcid}` : `ID: ${row.trnsid}`,
    state: stateTexts(serviceStates, row, now)[0] ?? '',
    stamp: isCancelled(row) ? 'cancelled' : undefined,
  };
}

function common({ trnsid, active, amt }: ShopOrderRow | ServiceOrderRow) {
  // The code may be a string, so it is made a number before comparing: '10' counts as 10. An order
  // denied after the answer keeps its price, and a missing `amt` gives no amount.
  return { id: trnsid, amount: Number(active) >= orderCodes.answered && amt ? `₹${priceText(amt)}/-` : '' };
}

/** A confirmed order is paid once the shop has approved the payment. */
function isPaid({ active, shppd }: ShopOrderRow): boolean {
  const { confirmed, reconfirmed, finished, done } = orderCodes;
  // Approval alone isn't enough: it counts only while the order is confirmed or reconfirmed.
  const approved = isOneOf(active, [confirmed, reconfirmed]) && same(shppd, paymentCodes.paid);
  // Finished and done orders count as paid whatever `shppd` says.
  return approved || isOneOf(active, [finished, done]);
}

function isCancelled({ active }: ShopOrderRow | ServiceOrderRow): boolean {
  return isOneOf(active, [orderCodes.denied, orderCodes.deniedByCustomer, orderCodes.deniedLater]);
}
