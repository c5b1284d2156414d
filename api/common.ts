/** A code that the server sends as digits or as a number; compare it with `same` of app/rules/codes. */
export type Digit = string | number;

/** Flat, street, area, city, district, state, pin code and country of a place; a part nobody knows is absent. */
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

/** The payment apps, as the names of accounts have them. */
export type PaymentApp = 'gglpy' | 'pytm' | 'phnpe';

/** Where one is paid: by id or phone number in an app, or at the bank. */
export type AppAccount = `${PaymentApp}${'upi' | 'nmbr'}`;
export type AccountName = AppAccount | 'accno' | 'ifsc';
export type Accounts<Owner extends string> = Record<`${Owner}${AccountName}`, string>;

/** The accounts to which a shop or an organiser is paid; empty where there is none. */
export type PayeeAccounts = Accounts<'vnt'>;

/** The same accounts as a shop or a professional has them in the profile. */
export type ShopAccounts = Accounts<'shp'>;

/** What an item of a shop and a service of a rate card have in common; amounts are those of one unit. */
export interface PricedRow {
  items: string;
  /** The name in another language. */
  itemslng: string | null;
  /** Set when there is a picture. */
  itmsimg: string;
  /** 1 available, 2 not. */
  flag: Digit;
  /** Before discount and GST. */
  orgamt: Digit;
  /** To pay. */
  amt: Digit;
  /** "1" when there is a discount. */
  dscuntflg: Digit;
  dscnttyp: 'prz' | 'prcntg' | '';
  // The discount by price, and by percentage with its amount.
  dscntprz: Digit;
  dscntprcntg: Digit;
  dscuntprcntamt: Digit;
  amtaftrdscprz: Digit;
  amtaftrdscprcnt: Digit;
  /** Per cent. */
  gst: Digit;
  gstperamt: Digit;
}

/** Three pictures and a text, and the same once more for what the list lacks. */
export interface RequestContent {
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
  /** 1 while the user asks for something that the list lacks. */
  addreqflg: 0 | 1;
  addreqavatar: string;
  addreqavatar1: string;
  addreqavatar2: string;
  addreqreqcontent: string;
}

/** A customer's saved addresses; one without an id does not exist. */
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

/** A request to the server whose reply is not read. */
export interface Unread<Sent> {
  sent: Sent;
  reply: object;
}

/** Whether the user's e-mail address is confirmed. The user's own record travels whole. */
export interface EmailCheck<User> {
  sent: User;
  reply: { Mail?: unknown };
}

/** What every search of the map tab sends: its centre, and the radius in kilometres. */
export interface Circle {
  latt: Digit;
  lngg: Digit;
  srchkms: Digit;
}

/** An account's new number, with the code that went there. Without `userData` the server refuses it. */
export interface NumberChange<Sent, Person> {
  sent: Sent & { code: string; code1: '' };
  reply: { userData?: Person };
}
