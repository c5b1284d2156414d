import type { CollegeEvent } from './college';
import type { Digit } from './common';
import type { PostChange } from './company-requests';
import type { Food, PostLinks, Questions } from './posts';
import type { EventDay, NewTerms, PostTerms, Sent } from './terms';

/** Events that placement officers announce to students, or to each other. */
export interface BroadcastsApi {
  /** The officer's own college. */
  clgdetails: {
    sent: OwnCollegeQuestion;
    reply: { requestData?: OwnCollege };
  };
  /** How many students of each college fit the criteria. */
  filterstd: { sent: BroadcastDraft; reply: { locations?: { clgid: Digit; count: Digit }[] } };
  plcPosterUpd: { sent: PostChange; reply: { sucess?: unknown } };
  vntfulldetails: {
    sent: { vntid: Digit; plcphn: string; plcid: Digit };
    reply: { vntData?: StoredBroadcast };
  };
  vntrequest: { sent: NewBroadcast; reply: { success?: unknown } };
}

/** The record of a request to companies (`CompanyRequestRecord`), with nothing but the officer filled in. */
export interface OwnCollegeQuestion extends Record<
  | 'pclimg'
  | 'pclimg1'
  | 'pclimg2'
  | 'reqcntnt'
  | 'stdfile'
  | 'pclreqsentdate'
  | 'crpdtlid'
  | 'ctgtxt'
  | 'crpphone'
  | 'pclreqenddate',
  ''
> {
  plcmntfcrid: Digit;
  plcphn: string;
  plcnm: string;
  clgnm: string;
}

export interface OwnCollege {
  clgid: Digit;
  clgnm: string;
  clgdstrct: string;
  clgstt: string;
  clglt: Digit;
  clglng: Digit;
}

export type StoredBroadcast = CollegeEvent & Partial<Sent<PostTerms>>;

/** The criteria for students, under the names that `StudentSearch` has for them. */
type Criterion =
  | 'events'
  | 'srchaddtyp'
  | 'yrpsng'
  | 'dgrgrdt'
  | 'stdntyop'
  | 'dgr'
  | 'dgr1'
  | 'dgr2'
  | 'ddgr1'
  | 'ddgr2'
  | 'dgrspz'
  | 'dgrspz1'
  | 'dgrspz2'
  | 'skllst'
  | 'lngs'
  | 'crs'
  | 'xprcnt'
  | 'xllprcnt'
  | 'dplmprcnt'
  | 'ugprcnt'
  | 'pgprcnt'
  | 'phdprcnt'
  | 'hstryrrs'
  | 'crntlrrprsntdg'
  | 'msgndr'
  | 'ctgry'
  | 'mgsdsblts'
  | 'itiyrpsng'
  | 'dplmyrpsng'
  | 'ugyrpsng'
  | 'pgyrpsng'
  | 'phdyrpsng'
  | 'stdntper'
  | 'stdntpernm'
  | 'prcnttill'
  | 'hgstdgr'
  | 'dgrtyp'
  | 'seldgr'
  | 'stdctg';

/** The record of the form for a new broadcast. */
export interface BroadcastDraft
  extends PostLinks, Partial<Questions>, Food, NewTerms, Partial<Record<Criterion, unknown>> {
  plcmntfcrid: Digit;
  plcphn: string;
  plcclgid: Digit;
  plcclgname: string;
  /** Who gets the event: students, or the placement officers nearby. */
  stdpcl: 'std' | 'plc';
  addrdif: string;
  /** The ids of the colleges, joined with ","; empty for placement officers, whom the server finds by their place. */
  clgid: string | readonly [];
  // The place around which the map searched for colleges.
  lclty: string;
  admnstrtvr: string;
  ctryNm: string;
  sbAdmnstrtvr: string;
  sbLclty: string;
  // The venue: one line, the place on the map, and the parts of the address.
  clgmplctn: string;
  clglt: Digit;
  clglng: Digit;
  vntsbthrghfr: string;
  vntthrghfr: string;
  vntsbLclty: string;
  vntlclty: string;
  vntsbAdmnstrtvr: string;
  vntadmnstrtvr: string;
  vntpstlCd: string;
  vntctryNm: string;
  /** The kind of event. */
  ctg: string;
  /** The officer's own id for the event. */
  jbid: string;
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
  /** 1 when placement officers get it as well. */
  sntplc: Digit;
  /** The day of sending, as 2021-05-07. */
  reqdt: string;
  // Always empty: the server expects them because other posts have them.
  mgsid: '';
  mgsphn: '';
  clgdstrct: '';
  vntdt: '';
  startdt: '';
  enddt: '';
  payment_id: '';
  clgnm: readonly [];
  unvtyp: readonly [];
  unvrstynm: readonly [];
  clgstt: readonly [];
}

export interface NewBroadcast extends Omit<BroadcastDraft, keyof NewTerms>, Sent<NewTerms> {
  rows: EventDay[];
}
