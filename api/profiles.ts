import type { AddressParts, Coordinate, Digit, ThreeAddresses } from './common';

/**
 * Saves one changed field of the user's profile. A reply without `Member` is a refusal; `Mail` means that another
 * account has the e-mail address.
 */
export interface ProfileSave<Sent, Member extends string, Saved = unknown> {
  sent: Sent;
  reply: Partial<Record<Member, Saved>> & { Mail?: unknown };
}

/** Deletes the user's own account. It is deleted only if the reply's `status` is 200. */
export interface AccountDeletion<Identity> {
  sent: Identity & { profiledited: Date };
  reply: { status?: Digit };
}

export interface ShopperProfileApi {
  cusproupdu: ProfileSave<
    CustomerChange & { userid: Digit; cusphone: string },
    'userData',
    { phnvsbl?: Digit }
  >;
  usr_deleteac: AccountDeletion<{ userid: Digit; cusphone: string }>;
}

export interface ServiceCustomerProfileApi {
  srvccusproupd: ProfileSave<
    CustomerChange & { srvccusid: Digit; srvccusphn: string },
    'userData',
    { phnvsbl?: Digit }
  >;
  srvc_usr_deleteac: AccountDeletion<{ srvccusid: Digit; srvccusphn: string }>;
}

export interface EventUserProfileApi {
  vntprof: ProfileSave<EventUserChange, 'vntprfData'>;
  vnt_usr_deleteac: AccountDeletion<{ vntcusid: Digit; cusphone: string }>;
}

export interface BloodUserProfileApi {
  bldprof: ProfileSave<BloodUserChange, 'bldprfData'>;
  deleteac: AccountDeletion<{ bldcusid: Digit; cusphone: string }>;
}

type Line = 'cusaddress' | 'cuswaddress' | 'cusoaddress';

/** What the profile of a customer of shops or professionals shows. */
export interface CustomerProfile extends Omit<ThreeAddresses, Line>, Record<Line, string | null> {
  cusname: string;
  /** 1 once the e-mail address is confirmed. */
  emailvalidator: Digit;
  /** "1" while the other side sees the mobile number, "0" while it doesn't. */
  phnvsbl: Digit;
}

/** One changed field of a customer's profile. All addresses are always sent with it. */
export interface CustomerChange extends Omit<ThreeAddresses, Line> {
  usrprfdt: Date;
  /** The name of the field, and its value. */
  varnm: string;
  varb: string | null;
  /** The page that confirms an e-mail address. */
  link?: string;
}

/** One changed field of an event user's profile. All other fields are always sent with it. */
export interface EventUserChange {
  prtcpntnm: string | null;
  /** The value of the field, and its name. */
  vntvarc: string | null;
  vntvar: string;
  prtcpntemail: string | null;
  vntprfdt: Date;
  prtcpntgndr: string | null;
  prtcpntdbh: string | null;
  vntcusid: Digit;
  cusphone: string;
  prtcpntocptn: string | null;
  nmorg: string | null;
  wbst: string | null;
  qulfctn: string | null;
  dffrntlyabld: string | null;
  lnkdyn: string | null;
  link?: string;
}

/** What the profile of a blood user shows. */
export interface BloodUserProfile extends AddressParts {
  cusname: string | null;
  cusemail: string | null;
  cusdbh: string | null;
  cusgndr: string | null;
  cusocptn: string | null;
  nmorg: string | null;
  lnkdyn: string | null;
  fb: string | null;
  instgrm: string | null;
  bldgrup: string | null;
  cusaddress: string | null;
  cushlat: Coordinate | null;
  cushlng: Coordinate | null;
}

/** One changed field of a blood user's profile. All other fields are always sent with it. */
export interface BloodUserChange extends BloodUserProfile {
  profiledited: Date;
  bldcusid: Digit;
  cusphone: string;
  /** The value of the field, and its name. */
  bldvarc: string | null;
  bldvar: string;
  link?: string;
}
