import type { Digit, Unread } from './common';
import type { CustomerDevice } from './products';

/** Events, their organisers and participants. */
export interface EventsApi {
  vntmlnmdtls: {
    sent: EventUserQuestion;
    reply: { cusData1?: { cusname: string; cusemail: string | null } };
  };
  vntregisterPush: Unread<CustomerDevice>;
}

export interface EventUserQuestion {
  vntcusid: Digit;
  vntcusphn: string;
  vntcusnm: string;
  vntprsnnm: string;
  vntprsnml: string;
}
