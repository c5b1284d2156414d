import type { Coordinate, Digit, ShopAccounts } from './common';
import type { Shop, ShopItem } from './products';
import type { Professional, RateRow } from './services';

/** What became of a shop customer's requests and orders. */
export interface ShopOrdersApi {
  /** The customer takes what the shop has answered, with or without a payment. */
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

/** What became of a service customer's requests. */
export interface ServiceOrdersApi {
  fullst: { sent: RequestToProfessionals; reply: { success?: unknown } };
  /** The order itself comes first. */
  orderdetails: {
    sent: { trnsid: Digit | null };
    reply: { orderHistoryData?: [ServiceOrder, ...unknown[]] };
  };
  rating: { sent: OrderRating; reply: { ratinga?: unknown } };
  requestsent: { sent: { cusphone: string; userid: Digit }; reply: { reqsentData?: ServiceOrderRow[] } };
  /** The services of one order. */
  rtcrdlst: { sent: ServicesQuestion; reply: { rtcrdData?: ListedService[] } };
  /** The professional is there: `otp` is the code that the professional tells or shows. */
  scansts: {
    sent: { trnsid: Digit; srvcid: Digit; srvcphone: string; merorddisdate: Date; otp: string };
    /** "No access" for a wrong code, "already exists" when the presence was captured before. */
    reply: { success?: unknown; error?: { text: string } };
  };
  srvcacceptedorder: { sent: ServiceAnswer; reply: { success?: unknown } };
  srvcdenyorder: { sent: ServiceAnswer; reply: { success?: unknown } };
  srvcorderview: { sent: ServiceAnswer; reply: { orderedData?: ServiceReply[] } };
}

/** The record of every question and answer about replies. */
interface Answer {
  userid: Digit;
  id: '';
  shopname: '';
  reqid: '';
  trnsid: Digit;
  cusphone: string;
  /** Why the customer denies. */
  reason: string;
  cusdenydate: Date | '';
  cusaccdate: Date | '';
  /** In milliseconds. */
  currDate: number;
  /** How the customer has paid. */
  pymntmd: string;
  /** What shows the payment. */
  scrnsht: string;
  /** "2" with a payment, "0" without; empty in other questions. */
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
  // Set for each picture of the request, and of the answer.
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
  /** Before discount and tax. */
  orgprice: Digit | null;
  itmdscttl1: Digit | null;
  /** To pay. */
  amt: Digit;
  /** The order that this one follows; its fee covers both when `addreqflg` is 1. */
  fllw_trnsid: Digit | null;
  addreqflg: Digit | null;
}

/** How far an order has come, when it ends, and what its customer thinks of it. */
interface Outcome {
  active: Digit;
  /** In seconds; older orders have milliseconds. */
  cusreqenddate: Digit;
  /** How the customer has paid. */
  pymntmd: string | null;
  reason: string | null;
  rating: Digit | null;
  ratetext: string | null;
  datefdbck: string | null;
}

interface FromShop extends Order {
  /** "1" an order of listed items, "0" a free request. */
  nvntryflg: Digit;
  /** "1" door delivery, "0" pick-up. */
  deliverytype: Digit;
  /** Whether the shop's account is active ("1") or deleted ("3"). */
  mapactive: Digit;
  /** The type of the shop. */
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
  /** "1" when the shop takes payment at once. */
  pymntvlblty: Digit;
  /** "1" pay before, "2" at the shop or on delivery, "3" either. */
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
  // The ordered items and how many of each, both joined with ",".
  nvntryid: Digit;
  count: Digit;
  scrnsht: string;
  blnc: Digit | null;
  crdtdbtflg: string | null;
}

interface FromProfessional extends Order {
  active: Digit;
  /** "1" an order of the rate card, "0" a free request. */
  rtcrdflg: Digit;
  /** "1" a visit to the customer, "0" to the professional. */
  hmvst: Digit;
  /** Whether the professional's account is active ("1") or deleted ("3"). */
  usractive: Digit;
  srvctypeid: Digit;
  srvcicon_dir: string;
  srvctypenm: string;
  srvcphone: string;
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
  /** The ordered services and how many of each, both joined with ",". */
  rtcrdid: Digit;
  count: Digit | null;
  /** When the professional's presence was verified, the work done, and the amount paid. */
  srvcdisdate: string | null;
  srvcdeldate: string | null;
  srvcpaiddate: string | null;
}

/** "+" the shop owes the customer, "-" the customer owes the shop. */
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

/** An order in the list of all that were sent. */
interface OrderRow {
  trnsid: Digit;
  active: Digit;
  /** In seconds; older orders have milliseconds. */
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
  /** The customer's day, as "Thu Jan 01 2026". */
  feedbackdate: string;
}

export interface ItemsQuestion {
  /** Of the customer, where the sign-in record has one. */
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

/** Some servers don't tell the GST of an item in rupees. */
export type ListedItem = Omit<ShopItem, 'flag' | 'gstperamt'> & { gstperamt?: Digit };
export type ListedService = Omit<RateRow, 'flag'>;

interface RequestToAll<Row> {
  avatar: string;
  avatar1: string;
  avatar2: string;
  cusname: string;
  cusaddress: string;
  cusaddsid: Digit;
  /** Which of the customer's addresses. */
  add: string;
  reqcontent: string;
  cusreqsentdate: Date;
  // The moment of sending, two minutes later, and two days after that, in milliseconds.
  cusreqchkdate: number;
  cusreqallenddate: number;
  cusreqenddate: number;
  /** Who is asked. */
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
