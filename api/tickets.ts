import type { Digit } from './common';
import type { EventPostRecord } from './events';
import type { Answers } from './posts';

/** What becomes of applications to events, for those who applied. */
export interface TicketsApi {
  /** A payment for an approved application, with its proof. */
  pyaprv: {
    sent: {
      vntpstrdataid: Digit;
      vntid: Digit;
      pdprz: Digit;
      /** "tcktclss1" to "tcktclss10", or empty. */
      prcclss: string;
      scrnsht: string;
      paysts: 2;
      pymtmd: string;
    };
    reply: { success?: unknown };
  };
  vntcuscnl: { sent: TicketCancellation; reply: { vntconfirm?: unknown } };
  vntdetails: { sent: TicketQuestion; reply: { vntHistoryData?: TicketRecord } };
  vntfdbck: { sent: { id: Digit; ratetext: string; rating: number }; reply: { vntconfirm?: unknown } };
  vntstts: { sent: TicketsQuestion; reply: { vntstts?: TicketRow[] } };
}

export interface TicketsQuestion {
  vntcusid: Digit;
  vntcusphn: string;
  reqdt: '';
  vntcusmail: '';
  vntcusnm: '';
  nosts: '';
}

export interface TicketRow {
  vntid: Digit;
  vntname: string;
  vntdt: string;
  /** The organiser. */
  vntcusid: Digit;
  vntcusphn: string;
  usractive: Digit;
  /** `ticketCodes` has the codes of both. */
  status: Digit;
  vntpd: Digit | null;
  active: Digit;
  pdprz: Digit | null;
}

export interface TicketQuestion {
  vntid: Digit | null;
  otp: string;
  vntcusid: Digit;
  vntcusphn: string;
  vntcusnm: string;
  prcclss: string;
  pdprz: Digit;
}

/** An application together with its event. */
export interface TicketRecord extends EventPostRecord, Answers {
  vntpstrdataid: Digit;
  status: Digit;
  vntpd: Digit | null;
  /** How the user has paid; empty until then. */
  pymtmd: string;
  /** The class that was paid: "tcktclss1" to "tcktclss10". */
  prcclss?: string;
  /** The six digits that the user shows at the door. */
  otp: string;
  rating: Digit | null;
  ratetext: string | null;
  cusorgid: Digit;
}

export interface TicketCancellation {
  id: Digit;
  /** Cancelled by the user. */
  status: 5;
  reason: string;
  /** What the organiser reads, by text message. */
  text: string;
  tempid1: string;
  cusorgid: Digit;
  cusorgphn: string;
}
