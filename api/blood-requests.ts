import type { AppAccount, Digit } from './common';
import type { Food, Questions } from './posts';

/** The blood requests that users create, change, cancel and complete. */
export interface BloodRequestsApi {
  bldPstrUpd: { sent: ChangedBloodRequest; reply: { sucess?: unknown } };
  bldcomp: { sent: BloodRequestNotice; reply: { sucess?: unknown } };
  blddel: { sent: BloodRequestNotice; reply: { sucess?: unknown } };
  /** A request, for the form in which the user changes it. */
  bldfulldetails: {
    sent: { bldid: Digit; bldcusphn: string; bldcusid: Digit };
    reply: { bldData?: StoredBloodRequest };
  };
  bldpstr: { sent: NewBloodRequest; reply: { success?: unknown } };
  bldsttus: {
    sent: BloodRequesterQuestion;
    reply: { requestStatus?: CreatedBloodRequest[] };
  };
}

export interface BloodRequesterQuestion {
  bldcusid: Digit;
  bldcusphn: string;
  reqdt: '';
  bldcusmail: '';
  bldcusnm: '';
}

/** The record that cancels or completes a blood request. The donors get `text` as a message. */
export interface BloodRequestNotice {
  bldcusid: Digit;
  bldcusphn: string;
  bldid: Digit;
  text: string;
  currDate: Date;
}

/** Who needs which blood, and what there is for donors. */
interface BloodRequestContent extends Food, Questions {
  /** The patient's name or id. */
  bldpnm: string;
  bldgrup: string;
  nounts: Digit;
  reqcontent: string;
  // 1 when the requester pays for each unit, and the price of a unit.
  wllpay: Digit;
  bldperunt: Digit;
}

export interface StoredBloodRequest extends BloodRequestContent {
  /** The groups that may donate, joined with ",". */
  elbldgrup: string;
  srchkms?: Digit;
}

export interface CreatedBloodRequest extends StoredBloodRequest {
  bldid: Digit;
  blddt: string;
  startdt: string;
  enddt: string;
  bldmplctn: string;
  bldlt: number;
  bldlng: number;
  reqdt: string | null;
  /** `bloodRequestCodes` has the codes. */
  active: Digit;
  /** When it was cancelled. */
  deldate: string | null;
  /** How many donors have applied. */
  pply: Digit | null;
  pdbld: Digit;
  pymntmd: Digit;
}

interface SentBloodRequestContent extends BloodRequestContent {
  /** The groups that may donate; empty until the user has chosen the required group. */
  elbldgrup: readonly string[] | '';
  nounts: string;
  bldperunt: string;
  srchkms: string;
  bldcusid: Digit;
  bldcusphn: string;
  bldprsnnm: string;
  bldprsnml: string;
}

/** Members that a blood request never fills. The server expects them because other posts have them. */
export type Unused<Empty extends string, Zero extends string> = Record<Empty, ''> & Record<Zero, '0'>;

export interface ChangedBloodRequest
  extends
    SentBloodRequestContent,
    Unused<
      | 'ctg'
      | 'vntname'
      | 'vntcusphn'
      | 'reqdt'
      | 'payment_id'
      | 'pydt'
      | 'ffrtyp'
      | 'erlybrdst'
      | 'erlybrddt'
      | 'dscnttyp'
      | 'dscntprcntg'
      | 'dscntprz'
      | 'totalvalue',
      'pdvnt' | 'autoapprv' | 'erlybrdffr'
    > {
  bldid: Digit;
  bldreqsentdate: Date;
  /** A day after `bldreqsentdate`. */
  pclreqenddate: Date;
}

/** The record of the form for a new blood request. */
export interface BloodRequestDraft
  extends
    SentBloodRequestContent,
    Unused<
      | 'ctg'
      | 'vntname'
      | 'vntcusphn'
      | 'avatar'
      | 'avatar1'
      | 'avatar2'
      | 'vntdt'
      | 'startdt'
      | 'enddt'
      | 'addrdif'
      | 'stamt'
      | 'ffrtyp'
      | 'erlybrdst'
      | 'erlybrddt'
      | 'dscnttyp'
      | 'dscntprcntg'
      | 'dscntprz'
      | 'totalvalue'
      | 'payment_id'
      | 'vntphtlnk'
      | 'vntphtlnk1'
      | 'vntvdlnk'
      | 'vntvdlnk1'
      | 'vntwbstlnk'
      | 'vntwbstlnk1'
      | 'elgblagestrt'
      | 'elgblagend'
      | 'elgblgndr'
      | 'elgblccptn'
      | 'elgblspclnds'
      | 'prrgs'
      | 'prrdt'
      | `vnt${AppAccount}`
      | 'pydt',
      'pdvnt' | 'autoapprv' | 'erlybrdffr' | 'pymntmdnw' | 'pymntmdnwaap' | 'pymntmdvnt' | 'pymntmd'
    > {
  reqdt: Date | '';
  // The venue: its address in one line, its position, and the address in parts.
  bldmplctn: string;
  bldlt: number | '';
  bldlng: number | '';
  bldsbthrghfr: string;
  bldthrghfr: string;
  bldsbLclty: string;
  bldlclty: string;
  bldsbAdmnstrtvr: string;
  bldadmnstrtvr: string;
  bldpstlCd: string;
  bldctryNm: string;
}

export interface NewBloodRequest extends BloodRequestDraft {
  reqdt: Date;
  mgsphn: '';
  rows: { blddt: string; strtdt1: string; enddt1: string }[];
}
