import type { Circle, Digit, EmailCheck, Unread } from './common';
import type { CustomerDevice, CustomerRegistration } from './products';

/** Events, their organisers and participants. */
export interface EventsApi {
  /** New special needs for the list. */
  adddsblts: Unread<SpecialNeed | SpecialNeed[]>;
  dffrntAlybld: { sent: 'differntlyAbled'; reply: { dffrntlyabldData?: SpecialNeed[] } };
  /** The special needs once more. Callers send what they hold; nothing of it counts. */
  dsbltsdtl: { sent: unknown; reply: { dsbltsData?: SpecialNeed[] } };
  emailvalidatecus: EmailCheck<{ vntcusid: Digit; cusphone: string }>;
  evntdetails: { sent: { vntcusid: Digit; cusphone: string }; reply: { vntDetails?: EventProfile } };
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
  vntview: { sent: EventSearch; reply: { locations?: EventRow[] } };
  /** Only the events that the user may go to. */
  vntviewelg: {
    sent: EventSearch & { vntcusid: Digit; cusphone: string };
    reply: { locations?: EventRow[] };
  };
}

export interface EventSearch extends Circle {
  /** Midnight UTC of the chosen date; empty for all days. */
  day: string;
  curday: string;
  /** The time of the day, when the chosen day is today. */
  daytime: string;
  filterctg: Digit;
  ccptn: string[] | '';
  /** The special needs; "0" and empty for any. */
  phychl: string[] | '' | '0';
  gndr: string[] | '';
  agelmt1: number | '';
  /** "0" free, "1" paid, empty for either. */
  dly: string;
  /** The types of event. */
  stdntgrdt: string[] | '';
}

export interface EventRow {
  vntid: Digit;
  vntname: string;
  /** Its type. */
  ctg: string;
  vntdt: string;
  startdt: string;
  enddt: string;
  vntlt: number;
  vntlng: number;
}

/** What an event user tells of himself; the account state of the e-mail address is 1 once it is confirmed. */
export interface EventProfile {
  cusname: string | null;
  cusemail: string | null;
  emailvalidator: Digit;
  prtcpntdbh: string | null;
  prtcpntgndr: string | null;
  prtcpntocptn: string | null;
  qulfctn: string | null;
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
  qulfctn: string | null;
}

export interface EventUserQuestion {
  vntcusid: Digit;
  vntcusphn: string;
  vntcusnm: string;
  vntprsnnm: string;
  vntprsnml: string;
}
