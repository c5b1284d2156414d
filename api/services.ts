import type { Digit, ThreeAddresses, Unread } from './common';

/** Service professionals and their customers. */
export interface ServicesApi {
  /** A code to a new number; without `usersData` the number is taken. */
  cusphnupdotp: {
    sent: { srvccusphn: string; hashcode: string };
    reply: { usersData?: { srvccusphn: string } };
  };
  sendotp: { sent: { srvccusphn: string; hashcode: string }; reply: { usersData?: { srvccusphn: string } } };
  srvccusrgstrPush: Unread<{ uuId: string; pushToken: string; srvccusphn: string; srvccusid: Digit }>;
  srvcuser: { sent: { srvccusid: Digit; srvccusphn: string }; reply: { userData?: { cusname: string } } };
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

export interface ServiceUser {
  srvccusid: Digit;
  srvccusphn: string;
  cusname: string;
  cusemail: string;
}
