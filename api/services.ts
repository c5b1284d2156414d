import type {
  Circle,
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

/** Service professionals and their customers. */
export interface ServicesApi {
  cusdetails: {
    sent: { userid: Digit; cusphone: string };
    reply: { cusData1?: SavedAddresses & { cusname: string; cusmail: string } };
  };
  /** Sends a one-time password to a customer's new number. Without `usersData` in the reply, the number is taken. */
  cusphnupdotp: {
    sent: { srvccusphn: string; hashcode: string };
    reply: { usersData?: { srvccusphn: string } };
  };
  emailvalidatecus: EmailCheck<{ srvccusid: Digit; srvccusphn: string }>;
  request: { sent: ServiceRequestRecord; reply: { success?: unknown } };
  sendotp: { sent: { srvccusphn: string; hashcode: string }; reply: { usersData?: { srvccusphn: string } } };
  /** Finds a professional by phone number. */
  srchsrvc: {
    sent: { srvcphone: string; cusphone: string; srvctypeid: Digit; currentDate: string };
    reply: { srvcphn?: Professional; error?: unknown };
  };
  srvcchngphneno: NumberChange<
    { srvccusphn: string; profiledited: string; srvccusid: Digit; ldsrvccusphone: string; hashcode: '' },
    ServiceUser
  >;
  srvccusrgstrPush: Unread<{ uuId: string; pushToken: string; srvccusphn: string; srvccusid: Digit }>;
  /** A professional with the rate card; 0 in place of the professional when the account has been deleted. */
  srvcimage: { sent: ServiceRequestRecord; reply: { imageData?: [ProfessionalProfile | Digit, RateRow[]] } };
  srvclist: { sent: 'Service'; reply: { shopyData?: ServiceType[] } };
  srvcrating: { sent: { srvcid: Digit; srvctypeid: Digit }; reply: { srvcrating?: Rating[] } };
  srvcuser: {
    sent: { srvccusid: Digit; srvccusphn: string };
    /** The e-mail address stands in one of the two members. */
    reply: { userData?: CustomerProfile & SavedAddresses & { cusmail?: string; cusemail?: string } };
  };
  srvcview: { sent: ProfessionalSearch; reply: { locations?: Professional[] } };
  /** Looks up the account of a phone number: the sign-in page sends `srvccusphn`, the switch page `cusphone`. */
  user: { sent: { srvccusphn?: string; cusphone?: string }; reply: { userData?: ServiceUser } };
  /** Signs a user in, or registers a new one. `Mail` means that another account has the e-mail address. */
  userReg: { sent: ServiceRegistration; reply: { userData?: ServiceUser; Mail?: unknown } };
}

export interface ProfessionalProfile extends ShopAccounts {
  srvcid: Digit;
  shopname: string;
  srvcnm: string;
  srvcaddress: string;
  srvcaddsid: Digit;
  srvcemail: string;
  srvcphone: string;
  sbLclty: string;
  lclty: string;
  sbAdmnstrtvr: string;
  admnstrtvr: string;
  pstlCd: string;
  ctryNm: string;
  /** "1" open, "0" closed. */
  active: Digit;
  /** "1" when the professional visits customers. */
  hmvst: Digit;
  /** The fee of a visit, in rupees. */
  vstmnt: Digit;
  /** "1" when the visit is free. */
  frvst: Digit;
  pymntmd: Digit;
  pymntvlblty: Digit;
  // Flags: each is empty if the professional has no such picture.
  menucard: string;
  menucard1: string;
  menucard2: string;
}

/** One service of a rate card. */
export interface RateRow extends PricedRow {
  rtcrdid: Digit;
  hrs: Digit;
}

/** The record with which every kind of request is sent to a professional. */
export interface ServiceRequestRecord extends RequestContent {
  srvccusid: Digit;
  srvcid: Digit;
  srvcname: string;
  srvctypeid: Digit;
  srvcphone: string;
  srvcemail: string;
  srvcaddress: string;
  srvcaddsid: Digit;
  cusname: string;
  srvccusphn: string;
  cusemail: string;
  shopname: string;
  cusaddsid: Digit;
  cusaddress: string;
  sbLclty: string;
  lclty: string;
  sbAdmnstrtvr: string;
  admnstrtvr: string;
  ctryNm: string;
  delivery: '';
  cusreqenddate: number | '';
  cusreqsentdate: Date | '';
  add: string;
  /** "1" when the professional visits customers. */
  chkdl: Digit;
  pstlCd: string;
  /** The ids of the chosen services, joined with ",". */
  rtcrdid: string;
  count: '';
  fllttl: string;
  scrnsht: '';
  paysts: '';
  pymntmd: Digit;
  pymntvlblty: Digit;
  dlvrymnt: '';
  /** "1" a visit to the customer, "0" to the professional. */
  hmvst: string;
  itmttl: string;
  vstmnt: Digit;
  frvst: Digit;
  itmdscttl1: string;
  itmorggst1: string;
  itmorgttl1: string;
  shopactive?: Digit;
}

export interface ServiceRegistration extends ThreeAddresses {
  /** The one-time password. */
  code: string;
  srvccusphn: string;
  cusname: string;
  cusemail: string;
  cusregdt: Date | '';
  split_cusaddress: string;
  /** The page that confirms an e-mail address. */
  link: string;
}

export interface ProfessionalSearch extends Circle {
  /** The type of service; empty for all types, absent before the user has chosen. */
  srvctypeid?: Digit;
  cusphone: string;
  /** "1" the professional comes to the customer, "0" the other way round, empty for either. */
  dly: string;
  currentDate: string;
}

export interface Professional {
  srvcid: Digit;
  srvctypeid: Digit;
  /** The name of the business. */
  shopname: string;
  srvcaddress: string;
  srvcphone: string;
  lat: number;
  lng: number;
  /** Empty while nobody has rated the professional. */
  rating: Digit;
  /** 1 open. */
  active: Digit;
  // Flags: each is empty if the professional has no such picture.
  menucard: string;
  menucard1: string;
  menucard2: string;
}

export interface ServiceType {
  srvctypeid: Digit;
  srvctypenm: string;
  /** A flag, empty if the type has no icon. */
  srvcicon_dir: string;
}

export interface ServiceUser {
  srvccusid: Digit;
  srvccusphn: string;
  cusname: string;
  cusemail: string;
}
