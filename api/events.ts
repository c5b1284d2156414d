import type { Digit, Unread } from './common';
import type { CustomerDevice, CustomerRegistration } from './products';

/** Events, their organisers and participants. */
export interface EventsApi {
  /** New special needs for the list. */
  adddsblts: Unread<SpecialNeed | SpecialNeed[]>;
  dffrntAlybld: { sent: 'differntlyAbled'; reply: { dffrntlyabldData?: SpecialNeed[] } };
  /** The special needs once more. Callers send what they hold; nothing of it counts. */
  dsbltsdtl: { sent: unknown; reply: { dsbltsData?: SpecialNeed[] } };
  /** Signs a number in, or registers it. `Mail` tells that another account has the e-mail address. */
  otpverify: { sent: CustomerRegistration; reply: { userData?: EventPerson; Mail?: unknown } };
  sendotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { vntcusphn: string } } };
  /** Once more a code to a new number. */
  stdupdotp: { sent: { mgsphn: string; mgsid: Digit; hashcode: string }; reply: { vntData?: object } };
  vntctg: { sent: 'vntctg'; reply: { vntctgsData?: EventType[] } };
  vntmlnmdtls: {
    sent: EventUserQuestion;
    reply: { cusData1?: { cusname: string; cusemail: string | null } };
  };
  vntregisterPush: Unread<CustomerDevice>;
  /** Whether a number has an account; with one, the reply serves as its sign-in record. */
  vntuser: { sent: { cusphone: string }; reply: { userData?: EventPerson } };
}

export interface EventType {
  nvtctgtxt: string;
}

export interface SpecialNeed {
  dsblts: string;
}

export interface EventPerson {
  vntcusid: Digit;
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
  prtcpntdbh: string | null;
  prtcpntgndr: string | null;
  prtcpntocptn: string | null;
}

export interface EventUserQuestion {
  vntcusid: Digit;
  vntcusphn: string;
  vntcusnm: string;
  vntprsnnm: string;
  vntprsnml: string;
}
