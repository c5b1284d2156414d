/** A code that the server sends as digits or as a number; compare it with `same` of app/rules/codes. */
export type Digit = string | number;

/** An address in parts: flat, street, area, city, district, state, pin code and country. An unknown part is absent. */
export interface AddressParts {
  sbthrghfr?: string;
  thrghfr?: string;
  sbLclty?: string;
  lclty?: string;
  sbAdmnstrtvr?: string;
  admnstrtvr?: string;
  pstlCd?: string;
  ctryNm?: string;
}

type Prefixed<Prefix extends string> = {
  [Part in keyof AddressParts as `${Prefix}${Part}`]: AddressParts[Part];
};

/** A degree of latitude or longitude; empty until a place is pinned. */
export type Coordinate = number | '';

/** The home, work and other address of a customer, each with its parts, one line of text and a position. */
export interface ThreeAddresses extends AddressParts, Prefixed<'wrk'>, Prefixed<'othr'> {
  cusaddress: string;
  cushlat: Coordinate;
  cushlng: Coordinate;
  cuswaddress: string;
  cuswlat: Coordinate;
  cuswlng: Coordinate;
  cusoaddress: string;
  cusolat: Coordinate;
  cusolng: Coordinate;
}

/** A payment app, as it is named within members for accounts: `vntgglpyupi` is a UPI id for Google Pay. */
export type PaymentApp = 'gglpy' | 'pytm' | 'phnpe';

/** An account in a payment app: a UPI id or a phone number. */
export type AppAccount = `${PaymentApp}${'upi' | 'nmbr'}`;
/** An account to pay to: one in a payment app, or a bank account with its IFSC code. */
export type AccountName = AppAccount | 'accno' | 'ifsc';
export type Accounts<Owner extends string> = Record<`${Owner}${AccountName}`, string>;

/** The accounts to which an organiser or a shop is paid; a missing account is empty. */
export type PayeeAccounts = Accounts<'vnt'>;

/** The payment accounts in the profile of a shop or a professional; `payeeAccounts` turns them into `PayeeAccounts`. */
export type ShopAccounts = Accounts<'shp'>;

/** The members that items of a shop and services of a rate card share. Amounts are per unit. */
export interface PricedRow {
  items: string;
  /** The name in another language. */
  itemslng: string | null;
  /** A flag, empty if there is no picture. */
  itmsimg: string;
  /** 1 available, 2 not. */
  flag: Digit;
  /** The price before discount and GST. */
  orgamt: Digit;
  /** The price to pay. */
  amt: Digit;
  /** "1" when there is a discount. */
  dscuntflg: Digit;
  dscnttyp: 'prz' | 'prcntg' | '';
  // The discount: in rupees (`dscntprz`), or in per cent and what that makes in rupees.
  dscntprz: Digit;
  dscntprcntg: Digit;
  dscuntprcntamt: Digit;
  amtaftrdscprz: Digit;
  amtaftrdscprcnt: Digit;
  /** GST in per cent; `gstperamt` is the same in rupees. */
  gst: Digit;
  gstperamt: Digit;
}

/** What a customer asks for: pictures and a text. The `addreq` members hold the same for things that aren't listed. */
export interface RequestContent {
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
  /** 1 if the customer asks for something that the shop or the professional doesn't list. */
  addreqflg: 0 | 1;
  addreqavatar: string;
  addreqavatar1: string;
  addreqavatar2: string;
  addreqreqcontent: string;
}

/** A customer's saved addresses. An empty id means that the customer has no such address. */
export interface SavedAddresses {
  cushaddsid: Digit;
  cuswaddsid: Digit;
  cusoaddsid: Digit;
  cusaddress: string | null;
  cuswaddress: string | null;
  cusoaddress: string | null;
  cushlat: Coordinate;
  cushlng: Coordinate;
  cuswlat: Coordinate;
  cuswlng: Coordinate;
  cusolat: Coordinate;
  cusolng: Coordinate;
}

export interface Rating {
  /** 1 to 5. */
  rating: Digit;
  ratetext: string | null;
  datefdbck: string | null;
}

/** An endpoint whose reply the app ignores. */
export interface Unread<Sent> {
  sent: Sent;
  reply: object;
}

/** Checks whether the user's e-mail address is confirmed. If it is, the reply has `Mail`. */
export interface EmailCheck<User> {
  sent: User;
  reply: { Mail?: unknown };
}

/** The area of a map search: its centre, and the radius in kilometres. */
export interface Circle {
  latt: Digit;
  lngg: Digit;
  srchkms: Digit;
}

/**
 * Changes the phone number of an account. `code` is the one-time password that was sent to the new number. A reply
 * without `userData` means that the server refuses.
 */
export interface NumberChange<Sent, Person> {
  sent: Sent & { code: string; code1: '' };
  reply: { userData?: Person };
}
