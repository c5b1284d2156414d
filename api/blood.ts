import type { BloodRequestDraft, BloodRequesterQuestion } from './blood-requests';
import type { AddressParts, Circle, Coordinate, Digit, EmailCheck, NumberChange, Unread } from './common';
import type { Answers, Food, Questions } from './posts';
import type { CustomerDevice } from './products';
import type { BloodUserProfile } from './profiles';

/** Blood requests, those who ask and those who donate. */
export interface BloodApi {
  bldchngphneno: NumberChange<
    { cusphone: string; bldprofiledited: string; bldcusid: Digit; ldbldcusphone: string; hashcode: '' },
    BloodPerson
  >;
  /** The blood groups. The server ignores what is sent. */
  bldctglst: { sent: unknown; reply: { shopyData?: BloodGroup[] } };
  /** A blood request, and the user's application to it; empty text while there is none. */
  blddatepply: {
    sent: BloodApplication;
    reply: { requestData?: [BloodRequestRecord, object | ''] };
  };
  bldmlnmdtls: {
    sent:
      | BloodApplication
      | BloodUserQuestion
      | BloodRequestDraft
      | BloodRequesterQuestion
      | { bldcusid: Digit; cusphone: string };
    reply: { cusData1?: BloodProfile };
  };
  bldregisterPush: Unread<CustomerDevice>;
  /** Looks up the account of a phone number, for the sign-in record (which is the whole reply) and for the profile. */
  blduser: {
    sent: { cusphone: string; bldcusid?: Digit };
    reply: { userData?: BloodPerson & BloodUserProfile & { emailvalidator: Digit } };
  };
  bldview: { sent: BloodSearch; reply: { locations?: BloodRequest[] } };
  /** Like `bldview`, but finds only requests that the user may donate to. */
  bldviewelg: {
    sent: BloodSearch & { bldcusid: Digit; cusphone: string };
    reply: { locations?: BloodRequest[] };
  };
  emailvalidatecus: EmailCheck<{ bldcusid: Digit; cusphone: string }>;
  /** Signs a user in, or registers a new one. `Mail` means that another account has the e-mail address. */
  otpverify: { sent: BloodUserRegistration; reply: { userData?: BloodPerson; Mail?: unknown } };
  pplycusbld: { sent: BloodApplication; reply: { success?: unknown } };
  /** Sends a one-time password for a sign-in, or with `vntcusid` to a blood user's new number. */
  sendotp: {
    sent: { cusphone: string; hashcode: string; vntcusid?: Digit };
    reply: { usersData?: { cusphone: string } };
  };
  /** Sends another one-time password to a new number. */
  stdupdotp: { sent: { mgsphn: string; mgsid: Digit; hashcode: string }; reply: { bldData?: object } };
}

export interface BloodRequestRecord extends BloodRequest, Food, Questions {
  /** The groups that may donate, joined with ","; if empty, only the required group. */
  elbldgrup: string | null;
  reqcontent: string;
  /** The patient's name or id. */
  bldpnm: string;
  /** How many units are needed. */
  nounts: Digit;
  /** What the patient pays per unit, when `wllpay` is 1. */
  bldperunt: Digit;
  wllpay: Digit;
  pydt: string | null;
  reqdt: string | null;
  // The requester.
  bldprsnnm: string;
  bldcusphn: string;
  bldcrpphn: string | null;
  bldcusid: Digit;
  bldmplctn: string;
  /** The state of the requester's account: "1" active. */
  usractive: Digit;
  /** `bloodRequestCodes` has the codes. */
  active: Digit;
}

/** What is sent to load a blood request, and to apply as its donor. */
export interface BloodApplication extends Answers {
  bldid: Digit;
  ctg: '';
  bldcusid: Digit;
  bldcusphn: string;
  reqdt: Date | '';
  bldcusmail: string | null;
  bldcusnm: string;
  nounts: Digit;
  status: '';
  /** The age in full years. */
  dob: number | '';
  /** The group that is needed. */
  bldgrup: string;
  blddt: '';
  startdt: string;
  enddt: string;
  cusorgid: Digit;
  cusorgphn: string;
  /** The message that the requester gets about the application. */
  text: string;
  scrnsht: '';
  paysts: '';
  pymtmd: '';
  pdprz: '';
}

export interface BloodSearch extends Circle {
  curday: string;
  /** Midnight UTC of the chosen date; empty for all days, absent when the user filters before choosing one. */
  day?: string;
  /** The current time if the chosen day is today; else empty. */
  daytime: string;
  /** "0" free, "1" paid; empty for either. */
  dly: readonly string[] | '';
  bldgrup: readonly string[] | '';
}

export interface BloodRequest {
  bldid: Digit;
  bldgrup: string;
  /** The groups that may donate, joined with ",". */
  elbldgrup?: string | null;
  ctg: string;
  blddt: string;
  startdt: string;
  enddt: string;
  bldlt: number;
  bldlng: number;
}

export interface BloodProfile {
  cusname: string;
  cusemail: string | null;
  /** 1 once the e-mail address is confirmed. */
  emailvalidator: Digit;
  cusdbh: string | null;
  bldgrup: string | null;
}

export interface BloodPerson {
  bldcusid: Digit;
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
  cusdbh: string | null;
  bldgrup: string | null;
}

export interface BloodGroup {
  bldgrptxt: string;
}

/** What new blood users tell of themselves. */
export interface BloodDetails extends AddressParts {
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
  cusregdt: Date | '';
  cusgndr: string | null;
  /** A day, as "2000-05-07". */
  cusdbh: string | null;
  cusocptn: string | null;
  nmorg: string;
  bldgrup: string;
  lnkdyn: string;
  fb: string;
  instgrm: string;
  cusaddress: string | null;
  cushlat: Coordinate | null;
  cushlng: Coordinate | null;
}

export interface BloodUserRegistration extends BloodDetails {
  /** The one-time password. */
  code: string;
  /** The page that confirms an e-mail address. */
  link: string;
}

export interface BloodUserQuestion {
  bldcusid: Digit;
  bldcusphn: string;
  bldcusnm: string;
  bldprsnnm: string;
  bldprsnml: string;
}
