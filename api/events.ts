import type { Circle, Digit, EmailCheck, NumberChange, Unread } from './common';
import type { EventType, EventDraft } from './organisers';
import type { Answers, EventDetails, Refusal } from './posts';
import type { CustomerDevice, CustomerRegistration } from './products';

/** Events, their organisers and participants. */
export interface EventsApi {
  /** Adds special needs to the list that users choose from. */
  adddsblts: Unread<SpecialNeed | SpecialNeed[]>;
  dffrntAlybld: { sent: 'differntlyAbled'; reply: { dffrntlyabldData?: SpecialNeed[] } };
  /** The same list as that of `dffrntAlybld`. The server ignores what is sent. */
  dsbltsdtl: { sent: unknown; reply: { dsbltsData?: SpecialNeed[] } };
  emailvalidatecus: EmailCheck<{ vntcusid: Digit; cusphone: string }>;
  evntdetails: { sent: { vntcusid: Digit; cusphone: string }; reply: { vntDetails?: EventProfile } };
  /** Signs a user in, or registers a new one. `Mail` means that another account has the e-mail address. */
  otpverify: { sent: CustomerRegistration; reply: { userData?: EventPerson; Mail?: unknown } };
  pplycusvnt: { sent: EventApplication; reply: { success?: unknown } & Refusal };
  sendotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { vntcusphn: string } } };
  /** Sends another one-time password to a new number. */
  stdupdotp: { sent: { mgsphn: string; mgsid: Digit; hashcode: string }; reply: { vntData?: object } };
  vntchngphneno: NumberChange<
    { cusphone: string; vntprofiledited: ''; vntcusid: Digit; ldvntcusphone: string },
    EventPerson
  >;
  vntctg: { sent: 'vntctg'; reply: { vntctgsData?: EventType[] } };
  /** An event, and the user's application to it; empty text while there is none. */
  vntdatepply: {
    sent: EventApplication;
    reply: { requestData?: [EventPostRecord, object | ''] };
  };
  vntmlnmdtls: {
    sent: EventUserQuestion | OrganiserQuestion | EventApplication | EventDraft;
    reply: { cusData1?: EventIdentity };
  };
  vntregisterPush: Unread<CustomerDevice>;
  /** Looks up the account of a phone number. The app stores the whole reply as the sign-in record. */
  vntuser: { sent: { cusphone: string }; reply: { userData?: EventPerson } };
  vntview: { sent: EventSearch; reply: { locations?: EventRow[] } };
  /** Like `vntview`, but finds only events whose criteria the user meets. */
  vntviewelg: {
    sent: EventSearch & { vntcusid: Digit; cusphone: string };
    reply: { locations?: EventRow[] };
  };
}

export interface EventIdentity {
  cusname: string;
  cusemail: string | null;
  prtcpntdbh: string | null;
  prtcpntgndr: string | null;
  prtcpntocptn: string | null;
  /** The special need. */
  dffrntlyabld: string | null;
}

export interface EventPostRecord extends EventDetails {
  /** The organiser's own id for the event. */
  vntsid: string;
  /** The type of event. */
  ctg: string;
  vntname: string;
  /** When the event was created. */
  reqdt: string;
  // The criteria for participants. Lists are joined with ","; "All" lets everybody in.
  elgblagestrt: Digit | null;
  elgblagend: Digit | null;
  elgblgndr: string | null;
  elgblccptn: string | null;
  elgblspclnds: string | null;
  // The organiser.
  vntcusid: Digit;
  vntcusphn: string;
  vntcrpphn: string | null;
  vntprsnnm: string;
  vntmplctn: string;
  vntlt: number;
  vntlng: number;
  /** The organiser's account: "1" active, "3" deleted. */
  usractive: Digit;
  orgnzrid: Digit;
}

type Seats = 'nosts' | `nosts${2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`;

/** What is sent to load an event, and to apply to it. */
export interface EventApplication extends Answers, Record<Seats, Digit | null> {
  vntid: Digit;
  ctg: string | null;
  vntcusid: Digit;
  vntcusphn: string;
  reqdt: Date | '';
  vntcusmail: string | null;
  vntcusnm: string;
  /** 1 approved at once, 0 waiting for the organiser. */
  status: Digit;
  /** The age in full years. */
  dob: number | '';
  vntname: string;
  vntdt: string;
  startdt: string;
  enddt: string;
  cusorgid: Digit;
  cusorgphn: string;
  /** The text message that the organiser gets about the application. */
  text: string;
  scrnsht: string;
  /** "2" if the user has paid, and the organiser is to approve the payment. */
  paysts: string;
  pymtmd: string;
  pdprz: Digit | null;
  prcclss: string;
  // The template of the message: for an approved application, for one to approve, and for a payment to approve.
  tempid1: string;
  tempid2: string;
  tempid3: string;
}

export interface EventSearch extends Circle {
  /** Midnight UTC of the chosen date; empty for all days. */
  day: string;
  curday: string;
  /** The current time if the chosen day is today; else empty. */
  daytime: string;
  filterctg: Digit;
  ccptn: readonly string[] | '';
  /** The special needs; "0" and empty for any. */
  phychl: readonly string[] | '' | '0';
  gndr: readonly string[] | '';
  agelmt1: number | '';
  /** "0" free, "1" paid, empty for either. */
  dly: string;
  /** The types of event. */
  stdntgrdt: readonly string[] | '';
}

export interface EventRow {
  vntid: Digit;
  vntname: string;
  /** The type of event. */
  ctg: string;
  vntdt: string;
  startdt: string;
  enddt: string;
  vntlt: number;
  vntlng: number;
}

/** The profile of an event user. `emailvalidator` is 1 once the e-mail address is confirmed. */
export interface EventProfile {
  cusname: string | null;
  cusemail: string | null;
  emailvalidator: Digit;
  prtcpntdbh: string | null;
  prtcpntgndr: string | null;
  prtcpntocptn: string | null;
  nmorg: string | null;
  lnkdyn: string | null;
  wbst: string | null;
  qulfctn: string | null;
  /** The special need. */
  dffrntlyabld: string | null;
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

export interface OrganiserQuestion {
  vntcusid: Digit;
  vntcusphn: string;
  reqdt: '';
  vntcusmail: string;
  vntcusnm: string;
}
