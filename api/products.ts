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
  /** Sends a one-time password to a customer's new number. Without `usersData` in the reply, the number is taken. */
  cusphnupdotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  emailvalidatecus: EmailCheck<{ userid: Digit; cusphone: string }>;
  mapview: { sent: ShopSearch; reply: { locations?: Shop[] } };
  /** A shop with its items; 0 in place of the shop when it has been deleted. */
  merimage: { sent: ShopRequest; reply: { imageData?: [ShopProfile | Digit, ShopItem[]] } };
  /** A request for something that the shop doesn't list. */
  newrequest: { sent: ShopRequest; reply: { success?: unknown } };
  /** An order of listed items. */
  nvntryrequest: { sent: ShopRequest; reply: { success?: unknown } };
  /** Signs a user in, or registers a new one. `Mail` means that another account has the e-mail address. */
  otpverify: { sent: CustomerRegistration; reply: { userData?: ShopCustomer; Mail?: unknown } };
  registerPush: Unread<CustomerDevice>;
  /** A free-text request to a shop that lists no items. */
  request: { sent: ShopRequest; reply: { success?: unknown } };
  /** Sends a one-time password for a sign-in, or with `vntcusid` to an event user's new number. */
  sendotp: {
    sent: { cusphone: string; hashcode: string; vntcusid?: Digit };
    reply: { usersData?: { cusphone: string } };
  };
  shoplist: {
    sent: { a: string; latt: string; lngg: string; mapid: string; shopicon: string };
    reply: { shopyData?: ShopType[] };
  };
  shoprating: { sent: { mapid: Digit; shopid: Digit }; reply: { shoprating?: Rating[] } };
  /** Finds a shop by its phone number. */
  srchmrchnt: {
    sent: { shopphone: string; cusphone: string; shopid: Digit; currentDate: string };
    reply: { mrchphn?: Shop; error?: unknown };
  };
  /** Looks up the account of a phone number. The app stores the whole reply as the sign-in record. */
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
  /** The id of the shop's address. */
  meraddsid: Digit;
  /** "1" open, "0" closed. */
  active: Digit;
  // Flags: each is empty if the shop has no such picture.
  menucard: string;
  menucard1: string;
  menucard2: string;
  /** "1" when the shop delivers. */
  chkdl: Digit;
  /** The fee of a delivery, in rupees. */
  dlvrymnt: Digit;
  /** "1" when delivery is free. */
  frdlvry: Digit;
  /** When customers pay: "1" before the delivery, "2" at the shop or on delivery, "3" either. */
  pymntmd: Digit;
  /** "1" if the shop accepts payments by phone now. */
  pymntvlblty: Digit;
}

export interface ShopItem extends PricedRow {
  nvntryid: Digit;
  /** The number of pieces that are sold as one. */
  qntty: Digit;
  wght: Digit;
  /** The unit of the weight, such as "kg". */
  units: string;
}

/** The record with which every kind of request is sent to a shop. */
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
  /** "2" if the customer has paid, and the shop is to approve the payment. */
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
  /** The type of shop; empty for all types, absent before the user has chosen. */
  shopid?: Digit;
  cusphone: string;
  /** "1" door delivery, "0" pickup, empty for either. */
  dly: string;
  currentDate: string;
}

export interface Shop {
  mapid: Digit;
  /** The type of the shop. */
  shopid: Digit;
  shopname: string;
  shopaddress: string;
  shopphone: string;
  lat: number;
  lng: number;
  /** Empty while nobody has rated the shop. */
  rating: Digit;
  /** 1 open. */
  active: Digit;
  // Flags: each is empty if the shop has no such picture.
  menucard: string;
  menucard1: string;
  menucard2: string;
}

export interface ShopType {
  shopid: Digit;
  shoptype: string;
  /** A flag, empty if the type has no icon. */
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

/** The record with which shop customers and event users sign in or register. Each kind of user fills other members. */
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
  /** True if the number has no account yet. */
  nwrgstrt: boolean;
  /** The page that confirms an e-mail address. */
  link: string;
}

/** A customer's phone, as it is registered for push notifications. */
export interface CustomerDevice {
  uuId: string;
  pushToken: string;
  cusphone: string;
  userid: Digit;
}
