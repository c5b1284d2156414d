import type { Digit } from './common';
import type { Answers, Questions } from './posts';

/** The donors of a user's blood request. */
export interface DonorsApi {
  bldconfirm: { sent: DonorsQuestion; reply: DonorReply };
  bldcusData: { sent: { bldphn: string; bldid: Digit }; reply: { bldData?: DonorDetails } };
  bldcuslst: { sent: DonorsQuestion; reply: { bldphn?: Donor[] } };
  bldgiven: { sent: { bldpstrdataid: Digit; bldcusid: Digit; bldcusphn: string }; reply: DonorReply };
}

interface DonorReply {
  bldconfirm?: unknown;
  error?: { text: string };
}

/** What is sent to load the donors of a blood request. With `otp` and `bldcusid`, it checks in one of them. */
export interface DonorsQuestion {
  bldid: string;
  stctg: string;
  otp: string;
  bldcusid: Digit;
  blddt: string;
  pdbld: string;
  pymntmd: '';
  bldpymntmd: string;
  /** The blood group. */
  bldnm: string;
  nount: '';
}

export interface Donor {
  bldpstrdataid: Digit;
  bldcusid: Digit;
  bldcusphn: string;
  pernm: string;
  permail: string;
  usractive: Digit;
  /** `donationCodes` has the codes. */
  status: Digit;
  reason: string;
  otp: Digit;
}

export type DonorDetails = [DonorProfile[], (Questions & Answers)?];

export interface DonorProfile {
  cusname: string | null;
  cusphone: string;
  cusemail: string | null;
  bldgrup: string | null;
  lnkdyn: string | null;
  fb: string | null;
  instgrm: string | null;
}
