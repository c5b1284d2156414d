/** A code that the server sends as digits or as a number; compare it with `same` of app/shared/codes. */
export type Digit = string | number;

/** One endpoint: what is sent, and the members of the reply that the app relies on. */
export interface Endpoint {
  sent: unknown;
  reply: object;
}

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
