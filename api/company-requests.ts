import type { Coordinate, Digit } from './common';
import type { Food, PostLinks, Questions } from './posts';
import type { PostTerms } from './terms';

/** The requests of placement officers to companies. */
export interface CompanyRequestsApi {
  /** Cancels a request; the company gets `text` as a message. */
  crpvntdel: {
    sent: { plcmntfcrid: Digit; pclrqstid: Digit; text: string; tempid: string };
    reply: { sucess?: unknown };
  };
  /** A request, for the form in which its officer changes it. */
  crpvntfulldetails: {
    sent: { vntid: Digit; plcphn: string; plcid: Digit };
    reply: { vntData?: StoredCompanyRequest };
  };
  pclvntupd: { sent: CompanyRequestChange; reply: { sucess?: unknown } };
  /** An officer's requests of one kind. */
  plcreqstt: {
    sent: { plcphn: string; ctg: CompanyRequestKind; plcmntfcrid: Digit };
    reply: { requestStatus?: CompanyRequest[] };
  };
}

/** What an officer asks a company for: industrial visit, guest speech, placement, event or sponsorship. */
export type CompanyRequestKind = 'crpiv' | 'crpspch' | 'crpplc' | 'crpvnt' | 'crpspor';

export interface StoredCompanyRequest {
  pclrqstid: Digit;
  // Flags: each is empty if there is no such picture.
  pclimg: string;
  pclimg1: string;
  pclimg2: string;
  reqcntnt: string;
  /** How many take part. */
  nosts: string;
}

/** A request to one company, with its state. */
export interface CompanyRequest extends StoredCompanyRequest {
  ctgtxt: CompanyRequestKind;
  /** 1 as sent, 2 cancelled. */
  active: Digit;
  /** 0 waiting, 1 accepted, 2 denied. */
  status: Digit;
  vntdt: string;
  starttm: string;
  endtm: string;
  pclreqsentdate: string;
  /** When the company answered. */
  pclacctDate: string | null;
  /** "3" once the company has deleted its account. */
  crp_active: Digit;
  deleted_on: string | null;
  crpnm: string;
  crpphone: string;
  /** Where it takes place. */
  address: string;
  vntlt: Coordinate;
  vntlng: Coordinate;
}

/** The pictures of a changed post: new ones as data URLs, and stored ones that stay by their names (`avatarc` …). */
export interface ChangedPictures {
  avatar: string;
  avatar1: string;
  avatar2: string;
  avatarc: string;
  avatar1c: string;
  avatar2c: string;
}

/** Members that only the creation of a broadcast fills. */
type Unchanged =
  | 'mgsid'
  | 'stdpcl'
  | 'ctg'
  | 'mgsphn'
  | 'plcmntfcrid'
  | 'plcclgid'
  | 'plcclgname'
  | 'reqdt'
  | 'payment_id'
  | 'mgsdsblts'
  | 'stdctg'
  | 'hgstdgr';

/** The record with which an officer changes a request to companies, or an event. */
export interface PostChange
  extends ChangedPictures, PostLinks, Food, Questions, PostTerms, Record<Unchanged, ''> {
  /** "1" a request to companies, "2" a broadcast. */
  reqctg: '1' | '2';
  vntid: Digit;
  jbid: string;
  reqcontent: string;
  sntplc: Digit;
  pymntmdnw: Digit;
  pymntmdnwaap: Digit;
  pymntmdvnt: Digit;
  plcphn: string;
}

export interface CompanyRequestChange extends PostChange {
  plcid: Digit;
  pclreqsentdate: Date;
  pclreqenddate: Date;
}
