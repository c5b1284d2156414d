import type { Circle, Digit, EmailCheck, ThreeAddresses, Unread } from './common';

/** Service professionals and their customers. */
export interface ServicesApi {
  /** A code to a new number; without `usersData` the number is taken. */
  cusphnupdotp: {
    sent: { srvccusphn: string; hashcode: string };
    reply: { usersData?: { srvccusphn: string } };
  };
  emailvalidatecus: EmailCheck<{ srvccusid: Digit; srvccusphn: string }>;
  sendotp: { sent: { srvccusphn: string; hashcode: string }; reply: { usersData?: { srvccusphn: string } } };
  /** The professional with a phone number. */
  srchsrvc: {
    sent: { srvcphone: string; cusphone: string; srvctypeid: Digit; currentDate: string };
    reply: { srvcphn?: Professional; error?: unknown };
  };
  srvccusrgstrPush: Unread<{ uuId: string; pushToken: string; srvccusphn: string; srvccusid: Digit }>;
  srvclist: { sent: 'Service'; reply: { shopyData?: ServiceType[] } };
  srvcuser: { sent: { srvccusid: Digit; srvccusphn: string }; reply: { userData?: { cusname: string } } };
  srvcview: { sent: ProfessionalSearch; reply: { locations?: Professional[] } };
  /** Whether a number has an account. The sign-in page asks by `srvccusphn`, the switch page by `cusphone`. */
  user: { sent: { srvccusphn?: string; cusphone?: string }; reply: { userData?: ServiceUser } };
  /** Signs a number in, or registers it. `Mail` tells that another account has the e-mail address. */
  userReg: { sent: ServiceRegistration; reply: { userData?: ServiceUser; Mail?: unknown } };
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
  /** The type; empty for all of them, absent before the user has chosen. */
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
  /** Empty while nobody has rated. */
  rating: Digit;
  /** 1 open. */
  active: Digit;
  // Set for each picture that the professional has.
  menucard: string;
  menucard1: string;
  menucard2: string;
}

export interface ServiceType {
  srvctypeid: Digit;
  srvctypenm: string;
  /** Set when the type has an icon. */
  srvcicon_dir: string;
}

export interface ServiceUser {
  srvccusid: Digit;
  srvccusphn: string;
  cusname: string;
  cusemail: string;
}
