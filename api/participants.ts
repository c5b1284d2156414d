import type { Digit } from './common';
import type { EventPostRecord, OrganiserQuestion } from './events';
import type { Answers, Questions } from './posts';

/** The participants of an organiser's events. */
export interface ParticipantsApi {
  evntcuslst: { sent: EventQuestion; reply: { vntphn?: Participant[] } };
  /** Confirms a payment (1) or a refund (3). */
  pdvnt: {
    sent: { id: Digit; status: 1 | 3; vntcusphn: string; text: string };
    reply: { vntconfirm?: unknown };
  };
  smssnd: { sent: { text: string; vntperid: string; vntcusphn: string }; reply: { success?: unknown } };
  /** Approves (1) or denies (2) an application. */
  vntaprdy: { sent: ParticipantDecision; reply: { vntconfirm?: unknown } };
  /** Checks in a participant at the door. */
  vntconfirm: { sent: EventQuestion; reply: { vntconfirm?: unknown; error?: { text: string } } };
  vntcusData: { sent: { vntphn: string; vntid: Digit }; reply: { vntData?: ParticipantDetails } };
  vntdel: {
    sent: { vntcusid: Digit; tempid1: string; vntid: Digit; text: string };
    reply: { sucess?: unknown };
  };
  vntsttus: {
    sent: OrganiserQuestion;
    reply: { requestStatus?: CreatedEvent[] };
  };
}

export interface CreatedEvent extends EventPostRecord {
  /** How many seats were applied for. */
  pply: Digit | null;
}

/** What is sent to load an event's participants. With `otp` and `vntcusid`, it checks in one of them. */
export interface EventQuestion {
  vntid: string;
  stctg: string;
  otp: string;
  vntcusid: Digit;
  vntdt: string;
  pdvnt: string;
  /** How the person has paid at the door. */
  pymntmd: string;
  /** When the event's participants pay, as in `policyCodes`. */
  vntpymntmd: string;
  vntnm: string;
}

export interface Participant {
  vntpstrdataid: Digit;
  vntcusid: Digit;
  vntcusphn: string;
  pernm: string;
  permail: string;
  /** The number that is shown in place of the name if the account is deleted. */
  orgnzrid: Digit;
  usractive: Digit;
  // The states of the application (`ticketCodes`) and of its payment (`paymentCodes`).
  status: Digit;
  vntpd: Digit | null;
  reason: string;
  // The payment mode. The server may fill only one of these.
  pymntmd: string;
  pymtmd: string;
  scrnsht: string;
  otp: Digit;
  rating: Digit | null;
  ratetext: string | null;
}

export interface ParticipantDecision {
  id: Digit;
  perid: Digit;
  perphn: string;
  status: 1 | 2;
  text: string;
  // The template of the message: for an approval with a payment to come, for a free one, and for a denial.
  tempid1?: string;
  tempid2?: string;
  tempid3?: string;
}

export type ParticipantDetails = [ParticipantProfile[], (Questions & Answers)?];

export interface ParticipantProfile {
  cusname: string | null;
  cusphone: string;
  cusemail: string | null;
  prtcpntdbh: string | null;
  prtcpntocptn: string | null;
  qulfctn: string | null;
  dffrntlyabld: string | null;
  lnkdyn: string | null;
  wbst: string | null;
}
