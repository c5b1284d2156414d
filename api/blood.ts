import type { Digit, Unread } from './common';
import type { CustomerDevice } from './products';

/** Blood requests, those who ask and those who donate. */
export interface BloodApi {
  /** The blood groups. Callers send what they hold; nothing of it counts. */
  bldctglst: { sent: unknown; reply: { shopyData?: BloodGroup[] } };
  bldmlnmdtls: {
    sent: BloodUserQuestion;
    reply: { cusData1?: { cusname: string; cusemail: string | null } };
  };
  bldregisterPush: Unread<CustomerDevice>;
  /** Whether a number has an account; with one, the reply serves as its sign-in record. */
  blduser: { sent: { cusphone: string }; reply: { userData?: BloodPerson } };
  /** A code for a sign-in, or with `vntcusid` one to a blood user's new number. */
  sendotp: {
    sent: { cusphone: string; hashcode: string; vntcusid?: Digit };
    reply: { usersData?: { cusphone: string } };
  };
  /** Once more a code to a new number. */
  stdupdotp: { sent: { mgsphn: string; mgsid: Digit; hashcode: string }; reply: { bldData?: object } };
}

export interface BloodGroup {
  bldgrptxt: string;
}

export interface BloodPerson {
  bldcusid: Digit;
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
}

export interface BloodUserQuestion {
  bldcusid: Digit;
  bldcusphn: string;
  bldcusnm: string;
  bldprsnnm: string;
  bldprsnml: string;
}
