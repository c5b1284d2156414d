import type { CareerPost, CollegeEvent, EventKind, EventWords, PostKind } from './college';
import type { Digit } from './common';
import type { Answers } from './posts';

/** The requests that students get from companies and colleges, their answers, and their applications. */
export interface StudentsApi extends Record<EventWords[EventKind]['states'], EventStates> {
  /** Requests of companies that the student hasn't answered. `Mail` means that the e-mail address isn't confirmed. */
  pstrreceived: {
    sent: { stdphn: string; ctg: PostKind; date: string };
    reply: { requestData?: CareerRequest[]; Mail?: unknown };
  };
  mgsaccepted: { sent: CareerAnswer; reply: { success?: unknown } };
  mgsdeny: { sent: CareerAnswer; reply: { success?: unknown } };
  /** The events that the student hasn't answered. */
  eventrequest: {
    sent: { stdphn: string; ctg: PostKind; date: string };
    reply: { requestData?: CollegeEvent[]; Mail?: unknown };
  };
  mgsaccptvnt: { sent: EventAnswer; reply: { success?: unknown } };
  mgsdnyvnt: { sent: EventAnswer; reply: { success?: unknown } };
  /** The student's applications to careers of one kind. */
  mgsstdstt: { sent: { mgsphn: string; ctg: PostKind }; reply: { requestStatus?: CareerState[] } };
  stdpstrhis: {
    sent: { pstrid: Digit | null; mgsphn: string | null; mgsid: ''; otp: ''; ctg: string | null };
    reply: { requestHistory?: CareerRecord[] };
  };
  stdvntshis: {
    sent: { vntid: Digit | null; mgsphn: string | null; ctg: string | null };
    reply: { requestHistory?: EventRecord[] };
  };
  /** Sends the proof of a payment for an approved application. */
  pyaprv: {
    sent: {
      prcclss: string;
      scrnsht: string;
      paysts: 2;
      pymtmd: string;
      stddataid: Digit;
      ctg: string | null;
      mgsid: Digit;
      vntid: Digit | null;
      plcphn: string;
    };
    reply: { success?: unknown };
  };
}

interface EventStates {
  sent: { mgsphn: string; ctg: '' };
  reply: { requestStatus?: EventState[] };
}

/** A company's poster as one student got it. `stddataid` is the id of that student's application. */
export interface CareerRequest extends CareerPost {
  stddataid: Digit;
}

export interface CareerAnswer {
  pstrid: '';
  mgsid: '';
  mgsphn: string;
  ctg: '';
  /** The poster's own value; empty if the student denies. */
  autoapprv: Digit;
  stddataid: Digit;
}

/** A student's answer to an invitation to an event. A refusal names only the student, the event and its kind. */
export interface EventAnswer extends Answers {
  vntid: Digit;
  mgsid: Digit;
  mgsphn: string;
  ctg: string;
  autoapprv: Digit;
  scrnsht: string;
  prcclss: string;
  /** "0" without a payment, "2" with one that waits for approval. */
  paysts: '0' | '2' | '';
  pymtmd: string;
  pdprz: Digit;
  vntcusnm: string;
  /** The message that the placement officer gets. */
  text: string;
  plcphn: string;
}

export interface CareerState extends Pick<
  CareerPost,
  'pstrid' | 'ctg' | 'intrvwdt' | 'startdt' | 'enddt' | 'crpname' | 'crpphone'
> {
  mgsphn: string;
  /** 3 when the company's account is deleted. */
  active: Digit;
  deleted_on: string | null;
  status: Digit;
}

export interface EventState extends Pick<
  CollegeEvent,
  'vntid' | 'ctg' | 'vntdt' | 'startdt' | 'enddt' | 'plcclgname' | 'plcphn' | 'active'
> {
  mgsphn: string;
  /** 3 when the officer's account is deleted. */
  plcactive: Digit;
  deleted_on: string | null;
  status: Digit;
  vntpd: Digit | null;
}

/** A company's poster, with the state of the student's application. */
export interface CareerRecord extends CareerPost {
  mgsid: Digit;
  /** The six digits that the student shows at the door. */
  otp: string;
  status: Digit;
}

/** A college event, with the state of the student's application. */
export interface EventRecord extends CollegeEvent, Answers {
  stddataid: Digit;
  mgsid: Digit;
  otp: string;
  status: Digit;
  vntpd: Digit | null;
  /** A flag, empty if there is no screenshot of the payment. */
  scrnsht: string;
  prcclss: string;
}
