import type { Digit, Unread } from './common';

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
}

export interface ServiceUser {
  srvccusid: Digit;
  srvccusphn: string;
  cusname: string;
  cusemail: string;
}
