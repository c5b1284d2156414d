import type { CareerPost, CollegeEvent, EventKind, EventWords, PostKind } from './college';
import type { Digit } from './common';
import type { Answers, Questions } from './posts';

/** The posters and events that placement officers receive, share with their students and manage. */
export interface OfficersApi extends Record<EventWords[EventKind]['applicants'], ApplicantList> {
  /** Posters of companies that the officer hasn't answered. `Mail` tells that the e-mail address isn't confirmed. */
  plcreqpstr: {
    sent: { plcphn: string; ctg: PostKind; date: Date };
    reply: { requestData?: CareerPost[]; Mail?: unknown };
  };
  /** Shares a poster with the college's students, who get `text` as a message. */
  plcaccpt: { sent: PosterAnswer; reply: { success?: unknown } };
  plcdny: { sent: PosterAnswer; reply: { success?: unknown } };
  /** All posters of one kind that companies have sent, with the officer's answers. */
  plcntrrecpstr: {
    sent: { plcphn: string; plcnm: string; plcmntfcrid: Digit; ctg: PostKind };
    reply: { requestData?: ReceivedPosterState[] };
  };
  plcrechistory: {
    sent: { pstrid: Digit | null; plcphn: string | null };
    reply: { requestData?: CareerPost[] };
  };

  /** Events of other colleges that the officer hasn't answered. */
  plcevntreq: {
    sent: {
      plcphn: string;
      ctg: EventWords[EventKind]['invitations'];
      date: Date;
      plcmntfcrid: Digit;
    };
    reply: { requestData?: CollegeEvent[]; Mail?: unknown };
  };
  plcaccptvnt: { sent: InvitationAnswer; reply: { success?: unknown } };
  plcdnyvnt: { sent: InvitationAnswer; reply: { success?: unknown } };
  /** All events of one kind that other colleges have shared, with the officer's answers. */
  vntshrstatus: { sent: OfficerQuestion; reply: { deliveryitemsData?: SharedEventState[] } };
  plcshrstatus: {
    sent: Record<UnusedInShare, ''> & { plcmntfcrid: Digit; plcphn: string; vntid: Digit | null };
    reply: { requestHistory?: SharedEventRecord[] };
  };

  /** The officer's own events of one kind. */
  vntstatus: { sent: OfficerQuestion; reply: { deliveryitemsData?: Broadcast[] } };
  /** Cancels an event; those who applied get `text` as a message. */
  vntdel: {
    sent: { plcmntfcrid: Digit; vntid: Digit; text: string; tempid: string };
    reply: { sucess?: unknown };
  };
  /** Approves (3) or denies (4) an applicant. */
  vntaprdy: {
    sent: { id: Digit; mgsphn: string; text: string; status: 3 | 4; ctg: string };
    reply: { vntconfirm?: unknown };
  };
  /** Confirms a payment (1) or a refund (3). */
  stdpdvnt: {
    sent: { id: Digit; status: 1 | 3; mgsphn: string; text: string; tempid: string; ctg: string };
    reply: { vntconfirm?: unknown };
  };
  /** Checks in an applicant by the code `otp`. `pymntmd` is the payment mode of somebody who has paid at the door. */
  stdttnsts: { sent: Applicant & { otp: string; pymntmd?: string }; reply: { confirm?: unknown } };

  stdData: { sent: { mgsphn: string; mgsid: '' }; reply: { stdData?: StudentDetails[] } };
}

export interface PosterAnswer {
  pstrid: Digit;
  plcid: Digit;
  plcphn: string;
  ctg: '';
  /** The message to the students; empty if the officer denies the poster. */
  text: string;
  clgid: Digit;
}

export interface ReceivedPosterState extends Pick<
  CareerPost,
  'pstrid' | 'intrvwdt' | 'startdt' | 'enddt' | 'crpname' | 'crpphone'
> {
  /** 0 not answered, 1 shared, 2 denied. */
  status: Digit;
  plcphn: string;
}

/** An officer's answer to another college's event. A refusal fills only the ids and the phone number. */
export interface InvitationAnswer {
  vntid: Digit;
  plcmntfcrid: Digit;
  plcphn: string;
  ctg: string;
  vntdt: string;
  startdt: string;
  enddt: string;
}

export interface OfficerQuestion {
  plcphn: string;
  plcmntfcrid: Digit;
  ctg: PostKind;
  clgid: '';
}

export interface SharedEventState extends Pick<
  CollegeEvent,
  'vntid' | 'vntdt' | 'startdt' | 'enddt' | 'plcclgname' | 'plcphn' | 'ctg' | 'active'
> {
  status: Digit;
}

type UnusedInShare =
  'stctg' | 'ctgpstr' | 'stdplc' | 'plcsntvntid' | 'vntdt' | 'vntnm' | 'vntcusid' | 'otp' | 'pdvnt';

export interface SharedEventRecord extends CollegeEvent, Answers {
  status: Digit;
}

/** An event with how many students have applied to it, and how many have yet to respond. */
export interface Broadcast extends CollegeEvent {
  ccptd: Digit | null;
  nrspns: Digit | null;
}

/** The students who applied to an event, or those who have yet to respond. */
interface ApplicantList {
  sent: {
    stctg: string | null;
    plcmntfcrid: '';
    vntid: string | null;
    ctgpstr: string | null;
    stdplc: string | null;
    plcsntvntid: string | null;
    vntdt: string | null;
    vntnm: string | null;
    vntcusid: '';
    otp: '';
    pdvnt: string | null;
    pymntmd: string | null;
  };
  reply: { stdphn?: Applicant[] };
}

export interface Applicant extends Questions, Answers {
  /** The id of the application. */
  stddataid: Digit;
  mgsid: Digit;
  mgsname: string;
  mgsphn: string;
  mgsemail: string;
  /** "3" once the student's account is deleted. */
  usractive: Digit;
  status: Digit;
  vntpd: Digit | null;
  /** 2 once the event is cancelled. */
  active: Digit;
  /** Why the student cancelled. */
  reason: string;
  pymtmd: string;
  /** A flag, empty if there is no screenshot of the payment. */
  scrnsht: string;
  vntid: Digit;
}

/** What a placement officer sees of a student. */
export interface StudentDetails {
  mgsid: Digit;
  mgsname: string;
  mgsphn: string;
  mgsdbh: string;
  msgndr: string;
  stdctg: Digit;
  mgsdsblts: string;
  mgsemail: string;
  // Percentages and years of the 10th and the 12th.
  xprcnt: Digit;
  xyrpsng: Digit;
  xllprcnt: Digit;
  xllyrpsng: Digit;
}

/** A degree of a student, with the college that gives it. */
export interface StudentDegree {
  /** "PhD", "PG", "UG", "Diploma" or "ITI". */
  dgrgrdt: string;
  dgrtyp: string;
  dgrnm: string;
  spclztn: string;
  prcnt: Digit;
  /** The semester up to which the percentage counts. */
  prcnttill: Digit;
  /** "1" while the percentage hasn't been received. */
  prcntntrcv: Digit;
  yrpsng: Digit;
  // The college's placement officer.
  plcmntfcr: string;
  mblplcmntfcr: string;
  mldplcmntfcr: string;
  unvrstynm: string;
  clgnm: string;
  clgdstrct: string;
  clgstt: string;
}
