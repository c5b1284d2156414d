import type {
  Circle,
  Coordinate,
  Digit,
  EmailCheck,
  NumberChange,
  PricedRow,
  Rating,
  RequestContent,
  SavedAddresses,
  ShopAccounts,
  ThreeAddresses,
  Unread,
} from './common';
import type { CustomerProfile } from './profiles';

/** Shops and their customers. */
export interface ProductsApi {
  cusdetails: {
    sent: { userid: Digit; cusphone: string };
    reply: { cusData1?: CustomerDetails & CustomerProfile };
  };
  /** A code to a new number of a shop customer; without `usersData` the number is taken. */
  cusphnupdotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  emailvalidatecus: EmailCheck<{ userid: Digit; cusphone: string }>;
  mapview: { sent: ShopSearch; reply: { locations?: Shop[] } };
  /** A shop with its items; 0 in place of the shop when it has been deleted. */
  merimage: { sent: ShopRequest; reply: { imageData?: [ShopProfile | Digit, ShopItem[]] } };
  /** A request for what the shop's list lacks. */
  newrequest: { sent: ShopRequest; reply: { success?: unknown } };
  /** An order of listed items. */
  nvntryrequest: { sent: ShopRequest; reply: { success?: unknown } };
  /** Signs a number in, or registers it. `Mail` tells that another account has the e-mail address. */
  otpverify: { sent: CustomerRegistration; reply: { userData?: ShopCustomer; Mail?: unknown } };
  registerPush: Unread<CustomerDevice>;
  /** A free request to a shop without a list. */
  request: { sent: ShopRequest; reply: { success?: unknown } };
  /** A code for a sign-in, or with `vntcusid` one to an event user's new number. */
  sendotp: {
    sent: { cusphone: string; hashcode: string; vntcusid?: Digit };
    reply: { usersData?: { cusphone: string } };
  };
  shoplist: {
    sent: { a: string; latt: string; lngg: string; mapid: string; shopicon: string };
    reply: { shopyData?: ShopType[] };
  };
  shoprating: { sent: { mapid: Digit; shopid: Digit }; reply: { shoprating?: Rating[] } };
  /** The shop with a phone number. */
  srchmrchnt: {
    sent: { shopphone: string; cusphone: string; shopid: Digit; currentDate: string };
    reply: { mrchphn?: Shop; error?: unknown };
  };
  /** Whether a number has an account; with one, the reply serves as its sign-in record. */
  user: { sent: { cusphone: string }; reply: { userData?: ShopCustomer } };
  userchngphneno: NumberChange<
    { cusphone: string; profiledited: string; userid: Digit; ldusercusphone: string; hashcode: '' },
    ShopCustomer
  >;
}

export interface CustomerDetails extends SavedAddresses {
  cusname: string;
  cusemail: string;
}

export interface ShopProfile extends ShopAccounts {
  mapid: Digit;
  shopname: string;
  shopaddress: string;
  shopphone: string;
  shopemail: string;
  /** Names the shop's address. */
  meraddsid: Digit;
  /** "1" open, "0" closed. */
  active: Digit;
  // Set for each picture that the shop has.
  menucard: string;
  menucard1: string;
  menucard2: string;
  /** "1" when the shop delivers. */
  chkdl: Digit;
  /** The fee of a delivery, in rupees. */
  dlvrymnt: Digit;
  /** "1" when delivery is free. */
  frdlvry: Digit;
  /** "1" pay before, "2" at the shop or on delivery, "3" either. */
  pymntmd: Digit;
  /** "1" when the shop takes payment at once. */
  pymntvlblty: Digit;
}

export interface ShopItem extends PricedRow {
  nvntryid: Digit;
  /** Pieces in one unit. */
  qntty: Digit;
  wght: Digit;
  /** What the weight is measured in. */
  units: string;
}

/** Every request to a shop travels as this one record. */
export interface ShopRequest extends RequestContent {
  userid: Digit;
  mapid: Digit;
  shopname: string;
  shopid: Digit;
  shopphone: string;
  shopemail: string;
  meraddsid: Digit;
  shopaddress: string;
  cusname: string;
  cusphone: string;
  cusemail: string;
  cusaddsid: Digit;
  cusaddress: string;
  /** "1" door delivery, "0" pick-up. */
  delivery: string;
  cusreqenddate: number | '';
  cusreqsentdate: Date | '';
  add: string;
  chkdl: Digit;
  pstlCd: '';
  // The ordered items: ids, counts and discounts, each joined with "," in the same order.
  nvntryid: string;
  count: string;
  itmdscnt: string;
  fllttl: string;
  itmttl: string;
  orgprice: string;
  itmdscttl1: string;
  ovrllgst: string;
  scrnsht: string;
  /** "2" when a payment goes along, for the shop to approve. */
  paysts: string;
  pymntmd: Digit;
  pymntvlblty: Digit;
  dlvrymnt: Digit;
  frdlvry: Digit;
  shopactive: Digit;
  lat: Coordinate;
  lng: Coordinate;
}

export interface ShopSearch extends Circle {
  /** The type; empty for all of them, absent before the user has chosen. */
  shopid?: Digit;
  cusphone: string;
  /** "1" door delivery, "0" pickup, empty for either. */
  dly: string;
  currentDate: string;
}

export interface Shop {
  mapid: Digit;
  /** Its type. */
  shopid: Digit;
  shopname: string;
  shopaddress: string;
  shopphone: string;
  lat: number;
  lng: number;
  /** Empty while nobody has rated. */
  rating: Digit;
  /** 1 open. */
  active: Digit;
  // Set for each picture that the shop has.
  menucard: string;
  menucard1: string;
  menucard2: string;
}

export interface ShopType {
  shopid: Digit;
  shoptype: string;
  /** Set when the type has an icon. */
  shopicon_dir: string;
}

export interface ShopCustomer {
  userid: Digit;
  cusphone: string;
  cusname: string;
  cusemail: string;
  cusaddress: string;
  cuswaddress: string;
  cusoaddress: string;
}

/** The record with which shop customers and event users sign in or register; each fills members of its own. */
export interface CustomerRegistration extends ThreeAddresses {
  /** The one-time password. */
  code: string;
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
  cusregdt: Date | '';
  split_cusaddress: string;
  prtcpntnm: string;
  prtcpntemail: string;
  prtcpntgndr: string | null;
  /** A day, as "2000-05-07". */
  prtcpntdbh: string | null;
  prtcpntocptn: string | null;
  nmorg: string;
  edqlfctn: string;
  qulfctn: string;
  dffrntlyabld: string;
  lnkdyn: string;
  wbst: string;
  /** Whether the user comes to register. */
  nwrgstrt: boolean;
  /** The page that confirms an e-mail address. */
  link: string;
}

/** Where a customer's phone can be reached by the push service. */
export interface CustomerDevice {
  uuId: string;
  pushToken: string;
  cusphone: string;
  userid: Digit;
}
