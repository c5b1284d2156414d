import type { Digit } from './common';
import type { EventPostRecord } from './events';
import type { Answers } from './posts';

/** A user's own applications to events. */
export interface TicketsApi {
  /** Sends the proof of a payment for an approved application. */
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
  // The organiser: id, phone number, and the state of the account.
  vntcusid: Digit;
  vntcusphn: string;
  usractive: Digit;
  // The states of the application (`ticketCodes`), of its payment (`paymentCodes`) and of the event (`eventCodes`).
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
  /** The payment mode, such as "gglpy"; empty until the user has paid. */
  pymtmd: string;
  /** The ticket class that the user has paid for: "tcktclss1" to "tcktclss10". */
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
  /** The text message that the organiser gets. */
  text: string;
  tempid1: string;
  cusorgid: Digit;
  cusorgphn: string;
}
