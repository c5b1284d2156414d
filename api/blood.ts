import type { Digit, Unread } from './common';
import type { CustomerDevice } from './products';

/** Blood requests, those who ask and those who donate. */
export interface BloodApi {
  bldmlnmdtls: {
    sent: BloodUserQuestion;
    reply: { cusData1?: { cusname: string; cusemail: string | null } };
  };
  bldregisterPush: Unread<CustomerDevice>;
}

export interface BloodUserQuestion {
  bldcusid: Digit;
  bldcusphn: string;
  bldcusnm: string;
  bldprsnnm: string;
  bldprsnml: string;
}
