import type { Circle, Digit, EmailCheck, Unread } from './common';

/** Shops and their customers. */
export interface ProductsApi {
  cusdetails: { sent: { userid: Digit; cusphone: string }; reply: { cusData1?: { cusname: string } } };
  /** A code to a new number of a shop customer; without `usersData` the number is taken. */
  cusphnupdotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  emailvalidatecus: EmailCheck<{ userid: Digit; cusphone: string }>;
  mapview: { sent: ShopSearch; reply: { locations?: Shop[] } };
  registerPush: Unread<CustomerDevice>;
  /** A code for a sign-in, or with `vntcusid` one to an event user's new number. */
  sendotp: {
    sent: { cusphone: string; hashcode: string; vntcusid?: Digit };
    reply: { usersData?: { cusphone: string } };
  };
  shoplist: {
    sent: { a: string; latt: string; lngg: string; mapid: string; shopicon: string };
    reply: { shopyData?: ShopType[] };
  };
  /** The shop with a phone number. */
  srchmrchnt: {
    sent: { shopphone: string; cusphone: string; shopid: Digit; currentDate: string };
    reply: { mrchphn?: Shop; error?: unknown };
  };
  /** Whether a number has an account; with one, the reply serves as its sign-in record. */
  user: { sent: { cusphone: string }; reply: { userData?: ShopCustomer } };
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

/** Where a customer's phone can be reached by the push service. */
export interface CustomerDevice {
  uuId: string;
  pushToken: string;
  cusphone: string;
  userid: Digit;
}
