import type { Coordinate, Digit, ShopAccounts } from './common';
import type { Shop, ShopItem } from './products';
import type { Professional, RateRow } from './services';

/** A shop customer's requests and orders, from the shops' replies to the ratings. */
export interface ShopOrdersApi {
  /** Accepts a shop's reply, with or without a payment. */
  acceptedorder: { sent: ShopAnswer; reply: { success?: unknown } };
  /** The running balances with all shops. */
  chkmerbln: { sent: { cusphone: string; userid: Digit }; reply: { AcctbsdcusData?: ShopAccount[] } };
  denyorder: { sent: ShopAnswer; reply: { success?: unknown } };
  /** One request to many shops. */
  fullst: { sent: RequestToShops; reply: { success?: unknown } };
  /** The items of one order. */
  nvntrylst: { sent: ItemsQuestion; reply: { nvntryData?: ListedItem[] } };
  orderdetails: { sent: { trnsid: Digit | null }; reply: { orderHistoryData?: ShopOrderRecord } };
  /** What shops have answered, and the balances with them. */
  orderview: { sent: ShopAnswer; reply: { orderedData?: [ShopReply[], Balance[]?] } };
  rating: { sent: OrderRating; reply: { ratinga?: unknown } };
  requestsent: { sent: { cusphone: string; userid: Digit }; reply: { reqsentData?: ShopOrderRow[] } };
}

/** A service customer's requests and orders, from the professionals' replies to the ratings. */
export interface ServiceOrdersApi {
  fullst: { sent: RequestToProfessionals; reply: { success?: unknown } };
  /** The order is the first entry of the reply; the app ignores the others. */
  orderdetails: {
    sent: { trnsid: Digit | null };
    reply: { orderHistoryData?: [ServiceOrder, ...unknown[]] };
  };
  rating: { sent: OrderRating; reply: { ratinga?: unknown } };
  requestsent: { sent: { cusphone: string; userid: Digit }; reply: { reqsentData?: ServiceOrderRow[] } };
  /** The services of one order. */
  rtcrdlst: { sent: ServicesQuestion; reply: { rtcrdData?: ListedService[] } };
  /** Confirms the professional's arrival. `otp` is the code that the professional tells, or shows as a QR code. */
  scansts: {
    sent: { trnsid: Digit; srvcid: Digit; srvcphone: string; merorddisdate: Date; otp: string };
    /** The error is "No access" for a wrong code, "already exists" if the arrival was confirmed before. */
    reply: { success?: unknown; error?: { text: string } };
  };
  srvcacceptedorder: { sent: ServiceAnswer; reply: { success?: unknown } };
  srvcdenyorder: { sent: ServiceAnswer; reply: { success?: unknown } };
  srvcorderview: { sent: ServiceAnswer; reply: { orderedData?: ServiceReply[] } };
}

/** What is sent to load the replies of shops or professionals to a customer, and to accept or deny one of them. */
interface Answer {
  userid: Digit;
  id: '';
  shopname: '';
  reqid: '';
  trnsid: Digit;
  cusphone: string;
  /** Why the customer denies the reply. */
  reason: string;
  cusdenydate: Date | '';
  cusaccdate: Date | '';
  /** The current time, in milliseconds. */
  currDate: number;
  /** The payment mode, such as "gglpy"; empty without a payment. */
  pymntmd: string;
  /** The screenshot of the payment, as a data URL. */
  scrnsht: string;
  /** "2" if the customer accepts with a payment, "0" without one; else empty. */
  paysts: '' | '0' | '2';
}

export interface ShopAnswer extends Answer {
  mapid: Digit;
  shopphone: string;
}

export interface ServiceAnswer extends Answer {
  srvcid: Digit;
  srvcphone: string;
}

/** What orders of shops and of professionals have in common. */
interface Order {
  trnsid: Digit;
  cusreqsentdate: string | null;
  /** When the other side answered. */
  merorddate: string | null;
  // Flags for the pictures of the customer's request, and of the reply: each is empty if there is none.
  reqimg1: string;
  reqimg2: string;
  reqimg3: string;
  orderimg1: string;
  orderimg2: string;
  orderimg3: string;
  reqcontent: string | null;
  cusaddress: string | null;
  cuslat: Coordinate;
  cuslng: Coordinate;
  /** The price before discount and tax. */
  orgprice: Digit | null;
  /** The sum of the discounts on all items or services. */
  itmdscttl1: Digit | null;
  /** The price to pay. */
  amt: Digit;
  /** The id of the order that this one adds to. If `addreqflg` is 1, that order's fee covers this one, too. */
  fllw_trnsid: Digit | null;
  addreqflg: Digit | null;
}

/** The state of an order (`active`, as in `orderCodes`), the time when it expires, and the customer's rating. */
interface Outcome {
  active: Digit;
  /** When the order expires: in seconds, for older orders in milliseconds. */
  cusreqenddate: Digit;
  /** The payment mode, such as "gglpy". */
  pymntmd: string | null;
  reason: string | null;
  rating: Digit | null;
  ratetext: string | null;
  datefdbck: string | null;
}

interface FromShop extends Order {
  /** "1" an order of listed items, "0" a free-text request. */
  nvntryflg: Digit;
  /** "1" door delivery, "0" pick-up. */
  deliverytype: Digit;
  /** Whether the shop's account is active ("1") or deleted ("3"). */
  mapactive: Digit;
  /** The id of the type of shop, such as grocery. The shop's own id is `mapid`. */
  shopid: Digit;
  shopicon_dir: string;
  shoptype: string;
  shopname: string;
  shopphone: string;
  shopaddress: string;
  shoplat: Coordinate;
  shoplng: Coordinate;
  ovrllgst: Digit | null;
  /** "1" when the delivery is free. */
  frdlvry: Digit;
  dlvrymnt: Digit | null;
}

export interface ShopReply extends FromShop, ShopAccounts {
  mapid: Digit;
  /** "1" if the shop accepts payments by phone now. */
  pymntvlblty: Digit;
  /** When the customer pays: "1" before the delivery, "2" at the shop or on delivery, "3" either. */
  pymntmd: Digit;
}

export interface ShopOrderRecord extends FromShop, Outcome {
  /** 0 not paid, 2 paid and not yet approved, 1 approved, 3 refunded. */
  shppd: Digit;
  /** Why the shop denies: "1" not paid, "2" a wrong number, "3" something else, "0" nothing chosen. */
  selectrsn: Digit | null;
  merpaiddate: string | null;
  merdisdate: string | null;
  merdeldate: string | null;
  // The ids of the ordered items and the number of each, both joined with ",".
  nvntryid: Digit;
  count: Digit;
  scrnsht: string;
  blnc: Digit | null;
  crdtdbtflg: string | null;
}

interface FromProfessional extends Order {
  active: Digit;
  /** "1" an order of listed services, "0" a free-text request. */
  rtcrdflg: Digit;
  /** "1" a visit to the customer, "0" to the professional. */
  hmvst: Digit;
  /** Whether the professional's account is active ("1") or deleted ("3"). */
  usractive: Digit;
  srvctypeid: Digit;
  srvcicon_dir: string;
  srvctypenm: string;
  srvcphone: string;
  /** The sum of the taxes on all services. For an order from a shop, `ovrllgst` has it. */
  itmorggst1: Digit | null;
  /** "1" when the visit is free. */
  frvst: Digit;
  vstmnt: Digit | null;
}

export interface ServiceReply extends FromProfessional, ShopAccounts {
  srvcid: Digit;
  srvcnm: string;
  shopaddress: string;
  shoplat: Coordinate;
  shoplng: Coordinate;
  pymntvlblty: Digit;
  pymntmd: Digit;
}

export interface ServiceOrder extends FromProfessional, Outcome {
  shopname: string;
  srvcaddress: string;
  srvclat: Coordinate;
  srvclng: Coordinate;
  // The ids of the ordered services and the number of each, both joined with ",".
  rtcrdid: Digit;
  count: Digit | null;
  // When the professional's arrival was confirmed, the work was finished, and the amount was paid.
  srvcdisdate: string | null;
  srvcdeldate: string | null;
  srvcpaiddate: string | null;
}

/** The balance between a customer and a shop. `crdtdbtflg` is "+" if the shop owes it, "-" if the customer does. */
export interface Balance {
  mapid: Digit;
  blnc: Digit;
  crdtdbtflg: string;
}

export interface ShopAccount {
  merid: Digit;
  shopname: string;
  shopphone: string;
  shopaddress: string;
  lat: Coordinate;
  lng: Coordinate;
  blnc: Digit;
  crdtdbtflg: string;
}

/** A row in the list of all orders that a customer has sent. */
interface OrderRow {
  trnsid: Digit;
  active: Digit;
  /** When the order expires: in seconds, for older orders in milliseconds. */
  cusreqenddate: Digit;
  amt: Digit | null;
  shopname: string;
  /** Whether the other side's account is deleted ("3"). */
  usractive: Digit;
}

export interface ShopOrderRow extends OrderRow {
  mapid: Digit;
  shopid: Digit;
  shopicon_dir: string;
  shppd: Digit;
  selectrsn: Digit | null;
  deliverytype: Digit;
}

export interface ServiceOrderRow extends OrderRow {
  srvcid: Digit;
  srvctypeid: Digit;
  srvcicon_dir: string;
}

export interface OrderRating {
  trnsid: Digit;
  rating: number;
  ratetext: string;
  /** The date on the customer's phone, as "Thu Jan 01 2026". */
  feedbackdate: string;
}

export interface ItemsQuestion {
  /** The customer's own `mapid`, if the sign-in record has one. */
  mapid?: Digit;
  shopid: '2';
  nvntryid: string;
  count: string;
  fllttl: '';
  frdlvry: Digit;
  dlvrymnt: Digit | null;
  deliverytype: Digit;
}

export interface ServicesQuestion {
  srvcid: Digit;
  srvctypeid: '';
  rtcrdid: string;
  count: string;
  fllttl: '';
  frvst: Digit;
  vstmnt: Digit | null;
  hmvst: Digit;
}

/** An item of an order. Some servers leave out `gstperamt`, its GST in rupees. */
export type ListedItem = Omit<ShopItem, 'flag' | 'gstperamt'> & { gstperamt?: Digit };
export type ListedService = Omit<RateRow, 'flag'>;

interface RequestToAll<Row> {
  avatar: string;
  avatar1: string;
  avatar2: string;
  cusname: string;
  cusaddress: string;
  cusaddsid: Digit;
  /** Which of the customer's addresses it is: "home", "work" or "other". */
  add: string;
  reqcontent: string;
  cusreqsentdate: Date;
  // The moment of sending, two minutes later, and two days after that, in milliseconds.
  cusreqchkdate: number;
  cusreqallenddate: number;
  cusreqenddate: number;
  /** The shops or professionals that get the request. */
  rows: (Row & { selected: 1 })[];
}

export interface RequestToShops extends RequestToAll<Shop> {
  userid: Digit;
  cusphone: string;
  cusemail: string;
  lat: Coordinate;
  lng: Coordinate;
  /** "1" door delivery, "0" pick-up. */
  delivery: string;
}

export interface RequestToProfessionals extends RequestToAll<Professional> {
  srvccusid: Digit;
  srvccusphn: string;
  cusmail: string;
  /** "1" a visit to the customer, "0" to the professional. */
  hmvst: string;
}
